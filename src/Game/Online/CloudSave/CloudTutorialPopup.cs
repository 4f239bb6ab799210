using Marivel.Look.Kit;

namespace Marivel.Game.Online;

/// <summary>Explains in three pictures what the cloud is for.</summary>
public sealed class CloudTutorialPopup : ModalWithClosePopup
{
    public const string Name = "CloudTutorialPopup";
    private const string DescriptionKey = "cloud_what_is_description_";
    private int index;

    private CloudTutorialPopup()
    {
    }

    public required IReadOnlyList<Control> Images { get; init; }

    public required Label Description { get; init; }

    /// <summary>Along the sides of the picture.</summary>
    public required Button LeftButton { get; init; }

    public required Button RightButton { get; init; }

    /// <summary>Below it; the last page has OK in its place.</summary>
    public required Button ButtonNext { get; init; }

    public required Button ButtonOk { get; init; }

    private int IndexLimit => Images.Count - 1;

    public void AddToIndex() => UpdateContent(1);

    public void SubtractToIndex() => UpdateContent(-1);

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        ButtonNext.Clicked.Add(AddToIndex);
        RightButton.Clicked.Add(AddToIndex);
        LeftButton.Clicked.Add(SubtractToIndex);
        ButtonOk.Clicked.Add(OnCloseButton);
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

    internal static Control Make()
    {
        var images = CloudTutorialPictures.All();
        var pictures = new Stack { Height = 470 };
        foreach (var image in images)
            pictures.Add(image);
        var (left, right) = (new IconButton("back") { Place = Place.Left(-28) }, new IconButton("next") { Place = Place.Right(-28) });
        pictures.Add(left);
        pictures.Add(right);
        var text = new Label(style: Letters.Body(34)) { TextAlign = Align.Middle, Height = 136, TextUpright = Align.Middle, Margin = (32, 0) };
        var (next, ok) = (Forward("Cloud_Next"), Forward("Cloud_Ok"));
        var window = new Window("Cloud_WhatIsIt", Palette.Azure, 1000, 0)
        {
            Height = null,
            Content = new Column { Spacing = 20, Children = { pictures, text, new Stack { Height = 112, Children = { next, ok } } } },
        };
        return PopupScreen.Of(window, new CloudTutorialPopup
        {
            Images = images,
            Description = text,
            LeftButton = left,
            RightButton = right,
            ButtonNext = next,
            ButtonOk = ok,
            CloseButton = window.CloseButton,
        });

        static PushButton Forward(string key) => new(key, size: 48) { Place = Place.Fill, TakesEnter = true };
    }
}

internal sealed class CloudTutorialWindow() : NamedPopup(CloudPopups.Folder + CloudTutorialPopup.Name, CloudTutorialPopup.Make);
