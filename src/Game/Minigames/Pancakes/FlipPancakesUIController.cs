using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Minigames;

/// <summary>Tells how hot the pan is, how good the last flip was, and what became of each pancake.</summary>
public sealed class FlipPancakesUIController : BaseMinigameUIController
{
    private const float Rise = 40, ComesIn = 0.15f, StaysFor = 0.6f, GoesIn = 0.25f;

    /// <summary>How fast the thermometer can follow, in parts of it a second.</summary>
    private const float Follows = 3;

    private static readonly Dictionary<PancakeStatus, (string Key, SKColor Edge)> words = new()
    {
        [PancakeStatus.Undercooked] = ("Pancakes_Raw", Palette.Azure.Rich(0.9f)),
        [PancakeStatus.Cooked] = ("Pancakes_Cooked", Palette.Orange.Rich(0.9f)),
        [PancakeStatus.Burnt] = ("Pancakes_Burnt", Palette.Plum),
    };

    internal FlipPancakesUIController(FlipPancakesData data)
    {
        Orders = new PancakeOrders(data.TotalPancakes) { Place = Place.Top(40) };
        Thermometer = new Thermometer(data.MinCookedValue, data.MaxCookedValue) { Place = Place.BottomLeft(40, 40) };
        // The kitchen isn't turned round in any language, so what belongs to it isn't either, but for the words.
        var play = new Stack("Play") { Place = Place.Fill, RightToLeft = false, Children = { Thermometer, Judgement, FlipPlate } };
        new Stack("Pancakes") { Place = Place.Fill, BlocksTouches = false, Children = { play, Orders, Banner } }.Add(this);
    }

    public MinigamesGetReadyUIController Banner { get; } = new();

    public Thermometer Thermometer { get; }

    public Label Judgement { get; } = new()
    {
        RightToLeft = Screen.RightToLeft,
        Place = Place.Middle(570, -210),
        OneLine = true,
        TextAlign = Align.Middle,
        Opacity = 0,
    };

    public Control FlipPlate { get; } = new Panel
    {
        Skin = Plates.Cushion(Style.Main),
        Place = Place.BottomRight(40, 40),
        Width = 400,
        Height = 136,
        Children =
        {
            new Label(style: Letters.On(Style.Main, 64))
            {
                Key = "Pancakes_Flip",
                RightToLeft = Screen.RightToLeft,
                OneLine = true,
                TextAlign = Align.Middle,
                Place = Place.Middle(),
            },
        },
    };

    public PancakeOrders Orders { get; }

    /// <summary>Of the side in the pan.</summary>
    public float Heat { get; set; }

    public void Show(PancakeRound round) => Orders.Show(round);

    public void Judge(PancakeStatus side)
    {
        FlipPlate.Punch(-0.08f);
        var (key, edge) = words[side];
        Judgement.StopTweens();
        Judgement.Key = key;
        Judgement.Style = Letters.Title(96, edge);
        Judgement.Opacity = 0;
        Judgement.Position = default;
        Judgement.Scale = new Vector2(0.6f);
        Judgement.ScaleTo(1, ComesIn).Ease(Ease.OutBack);
        Judgement.MoveTo(new Vector2(0, -Rise), ComesIn + StaysFor).Ease(Ease.OutCubic);
        Judgement.FadeTo(1, ComesIn).Then(() => Judgement.FadeTo(0, GoesIn).After(StaysFor));
    }

    protected override void OnLateFrame() => Thermometer.Heat += Math.Clamp(Heat - Thermometer.Heat, -Follows * Time.Delta, Follows * Time.Delta);
}
