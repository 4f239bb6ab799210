using Marivel.Look.Kit;

namespace Marivel.Game.People;

/// <summary>Builds the windows about pets.</summary>
internal static class PetScreens
{
    public static Control NewPet()
    {
        var pet = NWispActorPetActivityController.Make();
        var accept = new PushButton("NewPet_Accept", size: 48) { Width = 520, Height = 112, TakesEnter = true };
        var sparkles = new Diorama(new Burst(Icon.Picture("star")) { Count = 14, Speed = 7, Fall = 5, Life = 1.2f }) { Place = Place.Fill, BlocksTouches = false };
        var page = new Stack
        {
            Place = Place.Fill,
            Children =
            {
                sparkles,
                new CushionStage(pet.Owner) { Place = Place.Middle(0, 8), Scale = new(0.86f) },
                new Label(style: Letters.Title(80)) { Key = "NewPet_Title", OneLine = true, TextAlign = Align.Middle, Place = Place.Top(72) },
                new Stack { Place = Place.Bottom(56), Children = { accept } },
            },
        };
        return new Stack { Place = Place.Fill, Children = { page } }.With(
            new NewPetBFD { Pet = pet, Sparkles = sparkles.With(new ParticleGroup()).Get<ParticleGroup>()!, AcceptButton = accept }, PopupMotion.For(page));
    }

    public static Control Name()
    {
        var pet = NWispActorPetActivityController.Make();
        var (name, accept) = (new NameField { Grow = 1, Height = 104 }, new PushButton("PetName_Accept", size: 44) { Name = "Accept", Width = 320, Height = 104, TakesEnter = true });
        var window = new Window("PetName_Title", Palette.Coral, 1000, 880)
        {
            Content = new Column
            {
                Spacing = 16,
                Children = { new Stack { Grow = 1, Children = { new CushionStage(pet.Owner) { Place = Place.Middle(0, -30), Scale = new(0.72f) } } }, new Row { Spacing = 24, Children = { name, accept } } },
            },
        };
        return PopupScreen.Of(window, new PetNameSelectionPopup { Pet = pet, InputName = name, AcceptButton = accept, CloseButton = window.CloseButton, Title = window.Title });
    }

    public static Control Unlocked()
    {
        var pet = NWispActorPetActivityController.Make();
        var (message, accept) = (new Label(style: Letters.Body(40)) { TextAlign = Align.Middle }, new PushButton("NewPet_Accept", size: 44) { Name = "Accept", Height = 104, TakesEnter = true });
        var window = new Window("NewPet_Title", Palette.Coral, 1000, 880)
        {
            Content = new Column
            {
                Spacing = 24,
                Children = { new Stack { Grow = 1, Children = { new CushionStage(pet.Owner) { Place = Place.Middle(0, -30), Scale = new(0.6f) } } }, message, accept },
            },
        };
        window.CloseButton.Active = false;
        return PopupScreen.Of(window, new PetUnlockBFDPopup { Pet = pet, Message = message, AcceptButton = accept, Title = window.Title });
    }

    public static Control List()
    {
        var places = new ScrollList { Across = true, Spacing = 24, ItemLength = 432, Height = 568 };
        var hint = new Label(style: Letters.Body(34));
        // A small house has two places; of many, a part of the fourth shows that there are more.
        var window = new Window("PetList_Title", Palette.Coral, PetStoreHelper.Places > 2 ? 1520 : 952, 900)
        {
            Content = new Column
            {
                Spacing = 24,
                Children = { places, new Row { Grow = 1, Spacing = 24, Content = Align.Middle, Items = Align.Middle, Children = { new Icon("fish", 88), hint } } },
            },
        };
        return PopupScreen.Of(window, new PetListPopup { Container = places, Hint = hint, CloseButton = window.CloseButton, Title = window.Title });
    }

    public static Control Strays()
    {
        var cards = Enumerable.Range(0, 3).Select(static place => new PictureCard(place, $"Stray{place}") { Grow = 1, Height = 380 }).ToList();
        var row = new Row { Spacing = 24 };
        foreach (var card in cards)
            row.Add(card);
        var window = new Window("Stray_Title", Palette.Coral, 1360, 640)
        {
            Content = new Column { Spacing = 24, Children = { new Label(style: Letters.Body(36)) { Key = "Stray_Text", TextAlign = Align.Middle }, row } },
        };
        // It has been promised a home.
        window.CloseButton.Active = false;
        return PopupScreen.Of(window, new StreetPetSelectionPopup { SelectionButtons = cards, Title = window.Title });
    }
}

internal sealed class NewPetWindow() : NamedPopup("NewPetBFD", PetScreens.NewPet);

internal sealed class PetNameWindow() : NamedPopup("PetSelectNamePopup", PetScreens.Name);

internal sealed class PetListWindow() : NamedPopup("PetListPopup", PetScreens.List);

internal sealed class UnlockedPetWindow() : NamedPopup("PetUnlockBFDPopup", PetScreens.Unlocked);

internal sealed class StraysWindow() : NamedPopup("StreetPetSelectorPopup", PetScreens.Strays);
