using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Dialogue;

/// <summary>How the speech box and the answers look.</summary>
public static class TalkScreens
{
    /// <summary>The menu that leaves both sides free, where everybody stands on a stage.</summary>
    internal const string InTheMiddle = "Middle";

    /// <summary>The menu that takes no more room than its answers need, for where the couple sits in the open.</summary>
    internal const string BesideTheTwo = "Slim";

    private const float MenuWidth = 740, SlimWidth = 440, SlimLeast = 320;
    private const float PortraitWidth = 760, PortraitHeight = 752, Beside = 40, PlateHeight = 288, AboveSpeech = Beside + PlateHeight + 48;

    /// <summary>How much larger than elsewhere those are seen who speak at home, and how much of them their box covers.</summary>
    private const float Near = 1.2f, BehindPlate = 68;

    private const float OpenSeconds = 0.25f, CloseSeconds = 0.18f;

    /// <summary>The speech boxes that writers can ask for, by name.</summary>
    internal static IReadOnlyDictionary<string, Func<SceneObject>> Boxes { get; } = new Dictionary<string, Func<SceneObject>>
    {
        ["Lively"] = LivelySayDialog,
        ["Aside"] = Aside,
        ["Small"] = Small,
    };

    /// <summary>The menus that writers can ask for, by name.</summary>
    internal static IReadOnlyDictionary<string, Func<SceneObject>> Menus { get; } = new Dictionary<string, Func<SceneObject>>
    {
        [InTheMiddle] = static () => ZellMenuDialog.Make(new Column { MinWidth = SlimLeast, MaxWidth = SlimWidth, Place = Place.Bottom(AboveSpeech) }),
        [BesideTheTwo] = static () => ZellMenuDialog.Make(new Column { MinWidth = SlimLeast, MaxWidth = SlimWidth, Place = Place.BottomRight(Beside, AboveSpeech) }),
    };

    public static void Register()
    {
        foreach (var (name, make) in Boxes)
            Templates.Add(NarrativeAssets.SayDialogFolder + name, make);
        Templates.Add(NarrativeAssets.UsualSayDialog, static () => SayDialog(Plates.Speech, Letters.Body(46), Style.Calm));
        foreach (var (name, make) in Menus)
            Templates.Add(NarrativeAssets.MenuDialogFolder + name, make);
        Templates.Add(NarrativeAssets.UsualMenuDialog, static () => ZellMenuDialog.Make(new Column { Width = MenuWidth, Place = Place.BottomRight(Beside, AboveSpeech) }));
    }

    private static Canvas SayDialog(Skin sheet, TextStyle letters, Style names)
    {
        var behind = new SoftFocus { Active = false };
        // Some say a last word while their window is still closing. Whoever leads away from home is gone before the next place is whole.
        behind.With(new Follow<bool>(static () => Zell.PopUp.Around.House, isBack =>
        {
            if (isBack)
                behind.Look();
        })
        { Appear = static _ => { } });
        var click = new Button("Next") { Skin = Plates.Plain(SKColors.Transparent), Sound = null, IsForPointers = true, Place = Place.Fill };
        var portrait = new Bust { Width = PortraitWidth / Near, Height = PortraitHeight / Near, Scale = new(Near), Place = Place.Middle() };
        var speaker = new Stack
        {
            Width = PortraitWidth,
            Height = PortraitHeight,
            Place = Place.BottomLeft(Beside, Beside + PlateHeight - BehindPlate),
            BlocksTouches = false,
            Children = { portrait },
        };
        var text = new Label(style: letters) { TextUpright = Align.Start };
        var sign = new Icon("down", 48) { Place = Place.BottomRight(-56, -8), Opacity = 0 };
        var name = new Label(style: Letters.On(names)) { OneLine = true };
        var tag = new Panel("NamePlate") { Skin = Plates.Name(names.Body), Height = 76, Place = Place.TopLeft(32, -38), BlocksTouches = false, Children = { name } };
        var plate = new Panel("Speech") { Skin = sheet, Height = PlateHeight, BlocksTouches = false, Children = { text, sign } };
        var tip = new SpeechTip();
        var box = new Stack("Box") { Height = PlateHeight, Margin = (Beside, 0), Place = Place.AlongBottom(Beside), BlocksTouches = false, Children = { plate, tip, tag } };
        var dialog = new ZellSayDialog
        {
            NameText = name,
            NamePlate = tag,
            StoryText = text,
            ContinueSign = sign,
            ClickArea = click,
            UIAnimator = Motion(Hide, box, speaker),
            Background = behind,
        };
        return new Canvas { Layer = SortingLayer.OverUI, Order = 10, Children = { behind, click, speaker, box } }
            .With(dialog.UIAnimator, dialog, new DialogActivityCharacter { ZellSayDialog = dialog, Portrait = portrait }, new DialogSide { Dialog = dialog, Box = box, Tip = tip });

        // Whoever speaks would stand before the bars.
        void Hide(float part)
        {
            behind.Opacity = part;
            if (Scenes.FindByName("Hud") is Control bars)
                bars.Opacity = 1 - part;
        }
    }

    private static Canvas LivelySayDialog()
    {
        var box = SayDialog(Plates.LivelySpeech, Letters.Heading(50), Style.Main);
        return box.With(new ZellInklineSayDialog { Dialog = box.Get<ZellSayDialog>()!, Portrait = box.Get<DialogActivityCharacter>()!.Portrait });
    }

    /// <summary>At the foot of the window that it is about, or in the sky above the house while there is sky. Whoever speaks stands in the box, and not before it.</summary>
    private static Canvas Small()
    {
        const float height = 208, besidePortrait = 208, besideSign = 36, aboveHouse = 130, closeView = 3;
        var click = new Button("Next") { Skin = Plates.Plain(SKColors.Transparent), Sound = null, IsForPointers = true, Place = Place.Fill };
        var portrait = new Bust { Width = PortraitWidth, Height = PortraitHeight, Scale = new(0.41f), Place = Place.Middle() };
        var text = new Label(style: Letters.Body(42)) { Place = Place.Fill };
        var sign = new Icon("down", 44) { Place = Place.BottomRight(-12, -4), Opacity = 0 };
        var name = new Label(style: Letters.On(Style.Calm, 34)) { OneLine = true };
        var tag = new Panel("NamePlate") { Skin = Plates.Name(Style.Calm.Body), Height = 68, Place = Place.TopLeft(264, -34), BlocksTouches = false, Children = { name } };
        var plate = new Panel("Speech") { Skin = Plates.Speech, Padding = (52, 36, 52, 28), Place = Place.Fill, BlocksTouches = false, Children = { text, sign } };
        var speaker = new Stack { Width = 234, Height = 308, Place = Place.BottomLeft(26, 10), BlocksTouches = false, Children = { portrait } };
        var box = new Stack("Box") { Width = 1100, Height = height, BlocksTouches = false, Children = { plate, speaker, tag } };
        var dialog = new ZellSayDialog { NameText = name, NamePlate = tag, StoryText = text, ContinueSign = sign, ClickArea = click, UIAnimator = Motion(static _ => { }, box) };
        // What was read goes from where it stood, whatever comes up by then.
        (bool HasSky, float Middle) around = default;
        var place = new Follow<(bool HasSky, float Middle)>(() => ZellSayDialog.IsBeingRead ? Look() : around, Put) { Appear = _ => Put(Look()) };
        var margin = new Follow<bool>(() => portrait.Shown is not null, isSeen => text.Margin = (isSeen ? besidePortrait : 0, 0, besideSign, 0));
        return new Canvas { Layer = SortingLayer.OverUI, Order = 10, Children = { click, box } }
            .With(dialog.UIAnimator, dialog, new DialogActivityCharacter { ZellSayDialog = dialog, Portrait = portrait }, place, margin);

        static (bool HasSky, float Middle) Look() => (!Zell.PopUp.IsAnyPopupOpen() && Camera.Main.Size > closeView, Zell.PopUp.Around.Middle);

        void Put((bool HasSky, float Middle) where)
        {
            around = where;
            box.Place = where.HasSky ? Place.Top(aboveHouse) : Place.Bottom(32) with { Offset = new(where.Middle, -32) };
        }
    }

    /// <summary>A word in passing, between the bars and the house, or at the foot of a window that has more to see at its top. Nothing stops for it.</summary>
    private static Canvas Aside()
    {
        var portrait = new Bust { Width = PortraitWidth, Height = PortraitHeight, Scale = new(0.31f), Place = Place.Middle() };
        var text = new Label(style: Letters.Body(34)) { Place = Place.Fill, Margin = (156, 0, 0, 0) };
        var name = new Label(style: Letters.On(Style.Calm, 26)) { OneLine = true };
        var tag = new Panel("NamePlate") { Skin = Plates.Name(Style.Calm.Body), Height = 52, Place = Place.TopLeft(200, -26), BlocksTouches = false, Children = { name } };
        var plate = new Panel("Speech") { Skin = Plates.Speech, Padding = (40, 28, 40, 24), Place = Place.Fill, Children = { text } };
        var click = new Button("ReadOn") { Skin = Plates.Plain(SKColors.Transparent), Sound = null, IsForPointers = true, Place = Place.Fill };
        var box = new Stack("Box")
        {
            Width = 780,
            Height = 156,
            Children = { plate, click, new Stack { Width = 176, Height = 233, Place = Place.BottomLeft(20, 8), BlocksTouches = false, Children = { portrait } }, tag },
        };
        var dialog = new ZellSayDialog { NameText = name, NamePlate = tag, StoryText = text, UIAnimator = Motion(static _ => { }, box) };
        click.Clicked.Add(dialog.OnNext);
        var place = new Follow<Surroundings>(static () => Zell.PopUp.Around, around =>
        {
            var free = around.SpeaksAtFoot ? Place.Bottom(24) : Place.Top(190);
            box.Place = free with { Offset = free.Offset with { X = around.Middle } };
        });
        return new Canvas { Order = 11, Children = { box } }.With(
            dialog.UIAnimator, dialog, new DialogActivityCharacter { ZellSayDialog = dialog, Portrait = portrait }, place, new StaysInWindow(box));
    }

    /// <summary>Comes up from below, and goes the same way.</summary>
    internal static Animator Motion(Action<float> beside, params Control[] parts)
    {
        return new Animator
        {
            Clips =
            [
                new Clip("hidden", 0, _ => Show(0)),
                new Clip("there", 0, _ => Show(1)),
                new Clip("open", OpenSeconds, t => Show(Ease.OutCubic(t))),
                new Clip("close", CloseSeconds, t => Show(1 - Ease.InQuad(t))),
            ],
        };

        void Show(float part)
        {
            beside(part);
            foreach (var each in parts)
            {
                each.Opacity = part;
                each.Position = new Vector2(0, 60 * (1 - part));
            }
        }
    }
}
