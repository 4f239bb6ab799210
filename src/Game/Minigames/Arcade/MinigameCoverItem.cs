using Marivel.Game.Items;
using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Minigames;

/// <summary>One game of the arcade, or the promise of another one.</summary>
internal sealed class MinigameCoverItem : Button
{
    private const float PictureHeight = 392;

    private readonly Control slot;

    private MinigameCoverItem(string titleKey, SKColor colour, Control picture, Control below)
        : base(titleKey)
    {
        Costs = true;
        Skin = Plates.Card;
        Width = 380;
        IsForPointers = true;
        slot = below;
        var ground = new Panel { Skin = Plates.Poster(colour), Height = PictureHeight, BlocksTouches = false, Children = { picture } };
        Add(new Column
        {
            Spacing = 20,
            Children = { ground, new Label(style: Letters.Heading(44)) { Key = titleKey, OneLine = true, TextAlign = Align.Middle, Height = 60 }, below },
        });
    }

    /// <summary>Where the token goes.</summary>
    public Vector2 Slot => slot.WorldPosition;

    public static MinigameCoverItem Of(BaseMinigameData game, bool isFirst, Action<MinigameCoverItem> launch)
    {
        var play = new PriceButton("Arcade_Play", "token", 1, isFirst ? Style.Main : null, 40) { Name = "Play" + game.Name };
        var cover = new MinigameCoverItem(game.TitleKey, game.CoverColor, game.MakeCover(), play);
        cover.Clicked.Add(() => launch(cover));
        play.Clicked.Add(() => launch(cover));
        return cover;
    }

    public static MinigameCoverItem ComingSoon()
    {
        var machine = new Image(Pictures.Find("honey-arcade-0")) { Silhouette = Palette.Mauve.Pale(0.6f), Place = Place.Fill, Margin = (48, 28, 48, 28) };
        return new MinigameCoverItem("Minigames_ComingSoon", Palette.Silver, machine, new Stack { Height = 96 }) { Interactable = false };
    }
}
