namespace Marivel.Host;

/// <summary>One pipeline for real and made-up touches, wheel and keys.</summary>
internal sealed class PointerPipeline
{
    public void Dispatch()
    {
    }
}
