namespace Marivel.Host;

/// <summary>The parts of the host that have a turn of their own in each frame.</summary>
internal sealed class FrameSystems(Device device)
{
    public PointerPipeline Pointer { get; } = new();

    public InterfaceTurn Interface { get; } = new();

    public MotionList Motion { get; } = new();

    public Speakers Speakers { get; } = new();

    public Renderer Renderer { get; } = new(device.Atlas);

    /// <summary>Whether the player would see more frames than usual as smoother motion. What moves for ever does so calmly.</summary>
    public bool IsMoving => Motion.IsUnderWay || Interface.IsMoving || Renderer.IsMoving || Pointer.IsDown;
}
