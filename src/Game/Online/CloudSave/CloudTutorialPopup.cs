using Marivel.Look.Kit;

namespace Marivel.Game.Online;

/// <summary>Explains in three pictures what the cloud is for.</summary>
public sealed class CloudTutorialPopup : ModalWithClosePopup
{
    public const string Name = "CloudTutorialPopup";
    private const string DescriptionKey = "cloud_what_is_description_";
    private int index;

    internal CloudTutorialPopup()
    {
        LeftButton = new IconButton("back") { Place = Place.Left(-28), OnClick = SubtractToIndex };
        RightButton = new IconButton("next") { Place = Place.Right(-28), OnClick = AddToIndex };
        ButtonNext = new PushButton("Cloud_Next", size: 48) { Place = Place.Fill, TakesEnter = true, OnClick = AddToIndex };
        ButtonOk = new PushButton("Cloud_Ok", size: 48) { Place = Place.Fill, TakesEnter = true, OnClick = OnCloseButton };
        var pictures = new Stack { Height = 470 };
        foreach (var image in Images)
            pictures.Add(image);
        pictures.Add(LeftButton);
        pictures.Add(RightButton);
        var window = new Window("Cloud_WhatIsIt", Palette.Azure, 1000, 0)
        {
            Height = null,
            Content = new Column { Spacing = 20, Children = { pictures, Description, new Stack { Height = 112, Children = { ButtonNext, ButtonOk } } } },
        };
        CloseButton = window.CloseButton;
        PopupScreen.Of(window, this);
    }

    public IReadOnlyList<Control> Images { get; } = CloudTutorialPictures.All();

    public Label Description { get; } = new(style: Letters.Body(34)) { TextAlign = Align.Middle, Height = 136, TextUpright = Align.Middle, Margin = (32, 0) };

    /// <summary>Along the sides of the picture.</summary>
    public Button LeftButton { get; }

    public Button RightButton { get; }

    /// <summary>Below it; the last page has OK in its place.</summary>
    public Button ButtonNext { get; }

    public Button ButtonOk { get; }

    private int IndexLimit => Images.Count - 1;

    public void AddToIndex() => UpdateContent(1);

    public void SubtractToIndex() => UpdateContent(-1);

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        UpdateContent(0);
    }

    private void UpdateContent(int pages)
    {
        index = Math.Clamp(index + pages, 0, IndexLimit);
        foreach (var (page, image) in Images.Index())
            image.Active = page == index;
        LeftButton.Active = index > 0;
        RightButton.Active = ButtonNext.Active = index < IndexLimit;
        ButtonOk.Active = index == IndexLimit;
        Description.Key = WebService.Wording($"{DescriptionKey}{index + 1}");
    }
}

internal sealed class CloudTutorialWindow() : NamedPopup(CloudPopups.Folder + CloudTutorialPopup.Name, static () => new CloudTutorialPopup().Owner);
