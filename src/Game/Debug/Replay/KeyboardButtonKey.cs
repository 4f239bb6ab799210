using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>A key that types what stands on it, as a real one would.</summary>
internal sealed class KeyboardButtonKey : Button
{
    public KeyboardButtonKey(char letter)
    {
        Skin = Workshop.Key;
        Width = VirtualKeyBoard.KeySize;
        Height = VirtualKeyBoard.KeySize;
        UpdateChar(letter);
        Clicked.Add(() => Pointer.Type($"{Char}"));
    }

    public char Char { get; private set; }

    public void UpdateChar(char letter)
    {
        Char = letter;
        Name = Text = $"{letter}";
    }
}
