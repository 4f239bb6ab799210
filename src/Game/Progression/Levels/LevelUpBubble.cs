using Marivel.Game.Items;
using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Progression;

/// <summary>One present of a new level.</summary>
internal sealed class LevelUpBubble : Panel
{
    private const float Faint = 0.45f;

    private readonly Control shown;
    private readonly Label name;
    private readonly PushButton adButton;
    private readonly Panel claimedCheck;

    /// <param name="watch">Takes it for a short break.</param>
    public LevelUpBubble(WispItemData item, Action watch)
        : base(item.DataName)
    {
        Item = item;
        Skin = Plates.Card;
        Width = 320;
        Height = 424;
        Padding = (16, 16, 16, 26);
        shown = new Well(Palette.Sky, new Thing(item.Icon) { Border = item.IconBorder, Place = Place.Fill, Margin = (12, 12, 12, 12) }, 24) { Height = 226 };
        name = new Label(style: Letters.Heading(32)) { Source = () => L(item.NameKey), TextAlign = Align.Middle, OneLine = true, Height = 44 };
        adButton = new PushButton("LevelUp_Watch", Look.Interface.Style.Plain, "video", 38) { Name = "Watch", Height = 88, OnClick = watch, Place = Place.AlongBottom() };
        claimedCheck = new Panel
        {
            Skin = Plates.Plain(Palette.Leaf.Rich(0.12f), 32),
            Padding = (20, 4, 26, 4),
            Height = 60,
            Place = Place.Middle(),
            BlocksTouches = false,
            Children =
            {
                new Row
                {
                    Spacing = 8,
                    Items = Align.Middle,
                    Children =
                    {
                        new Icon("check", 36, new Style(Palette.Leaf, Palette.Ivory, null)),
                        new Label(style: Letters.Heading(32, Palette.Ivory)) { Key = "LevelUp_Yours", OneLine = true },
                    },
                },
            },
        };
        Add(new Column { Spacing = 10, Children = { shown, name, new Stack { Grow = 1, Children = { adButton, claimedCheck } } } });
        claimedCheck.Active = false;
    }

    public WispItemData Item { get; }

    /// <summary>The mark lands like a stamp.</summary>
    public void ShowClaimed(bool claimed)
    {
        if (claimed && !claimedCheck.Active)
        {
            claimedCheck.Scale = new Vector2(1.8f);
            claimedCheck.ScaleTo(1, 0.25f).Ease(Ease.InQuad);
        }
        claimedCheck.Active = claimed;
        adButton.Active = !claimed;
        shown.Opacity = name.Opacity = claimed ? Faint : 1;
    }
}
