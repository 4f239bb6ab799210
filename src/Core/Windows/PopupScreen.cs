using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Core;

/// <summary>Builds the screens of popups: a window before what was seen until then, out of focus.</summary>
public static class PopupScreen
{
    /// <summary>Puts a window and what controls it on a screen of their own.</summary>
    public static Control Of(Control window, NavigationItem controller)
    {
        var behind = new Behind(controller) { HidesWindows = window is Window };
        window.Place ??= Place.Middle();
        return new Stack { Place = Place.Fill, Children = { behind, window } }.With(controller, PopupMotion.For(window, behind));
    }

    /// <summary>Puts a window beside what it speaks of, which stays in the light.</summary>
    public static Control Beside(Control window, NavigationItem controller)
    {
        window.Place = Place.Middle();
        return new Stack { Place = Place.Fill, Children = { new ColorPlane(SKColors.Transparent), window } }.With(controller, PopupMotion.For(window));
    }

    /// <summary>A question with two answers.</summary>
    /// <param name="shown">Stands above the words.</param>
    public static Control Question(string key, PushButton yes, PushButton no, Control? shown = null)
    {
        var (title, text) = Words(key);
        return Of(Below(shown, Note(title, text, no, yes)), new ConfirmationPopup { AcceptButton = yes, CancelButton = no, Title = title, Message = text });
    }

    /// <summary>A question that a window asks about itself, hidden until <see cref="Ask"/>.</summary>
    public static Control Within(string key, params ReadOnlySpan<Control> answers)
    {
        var behind = new Behind();
        var (title, text) = Words(key);
        var note = Note(title, text, answers);
        note.Place = Place.Middle();
        var question = new Stack(key) { Place = Place.Fill, Active = false, Children = { behind, note } };
        var motion = PopupMotion.For(note, behind);
        motion.Ended.Add(_ => question.Interactable = true);
        return question.With(motion);
    }

    /// <summary>Shows a question of <see cref="Within"/>. A click that was meant for what lay there before is no answer.</summary>
    public static void Ask(Control question)
    {
        question.Active = true;
        question.Get<Animator>()!.Play("open");
        question.Interactable = false;
    }

    /// <summary>The game's usual question, whose words are set by whoever asks it.</summary>
    public static Control Confirmation()
    {
        var (yes, no) = (new PushButton("GenericYes") { Name = "Yes", Costs = true }, new PushButton("GenericNo", Style.Plain) { Name = "No" });
        var (title, text) = (new Label(style: Letters.Heading(52)) { TextAlign = Align.Middle }, new Label(style: Letters.Body(34)) { TextAlign = Align.Middle });
        var beside = new Button("Beside") { Skin = Plates.Plain(SKColors.Transparent), Sound = null, Place = Place.Fill };
        var price = new Price("coin", 0, 44) { Active = false };
        var window = Note(title, text, no, yes);
        window.Place = Place.Middle();
        window.Children[0].Insert(2, price);
        return Of(new Stack { Place = Place.Fill, Children = { beside, window } }, new MVConfirmationPopup
        {
            AcceptButton = yes,
            CloseButton = no,
            BackgroundButton = beside,
            Title = title,
            Message = text,
            ConfirmText = yes.Label,
            CancelText = no.Label,
            PriceTag = price,
        });
    }

    /// <summary>Something to know.</summary>
    /// <param name="shown">Stands above the words.</param>
    public static Control Message(string key, string acceptKey, Control? shown = null)
    {
        var accept = new PushButton(acceptKey) { TakesEnter = true };
        var (title, text) = Words(key);
        return Of(Below(shown, Note(title, text, accept)), new ModalWithClosePopup { AcceptButton = accept, Title = title, Message = text });
    }

    /// <summary>Labels for such a sheet.</summary>
    public static (Label Title, Label Text) Words(string key) =>
    (
        new Label(style: Letters.Heading(52)) { Key = key + "_Title", TextAlign = Align.Middle },
        new Label(style: Letters.Body(34)) { Key = key + "_Text", TextAlign = Align.Middle });

    /// <summary>A sheet with a few words and buttons below; its first child is the column they stand in.</summary>
    public static Panel Note(Label title, Label text, params ReadOnlySpan<Control> buttons)
    {
        var row = new Row { Spacing = 24 };
        foreach (var button in buttons)
        {
            button.Grow = 1;
            row.Add(button);
        }
        return new Panel
        {
            Skin = Plates.Sheet,
            Width = 800,
            Padding = (56, 48, 56, 56),
            Children = { new Column { Spacing = 32, Children = { title, text, row } } },
        };
    }

    /// <summary>A narrow sheet on which the ways on stand below each other.</summary>
    public static Panel Offer(string titleKey, params ReadOnlySpan<Control> below)
    {
        var column = new Column { Spacing = 20, Children = { new Label(style: Letters.Heading(48)) { Key = titleKey, TextAlign = Align.Middle } } };
        foreach (var each in below)
            column.Add(each);
        return new Panel { Skin = Plates.Sheet, Width = 640, Padding = (44, 40, 44, 44), Children = { column } };
    }

    /// <summary>One sentence and one button.</summary>
    internal static Control Basic()
    {
        var (text, accept) = (new Label(style: Letters.Body(38)) { Key = "Basic_Text", TextAlign = Align.Middle }, new PushButton("Soon_Button") { TakesEnter = true });
        var note = new Panel { Skin = Plates.Sheet, Width = 680, Padding = (56, 48, 56, 56), Children = { new Column { Spacing = 32, Children = { text, accept } } } };
        return Of(note, new ModalWithClosePopup { AcceptButton = accept, Message = text });
    }

    private static Panel Below(Control? shown, Panel note)
    {
        if (shown is not null)
            note.Children[0].Insert(0, shown);
        return note;
    }
}

internal sealed class BasicWindow() : NamedPopup("BasicPopup", PopupScreen.Basic);

internal sealed class ConfirmationWindow() : NamedPopup("MVConfirmationPopup", PopupScreen.Confirmation);
