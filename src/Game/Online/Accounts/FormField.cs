using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Online;

/// <summary>A line to fill in, with its name above and what is wrong with it below.</summary>
internal sealed class FormField : Column
{
    private const int LongestAddress = 254;
    private const float Closed = 0.6f;
    private readonly Row fault;
    private readonly Label said = new(style: Letters.Body(28, Palette.Coral.Rich(0.5f))) { Grow = 1 };

    public FormField(string key, TextKind kind = TextKind.Any)
        : base(key)
    {
        Spacing = 8;
        // Addresses and passwords run from the left in every language.
        Input = new TextField(key + "_Input") { Height = 88, Kind = kind, MaxLength = LongestAddress, Style = Letters.Body(34), RightToLeft = false, Place = Place.Fill };
        fault = new Row { Spacing = 12, Items = Align.Middle, Active = false, Children = { new Icon("warning", 40), said } };
        Add(new Label(style: Letters.Note(28)) { Key = key, OneLine = true, Margin = (8, 0) });
        Add(new Stack { Height = 88, RightToLeft = false, Children = { Input } });
        Add(fault);
        if (kind != TextKind.Password)
            return;
        // Nobody mends what they can't read.
        Input.SelectsAtFirst = true;
        AddEye();
    }

    public TextField Input { get; }

    public string Text => Input.Text;

    /// <summary>Says what is wrong; null for nothing.</summary>
    public void Refuse(string? key)
    {
        fault.Active = key is not null;
        said.Key = key;
    }

    private void AddEye()
    {
        Input.Padding = (28, 12, 96, 12);
        var eye = new Toggle("Eye")
        {
            Skin = Plates.Bare,
            Width = 72,
            Height = 72,
            Place = Place.Right(8),
            KeepsFocus = true,
            Children = { new Icon("eye", 60) { Place = Place.Middle(), Opacity = Closed } },
        };
        eye.Changed.Add(isOpen =>
        {
            Input.ShowsPassword = isOpen;
            eye.Find<Icon>()!.Opacity = isOpen ? 1 : Closed;
            // Whoever looks at their password goes on typing it, and not at the end of their address.
            if (Screen.Focus != eye)
                Input.Focus();
        });
        Input.Parent!.Add(eye);
    }
}
