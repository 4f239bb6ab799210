namespace Marivel.Host;

/// <summary>Keeps all input off until it is disposed of, or its owner is gone or inactive.</summary>
internal sealed class InputHold(SceneObject owner) : IDisposable
{
    private bool isOver;

    public bool IsOver => isOver || !owner.IsActive || !owner.IsAlive;

    public void Dispose() => isOver = true;
}
