using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>Builds the testers' window. It speaks English only.</summary>
internal static class CheatsPopup
{
    /// <summary>Where pages begin: below the title and beside the choice of pages.</summary>
    private const float Bar = 88;

    public static Control Make()
    {
        var close = new Button("Close")
        {
            Skin = Plates.Bare,
            Width = Bar,
            Height = Bar,
            Place = Place.TopRight(),
            Children = { new Icon("close", 48, Style.Main) { Place = Place.Middle() } },
        };
        var pages = new DropDown("Pages") { Skin = Workshop.DropDown, Width = 320, Height = 72, Place = Place.TopLeft(32, Bar + 24) };
        var keep = Tool.Tick("Keep");
        var result = Tool.Say();
        result.Name = "Result";
        result.OneLine = false;
        result.Height = Bar;
        result.Place = Place.AlongBottom(16);
        result.Margin = (40, 0, 640, 0);
        var window = new Panel("Cheats")
        {
            Skin = Workshop.Window,
            Width = 1520,
            Height = 968,
            RightToLeft = false,
            Children =
            {
                new Label("Cheats", Letters.Heading(40, Palette.Cream)) { Place = Place.TopLeft(40, 20) },
                new Label("Testers only", Letters.Body(26, Palette.Cream.Fade(0.7f))) { Place = Place.TopRight(120, 26) },
                close,
                pages,
                new Row { Place = Place.TopRight(40, Bar + 36), Spacing = 16, Items = Align.Middle, Children = { Tool.Say("Keep button in menu", 26), keep } },
                result,
            },
        };
        foreach (var section in Found.Each<CheatsUISection>()
            .OrderBy(static section => section is not WispCheatUISection)
            .ThenBy(static section => section.Name, StringComparer.Ordinal))
            window.Insert(pages.SiblingIndex, Page(section));
        return PopupScreen.Of(window, new ModalWithClosePopup { CloseButton = close }).With(
            new CheatsController { SectionsDropdown = pages, ResultText = result, ShowOnMenu = keep });
    }

    private static Stack Page(CheatsUISection section) =>
        new Stack(section.Name) { Place = Place.Fill, Margin = (32, Bar + 24, 32, 24), Active = false }.With(section);
}

internal sealed class CheatsWindow() : TestersPopup("CheatsPopup", CheatsPopup.Make);
