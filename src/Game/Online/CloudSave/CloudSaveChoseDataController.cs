using Marivel.Look.Art;
using Marivel.Look.Kit;
using Marivel.Look.People;

namespace Marivel.Game.Online;

/// <summary>Two homes, of which one can stay.</summary>
public sealed class CloudSaveChoseDataController : ModalWithClosePopup
{
    public const string Name = "CloudChoseDataPopup";
    private const float Wide = 1264, RoomHigh = 330;

    private CloudSaveChoseDataController()
    {
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        CloudPopups.GoesWithAccount(this);
    }

    internal static Control Make()
    {
        var question = CloudManager.Instance.SeeQuestion();
        if (question is { IsMissing: true })
            return CloudNoHomeController.Make();
        if (question is { IsReadable: false })
            return CloudUnreadableController.Make(question);
        var here = CloudData.OfThisMachine(NTimeManager.CurrentTime);
        var there = question?.Data ?? here;
        var choice = new RadioGroup();
        var isOfAnother = CloudLink.IsHomeOfAnother;
        var (local, cloud) = (Card(isOfAnother ? "Cloud_Here" : WebService.Wording("Cloud_Here"), here, false), Card(WebService.Wording("Cloud_There"), there, true));
        // Who logs in wants their own; whose the home without an account is, nobody knows, unless they have just gone back to it,
        // or it was theirs before their account came to another server, and nobody has played on there from another machine.
        var isTheirs = FormerHome.IsHere || (there.IsThisHome && HomeLine.GoesOnFrom(there.Line));
        (isOfAnother || (CloudData.HomeOf == "" && !isTheirs) ? cloud : local).IsOn = true;
        var keep = new PushButton("Cloud_Keep", icon: "check", size: 48) { Name = "Keep", Height = 112, Width = 640, Aligned = Align.Middle, TakesEnter = true };
        var window = new Window("Cloud_WhichHome", Palette.Violet, Wide)
        {
            Content = new Column
            {
                Spacing = 20,
                Children =
                {
                    new Label(style: Letters.Note(34))
                    {
                        Source = () => isOfAnother ? L("Cloud_TwoPeople", CloudWarningPopup.HomesOwner) : L(WebService.Wording("Cloud_TwoPlaces")),
                        TextAlign = Align.Middle,
                    },
                    new Row { Grow = 1, Spacing = 28, Children = { local, cloud } },
                    keep,
                },
            },
        };
        keep.Clicked.Add(() =>
        {
            if (question is not null)
                CloudSaveDownloadClousSaveController.Present(question, keepsCloud: cloud.IsOn, goes: cloud.IsOn ? here : there);
        });
        var screen = PopupScreen.Of(window, new CloudSaveChoseDataController { CloseButton = window.CloseButton });
        new ShowAvatarInCloudPopup(Wide) { Pose = Poses.Think }.StandBehind(screen);
        return screen;

        Toggle Card(string key, CloudData home, bool isInCloud)
        {
            var saved = home.Moment;
            return new Toggle(isInCloud ? "Cloud_There" : "Cloud_Here")
            {
                Skin = Plates.Card,
                Group = choice,
                Grow = 1,
                Children =
                {
                    new Column
                    {
                        Spacing = 10,
                        Children =
                        {
                            new Label(style: Letters.Heading(40)) { Key = key, OneLine = true, TextAlign = Align.Middle },
                            new Label(style: Letters.Note(30)) { Source = () => DayText.Alone(saved), OneLine = true, TextAlign = Align.Middle },
                            new Stack
                            {
                                Grow = 1,
                                Children = { new HomePicture(home.FirstRoom(), isInCloud, RoomHigh) { Place = Place.Fill }, Star(home.Number(LocalData.Level)) },
                            },
                            new Row
                            {
                                Spacing = 56,
                                Content = Align.Middle,
                                Children = { new Price("coin", home.Number(LocalData.Coins), 42), new Price("gem", home.Number(LocalData.Gems), 42) },
                            },
                        },
                    },
                },
            };
        }
    }

    private static Icon Star(int level) => new("star", 104)
    {
        Floats = true,
        Place = Place.TopLeft(8, 8),
        Children =
        {
            new Label($"{level}", Letters.Title(40, Palette.Azure.Rich(0.9f))) { OneLine = true, TextAlign = Align.Middle, TextUpright = Align.Middle, Place = Place.Fill },
        },
    };
}

internal sealed class CloudChoseDataWindow() : NamedPopup(CloudPopups.Folder + CloudSaveChoseDataController.Name, CloudSaveChoseDataController.Make);
