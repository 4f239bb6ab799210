using Marivel.Game.Rewards;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>The wheel with the player's pet beside it, and how many spins are left today.</summary>
internal sealed class WheelScreen : Stack
{
    private const float Wide = 512, Aside = 560, BelowPurse = 62, PetSize = 256, Zoom = 300, HopHeight = 90, HopSeconds = 0.45f;
    private const float WordSeconds = 0.4f, WordStays = 1.8f;
    private const int Hops = 2;

    private readonly Diorama pet = new()
    {
        Place = Place.On(0.5f, 0.5f, 492, 364),
        Width = PetSize,
        Height = PetSize,
        Zoom = Zoom,
        Look = new(0, PetSize / 2 / Zoom - 0.06f),
        BlocksTouches = false,
    };
    private readonly Diorama burst = RevealStage.Thrown();
    private readonly Banner word = new("Wheel_Won", Palette.Coral, 84) { Place = Place.Middle(0, BelowPurse), Active = false };
    private readonly Tag clock = new("clock") { Aligned = Align.Middle };
    private readonly Row spins = new() { Spacing = 12, Height = 76, Content = Align.Middle };

    public WheelScreen(SpinningWheelController wheel)
    {
        Place = Place.Fill;
        Wheel = new PrizeWheel([.. WheelSlice.All.Select(static slice => slice.Shown)]) { Place = Place.Middle(0, BelowPurse) };
        Wheel.Add(new WheelFlick(wheel));
        var push = new Push { Costs = true, Skin = Plates.Clear, Sound = null, IsForPointers = true, Place = Place.Fill, OnClick = wheel.PayForSpin };
        Wheel.Add(push);
        var spin = new PushButton("Wheel_Spin", size: 64) { Name = "Spin", Height = 136, TakesEnter = true, OnClick = wheel.PayForSpin };
        var watch = new PushButton("Wheel_Spin", icon: "video", size: 64) { Name = "Watch", Height = 136, TakesEnter = true, OnClick = wheel.PayForSpin };
        clock.Add(new Countdown(left => clock.Label.Source = () => L("Wheel_Next", MarivelGameManager.GetRemainingTimeForSpan(left)), CountToNextSpins));
        var skip = new Button("Skip") { Skin = Plates.Clear, Sound = null, IsForPointers = true, Place = Place.Fill, OnClick = wheel.Skip, Active = false };
        foreach (var part in new Control[]
        {
            new Image(HousePlates.FairLight) { Fit = Fit.Cover, Place = Place.Fill, Mirrors = true },
            new Stack { Place = Place.Fill, Margin = (0, 0, Aside, 0), Children = { Wheel, burst, pet, word } },
            new Column
            {
                Place = Place.On(1, 0.5f, -376, 0),
                Width = Wide,
                Spacing = 40,
                Children =
                {
                    new Label(style: Letters.Title(88, Palette.Coral.Rich(0.85f))) { Key = "Wheel_Title", TextAlign = Align.Middle },
                    new Panel
                    {
                        Skin = Plates.Sheet,
                        Padding = (40, 36, 40, 44),
                        Children =
                        {
                            new Column
                            {
                                Spacing = 28,
                                Children =
                                {
                                    new Label(style: Letters.Heading(40)) { Key = "Wheel_Today", TextAlign = Align.Middle },
                                    spins,
                                    new Label(style: Letters.Note(30)) { Key = "Wheel_Text", TextAlign = Align.Middle },
                                    clock,
                                },
                            },
                        },
                    },
                    new Stack { Height = 136, Margin = (32, 0, 32, 0), Children = { spin, watch } },
                },
            },
            Close,
            skip,
        })
            Add(part);
        Add(new Follow<(int Used, bool IsBusy)>(() => (WheelSpins.DailySpinsRedeemed, wheel.IsBusy), now =>
        {
            Show(now.Used);
            spin.Active = now.Used == 0;
            watch.Active = now.Used > 0;
            skip.Active = now.IsBusy;
            push.Active = now.Used > 0 && !now.IsBusy;
            watch.Interactable = !now.IsBusy && now.Used < WheelSpins.ADay;
            CountToNextSpins();
        }));
    }

    public PrizeWheel Wheel { get; }

    public IconButton Close { get; } = new("close") { Name = "Close", Place = Place.TopRight(40, 40) };

    /// <summary>There are no spins left; shows when there will be.</summary>
    public void Refuse()
    {
        Zell.AudioManager.PlaySoundOneShotByName("Fail");
        clock.Punch(0.15f);
    }

    /// <summary>The wheel has stopped.</summary>
    public void Cheer()
    {
        Wheel.Punch(0.04f, 0.8f);
        burst.Get<ParticleGroup>()!.Play();
        Zell.AudioManager.PlaySoundOneShotByName("Win");
        word.StopTweens();
        word.Active = true;
        word.Opacity = 1;
        word.Scale = Vector2.Zero;
        word.ScaleTo(1, WordSeconds).Ease(Ease.OutBack);
        word.FadeTo(0, WordSeconds).After(WordStays).Then(() => word.Active = false);
        if (pet.Ground.Children is [PetFigure figure, ..])
        {
            figure.Posture = "Beg";
            figure.LooksUp = true;
        }
        pet.Count(0, Hops, Hops * HopSeconds, hops => pet.Position = new Vector2(0, -HopHeight * MathF.Abs(MathF.Sin(hops * MathF.PI)))).Ease(Ease.Linear).Then(Sit);
    }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        if (!IsActive || pet.Ground.Children.Count > 0)
            return;
        var figure = PlayersPet.OfToday().Pet;
        figure.Facing = Facings.Returning;
        pet.Ground.Add(figure);
    }

    private void CountToNextSpins() => clock.Get<Countdown>()!.Restart(WheelSpins.Next);

    private void Sit()
    {
        if (pet.Ground.Children is [PetFigure figure, ..])
        {
            figure.Posture = "Sit";
            figure.LooksUp = false;
        }
    }

    private void Show(int used)
    {
        spins.Clear();
        for (var spin = 0; spin < WheelSpins.ADay; spin++)
        {
            var (isUsed, isNext) = (spin < used, spin == used);
            spins.Add(new Panel
            {
                Skin = Plates.Plain(isNext ? Palette.Coral : Palette.Plum.Fade(0.1f), 38),
                Width = 76,
                Height = 76,
                Children = { new Icon(isUsed ? "accept" : spin == 0 ? "wheel" : "video", 52) { Place = Place.Middle() } },
            });
        }
    }

    /// <summary>Lies over the wheel while clicking it begins a short break, so that nobody does who only clicks on.</summary>
    private sealed class Push() : Button("Push")
    {
        protected override bool Covers(Vector2 point) => Vector2.Distance(point, Size / 2) <= Size.X / 2;
    }
}
