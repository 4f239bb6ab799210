using System.Globalization;

namespace Marivel.Game.Debug;

/// <summary>Writes down what fingers and the wheel do, and how long it takes until they do it. Keys are left out.</summary>
public sealed class WriteReplayInputs : Component
{
    private const float ArmingSeconds = 1;

    private readonly SaveInputFile file;
    private readonly Gestures gestures;
    private string displayMode = "";
    private float actualTime;
    private float timer;
    private Delay? start;

    public WriteReplayInputs(SaveInputFile file)
    {
        this.file = file;
        gestures = new Gestures(WriteAction);
    }

    public static WriteReplayInputs Instance => ReplayTool.Canvas.Get<WriteReplayInputs>()!;

    public bool IsWriting { get; private set; }

    /// <summary>False also while a recording pauses.</summary>
    public bool IsWriteAllowed { get; set; }

    /// <summary>Whether a recording runs or is about to.</summary>
    public bool IsOn => IsWriting || start is not null;

    /// <summary>What happens there is no part of the game.</summary>
    internal Control Ignored { set => gestures.Ignored = value; }

    public void StartRecording()
    {
        ReplayTool.Say("Recording...");
        start?.Cancel();
        start = After(ArmingSeconds, Begin);
    }

    public void StopRecording()
    {
        if (IsWriting)
            gestures.Finish();
        ReplayTool.Say("Recording has being stopped");
        start?.Cancel();
        start = null;
        IsWriting = IsWriteAllowed = false;
        actualTime = timer = 0;
    }

    /// <summary>How long it has been recording, such as 12:07.</summary>
    public string GetActualTimer() => $"{(int)timer / 60}:{(int)timer % 60:00}";

    protected override void OnEnable() => Pointer.Pinched.Add(Zoom);

    protected override void OnDisable() => Pointer.Pinched.Remove(Zoom);

    protected override void OnFrame()
    {
        if (!IsWriting || !IsWriteAllowed)
            return;
        timer += Time.Delta;
        actualTime += Time.Delta;
        gestures.Follow();
    }

    private void Zoom(Pinch pinch)
    {
        if (IsWriting && IsWriteAllowed && Pointer.WheelTurns != 0)
            gestures.Zoom(pinch);
    }

    private void Begin()
    {
        start = null;
        file.WriteInNewFile();
        gestures.Forget();
        IsWriting = IsWriteAllowed = true;
        displayMode = "";
        actualTime = 0;
    }

    /// <param name="points">In pixels of the window from its bottom left.</param>
    private void WriteAction(string action, params ReadOnlySpan<Vector2> points)
    {
        if (displayMode != PointerInput.DisplayMode)
            file.WriteTxt($"Resolution {displayMode = PointerInput.DisplayMode}");
        file.WriteTxt(string.Create(CultureInfo.InvariantCulture, $"Wait {actualTime:0.###}"));
        foreach (var point in points)
            action += string.Create(CultureInfo.InvariantCulture, $" {point.X:0.##} {point.Y:0.##}");
        file.WriteTxt(action);
        actualTime = 0;
    }
}
