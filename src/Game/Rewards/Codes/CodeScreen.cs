using Marivel.Game.People;
using Marivel.Look;
using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;
using Marivel.Look.People;

namespace Marivel.Game.Rewards;

/// <summary>Builds the post office's parcel, on whose label a code is written.</summary>
internal static class CodeScreen
{
    private const int LongestCode = 40;

    public static Control Make()
    {
        var field = new TextField("Code") { Height = 104, MaxLength = LongestCode, Style = Letters.Heading(44) };
        var answer = new Label(style: Letters.Heading(34)) { Name = "Answer", TextAlign = Align.Middle, Height = 96 };
        var send = new PushButton("Code_Send", icon: "mail", size: 48) { Height = 112, MinWidth = 400 };
        var close = new IconButton("close") { Name = "Close", Place = Place.TopRight(-72, -56) };
        var parcel = new Panel("Parcel")
        {
            Skin = PostPlates.Parcel,
            Width = 960,
            Children =
            {
                new Column
                {
                    Spacing = 20,
                    Items = Align.Middle,
                    Children =
                    {
                        new Panel
                        {
                            Skin = PostPlates.Label,
                            Align = Align.Stretch,
                            Children =
                            {
                                new Column
                                {
                                    Spacing = 20,
                                    Children =
                                    {
                                        new Row { Items = Align.Middle, Children = { new Label(style: Letters.Heading(56)) { Key = "Code_Title", OneLine = true, Grow = 1 }, new Well(Palette.Mint, new Icon("dog", 88) { Place = Place.Middle() }) { Width = 112, Height = 112 } } },
                                        field,
                                    },
                                },
                            },
                        },
                        answer,
                        send,
                    },
                },
                close,
            },
        };
        parcel.Add(new Diorama(Clerk()) { Place = Place.BottomLeft(-336, 0), Width = 340, Height = 560, Zoom = 288, Look = new Vector2(0, 0.9f), BlocksTouches = false });
        return PopupScreen.Of(parcel, new ModalWithClosePopup { CloseButton = close }).With(new ZellNetInputField { InputField = field, SendButton = send, Answer = answer });
    }

    /// <summary>Emil knows all words, and keeps most of them to himself.</summary>
    private static Figure Clerk() => new(CharactersAssetRecord.GetZellAssets().First(static each => each.Speaker == "Emil").Resident!.Person) { Pose = Poses.Wave };
}

internal sealed class CodeWindow() : NamedPopup("SafeCodePopup", CodeScreen.Make);
