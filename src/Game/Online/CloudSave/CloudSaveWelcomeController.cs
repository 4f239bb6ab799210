using Marivel.Look.Interface;
using Marivel.Look.Kit;
using Marivel.Look.People;

namespace Marivel.Game.Online;

/// <summary>Builds the settings' page about the cloud for those who aren't signed in.</summary>
public static class CloudSaveWelcomeController
{
    public const float Gap = 24;

    /// <param name="privacy">Opens what is asked about privacy.</param>
    public static Control Make(Action privacy) => new Row("CloudWelcome")
    {
        Active = false,
        Spacing = Gap,
        Children =
        {
            Card(640, [
                new OwnHome(344),
                new Label(style: Letters.Heading(44)) { Key = WebService.Wording("Cloud_Promise"), TextAlign = Align.Middle },
                new Label(style: Letters.Note(30)) { Key = WebService.Wording("Cloud_Reason"), TextAlign = Align.Middle, Margin = (16, 0) },
                new Spacer(),
                new PushButton("Settings_Privacy", Style.Plain, "lock") { Height = 88, Aligned = Align.Middle, OnClick = privacy },
            ]),
            Card(null, [
                new OwnPeople(),
                new CloudNote(),
                new PushButton("Cloud_Create", size: 44) { Name = "CreateAccount", Height = 112, OnClick = static () => CloudPopups.Present(CloudSaveSignUpController.Name) },
                new PushButton("Cloud_HaveOne", Style.Plain) { Name = "LogIn", Height = 88, OnClick = static () => CloudPopups.Present(CloudSaveLogInController.Name) },
            ]),
        },
    };

    internal static Panel Card(float? width, ReadOnlySpan<Control> lines)
    {
        var column = new Column { Spacing = 20 };
        foreach (var line in lines)
            column.Add(line);
        return new Panel { Skin = Plates.Card, Width = width, Grow = width is null ? 1 : 0, Padding = width is null ? (40, 24, 40, 40) : (16, 16, 16, 28), Children = { column } };
    }
}

/// <summary>The home on this machine in a cloud, as it is whenever the page is opened.</summary>
internal sealed class OwnHome : Stack
{
    public OwnHome(float high)
        : base("OwnHome")
    {
        Height = high;
        Add(new Furnishing(high * 0.86f));
    }

    private sealed class Furnishing(float high) : Component
    {
        protected override void OnEnable()
        {
            Owner.Clear();
            Owner.Add(new HomePicture(HomePicture.FirstRoom, isInCloud: true, high) { Place = Place.Fill });
            Owner.Add(new Icon("cloud save", 112) { Place = Place.BottomRight(20, 12), Floats = true });
        }
    }
}

/// <summary>The couple in what they wear whenever the page is opened; a cloud before there is one.</summary>
internal sealed class OwnPeople : Stack
{
    public OwnPeople()
        : base("OwnPeople")
    {
        Grow = 1;
        Add(new Dressing());
    }

    private sealed class Dressing : Component
    {
        private const float High = 290;

        protected override void OnEnable()
        {
            Owner.Clear();
            Owner.Add(ShowAvatarInCloudPopup.Together(High, Poses.Parcel) ?? (Control)new Icon("cloud save", 168) { Place = Place.Middle(), Floats = true });
        }
    }
}

/// <summary>Says where the account is kept, and what doesn't come along.</summary>
internal sealed class CloudNote : Label
{
    public CloudNote()
        : base(style: Letters.Note(26))
    {
        TextAlign = Align.Middle;
        Source = static () => WebService.IsOwn ? L("Cloud_OwnServer") + " " + L("Cloud_Photos") : L("Cloud_Photos");
    }
}
