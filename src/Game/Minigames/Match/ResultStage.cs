using Marivel.Game.Items;
using Marivel.Game.People;
using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;
using Marivel.Look.People;

namespace Marivel.Game.Minigames;

/// <summary>What is seen after a match: first a little scene, then the card with stars and coins, with the couple beside it.</summary>
internal sealed class ResultStage : Stack
{
    private const int Stars = 5, CloseStars = 2;
    private const float CardSeconds = 0.35f, StarSeconds = 0.3f, StarEvery = 0.18f, CoinSeconds = 0.5f, ButtonSeconds = 0.25f;
    private const float StarsEnd = CardSeconds + Stars * StarEvery + StarSeconds, Whole = StarsEnd + CoinSeconds + ButtonSeconds;

    private readonly Image rays = new(HousePlates.Rays) { Fit = Fit.Cover, Place = Place.Fill, BlocksTouches = false };
    private readonly Stack scene = new("Scene") { Place = Place.Fill, BlocksTouches = false };
    private readonly Confetti confetti = new();
    private readonly Banner title = new("Match_Win", Palette.Coral, 76) { Place = Place.Top(-150) };
    private readonly Label message = new(style: Letters.Note(36)) { TextAlign = Align.Middle, Height = 48 };
    private readonly Price coins = new("coin", 0, 88) { Place = Place.Middle() };
    private readonly UIArcadeTokenController tokens = new() { Place = Place.Middle(), Scale = new Vector2(0.8f) };
    private readonly Icon[] landing = [.. Enumerable.Range(0, Stars).Select(static _ => new Icon("rating", 104) { Floats = true, Place = Place.Middle() })];
    private readonly Stack card;
    private readonly Control[] people;
    private int stars, prize;

    public ResultStage()
        : base("Result")
    {
        Place = Place.Fill;
        var row = new Row { Spacing = 12, Content = Align.Middle, Items = Align.End, Height = 128 };
        for (var i = 0; i < Stars; i++)
            row.Add(new Stack
            {
                Width = 104,
                Height = 104,
                Margin = (0, 0, 0, 24 - 12 * Math.Abs(i - Stars / 2)),
                Children = { new Icon("rating", 104) { Opacity = 0.2f }, landing[i] },
            });
        var sheet = new Panel
        {
            Skin = Plates.Sheet,
            Width = 848,
            Padding = (64, 88, 64, 56),
            Children = { new Column { Spacing = 20, Children = { row, message, Prize } } },
        };
        sheet.Add(title);
        foreach (var part in new Control[] { coins, tokens, Refill })
            Prize.Add(part);
        card = new Stack("Card")
        {
            Place = Place.Middle(0, 56),
            Children = { new Column { Spacing = 28, Items = Align.Middle, Children = { sheet, Buttons } } },
        };
        Buttons.Add(Double);
        Buttons.Add(new Row { Spacing = 16, Children = { Again, Home } });
        people = [Person(Couple.MainCharacter(), Place.Left(60)), Person(Couple.Partner(), Place.Right(60))];
        var light = new Image(HousePlates.Shine) { Fit = Fit.Cover, Place = Place.Fill, BlocksTouches = false };
        foreach (var part in new Control[] { rays, light, confetti, scene, people[0], people[1], card, Skip })
            Add(part);
    }

    /// <summary>Lies over everything until all was told.</summary>
    public Button Skip { get; } = new("Skip") { Skin = Plates.Plain(SKColors.Transparent), Sound = null, IsForPointers = true, Place = Place.Fill };

    public PushButton Double { get; } = new("Match_Double", icon: "video", size: 52) { Name = "Double", Height = 120 };

    public PriceButton Again { get; } = new("Match_Again", "token", 1) { Name = "Again", Grow = 1 };

    public PushButton Home { get; } = new("Match_Home", Style.Plain, "house") { Name = "Home", Grow = 1 };

    /// <summary>Where coins fly from, in the house's space.</summary>
    public Vector2 Purse => coins.Icon.WorldPosition;

    /// <summary>Unfolds in place of the prize when there is no token for another match.</summary>
    public Row Refill { get; } = new() { Place = Place.Fill, Margin = (24, 0, 24, 0), Spacing = 16, Items = Align.Middle, Content = Align.Middle, Active = false };

    private Panel Prize { get; } = new() { Skin = Plates.Well(Palette.Sunny, 36), Height = 168 };

    private Column Buttons { get; } = new() { Width = 720, Spacing = 20 };

    public void Dress(MatchResult result, int coinsWon, bool canDouble)
    {
        stars = (int)MathF.Round(Math.Clamp(result.Score, 0, 1) * Stars, MidpointRounding.ToZero);
        prize = coinsWon;
        title.Label.Key = result.IsPerfect ? "Match_Perfect" : result.IsWon ? "Match_Win" : stars >= CloseStars ? "Match_Fail" : "Match_Miss";
        message.Key = result.MessageKey;
        rays.Color = (result.IsWon ? Palette.Sunny : Palette.Azure).Pale(0.4f);
        coins.Active = result.IsWon;
        tokens.Active = !result.IsWon;
        Double.Active = canDouble;
        // One button always stands out.
        Again.Skin = Plates.Cushion(canDouble ? Style.Plain : Style.Main);
        if (result.Scene is { } play)
            scene.Add(play());
        var (player, partner) = (people[0].Find<Figure>(inactiveToo: true)!, people[1].Find<Figure>(inactiveToo: true)!);
        (player.Pose, partner.Pose) = result.IsWon ? (Poses.Cheer, Poses.Dance) : (Poses.Think, Poses.HandOnHip);
        // Both look at the card between them.
        (player.Facing, partner.Facing) = (Facings.Onwards, Facings.Returning);
        Pose(0);
    }

    /// <summary>Tells how it went.</summary>
    public void Tell(bool isWon, Action told)
    {
        scene.Clear();
        if (isWon)
            confetti.Play();
        this.Count(0, Whole, Whole, Pose).Ease(Ease.Linear).Then(() =>
        {
            Skip.Active = false;
            // Whoever has skipped the rest sees them only now.
            Buttons.ComeAnew();
            told();
        });
    }

    public void Finish() => this.FinishTweens();

    /// <summary>What the break has brought is seen before it flies into the purse, and is offered no more.</summary>
    public void Doubled()
    {
        coins.Amount = 2 * prize;
        Double.Interactable = false;
    }

    /// <summary>A token goes where the next match is offered.</summary>
    public void Insert() => tokens.FlyTo(Again.WorldPosition);

    /// <param name="isWon">What the refill gives way to.</param>
    public void Unfold(bool unfolds, bool isWon)
    {
        Refill.Active = unfolds;
        coins.Active = !unfolds && isWon;
        tokens.Active = !unfolds && !isWon;
        Prize.Punch(0.06f);
    }

    private static Diorama Person(NWispActorActivityController person, Place place)
    {
        person.LoadVisualData();
        return new(person.Owner) { Place = place, Width = 460, Height = 860, Zoom = 400, Look = new Vector2(0, 0.9f), BlocksTouches = false };
    }

    private void Pose(float seconds)
    {
        card.Scale = new Vector2(Ease.OutBack(Part(0, CardSeconds)));
        foreach (var person in people)
            person.Opacity = Part(0, CardSeconds);
        for (var i = 0; i < Stars; i++)
        {
            var part = i < stars ? Part(CardSeconds + i * StarEvery, StarSeconds) : 0;
            landing[i].Opacity = Math.Min(1, part * 2);
            landing[i].Scale = new Vector2(1 + 1.5f * (1 - Ease.OutBack(part)));
        }
        coins.Amount = (int)(prize * Part(StarsEnd, CoinSeconds));
        Buttons.Scale = new Vector2(Ease.OutBack(Part(StarsEnd + CoinSeconds, ButtonSeconds)));

        float Part(float from, float length) => Math.Clamp((seconds - from) / length, 0, 1);
    }
}
