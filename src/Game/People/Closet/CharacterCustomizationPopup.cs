using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Look.Kit;

namespace Marivel.Game.People;

/// <summary>The closet: the couple try on what the player owns, and keep it once that is accepted.</summary>
public sealed partial class CharacterCustomizationPopup : ModalWithClosePopup
{
    public const string Name = "CharacterCustomizationPopup";

    private readonly Dictionary<ClothSelectionType, CharacterCustomizationSection> sections =
        Enum.GetValues<ClothSelectionType>().ToDictionary(static type => type, static type => new CharacterCustomizationSection(type));

    private bool mainSelected = true;
    private string? savedOutfits;

    /// <summary>The tab that is open; set before opening to begin with another than hair.</summary>
    public ClothSelectionType CurrentClothType { get; set; }

    /// <summary>Put on as soon as the closet opens.</summary>
    public ProductObject? ClothToWear { get; set; }

    public override Surroundings? Surroundings { get; init; } =
        new() { House = false, Bars = Bars.None, Backdrop = "BG_CharacterCustomization", Music = "Closet", Middle = 380 };

    public override bool IsOnlyOne => true;

    /// <summary>Whether somebody wears something new that was not accepted yet.</summary>
    public override bool HoldsUnsaved => savedOutfits is { } saved && Outfits != saved;

    /// <summary>The couple dress for a date, and do nothing else here.</summary>
    private static bool IsForDate => EventRoomManager.State == EventStates.Closet;

    private NWispActorActivityController Shown => mainSelected ? MainCharacter : PartnerCharacter;

    /// <summary>All that is seen on both.</summary>
    private string Outfits => string.Join(' ', new[] { MainCharacter, PartnerCharacter }.SelectMany(static actor =>
        OutfitSlot.All.Where(slot => slot.Type != ClothSelectionType.FaceDecoColor || HasDeco(actor)).Select(slot => actor.GetEquipedConfiguration(slot.Type)?.Id)));

    private string NameVariable => mainSelected ? GivenNames.MainCharacter : GivenNames.Partner;

    private CharacterCustomizationSection Section => sections[CurrentClothType];

    /// <summary>Opens the closet at a tab, with something to try on.</summary>
    /// <param name="close">What its buttons do, if not just close it.</param>
    public static CharacterCustomizationPopup? OpenAt(ClothSelectionType openTab, ProductObject? clothToWear, Action? close = null) =>
        Zell.PopUp.Open<CharacterCustomizationPopup>(Name, close, closet =>
        {
            closet.CurrentClothType = openTab;
            closet.ClothToWear = clothToWear;
        });

    /// <summary>Looks again at what the player owns, opens a tab and puts something on.</summary>
    public void RefreshContent(ClothSelectionType tab, ProductObject? cloth)
    {
        Init();
        SwitchTabByEnum(tab);
        if (cloth is not null)
            OnItemSelected(cloth, tab);
    }

    public void SwitchTabByEnum(ClothSelectionType type)
    {
        CurrentClothType = type;
        Section.Open();
        TabTitle.Key = $"Customization_{type}";
        // New hair colours are tried on from a page of their own.
        var lit = type == ClothSelectionType.HairColor ? ClothSelectionType.HairStyle : type;
        foreach (var (tab, button) in ClothTabButtons)
            button.SetSilently(tab == lit);
        undyed?.Active = type == ClothSelectionType.FaceDeco;
        Page.Cell = new Vector2(DyedType is null ? 322 : 268, 224);
        ShowPage();
    }

    /// <summary>Turns to the page of the open tab that shows something, and finds its card.</summary>
    public PictureCard TurnTo(ProductObject cloth)
    {
        Turn(() => Section.TurnTo(cloth));
        return ClothSelectionButtons[Math.Max(0, Section.Shown.ToList().IndexOf(cloth))];
    }

    /// <summary>Tries something on.</summary>
    public void OnItemSelected(ProductObject product, ClothSelectionType type)
    {
        Deeds.Done.Raise(type is ClothSelectionType.HairStyle or ClothSelectionType.HairColor ? Quest.ChangeHair : Quest.ChangeClothes);
        var name = product.Name;
        var applied = type;
        if (type == ClothSelectionType.HairColor && DyedType is { } dyed)
        {
            var colour = name.Replace(OutfitSlot.Of(ClothSelectionType.HairColor).Prefix, "", StringComparison.Ordinal);
            name = OutfitSlot.Of(dyed).Prefix + colour;
            applied = dyed;
            MVAnalytics.Send("Color_Changed", new Dictionary<string, object> { ["Color_Type"] = $"{applied}", ["Color_Name"] = colour });
        }
        Shown.LoadConfigurationByName(name, applied);
        ShowWorn();
    }

    /// <summary>Keeps what both wear.</summary>
    public void SaveCharactersVisualConfiguration()
    {
        MainCharacter.SaveVisualData();
        PartnerCharacter.SaveVisualData();
        savedOutfits = Outfits;
        NWispActorActivityController.ReloadCharactersVisualData();
    }

    public void OnSaveChanges()
    {
        SaveCharactersVisualConfiguration();
        OnDiscardChanges();
    }

    /// <summary>Leaves; what is not saved by now is taken off.</summary>
    public void OnDiscardChanges()
    {
        ConfirmationPopup.Active = false;
        base.OnAcceptButton();
    }

    public override void OnAcceptButton() => OnSaveChanges();

    /// <summary>Nobody loses a new look by a slip.</summary>
    public override void OnCloseButton()
    {
        if (HoldsUnsaved)
            PopupScreen.Ask(ConfirmationPopup);
        else
            base.OnCloseButton();
    }

    /// <summary>Leaves the question first.</summary>
    public override void OnBackKey()
    {
        if (ConfirmationPopup.Active)
            ConfirmationPopup.Active = false;
        else
            OnCloseButton();
    }

    /// <summary>Another window has gone; the player may own more now, and want to see it beside what they were trying on.</summary>
    public override void ReOpen()
    {
        base.ReOpen();
        if (ClothToWear is { } cloth)
        {
            RefreshContent(CurrentClothType, cloth);
            ClothToWear = null;
            return;
        }
        Init();
        ShowPage();
    }

    /// <summary>What was only tried on is taken off again.</summary>
    public override void Close()
    {
        base.Close();
        NWispActorActivityController.ReloadCharactersVisualData();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Init();
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        MainCharacter.LoadVisualData();
        PartnerCharacter.LoadVisualData();
        savedOutfits = Outfits;
        Select(main: true);
        SwitchTabByEnum(CurrentClothType);
        if (ClothToWear is { } cloth)
            OnItemSelected(cloth, CurrentClothType);
        ClothToWear = null;
        var canType = Localization.Selected.HasTypedNames && !IsForDate;
        InputName.ReadOnly = !canType;
        InputName.Find<Icon>()!.Active = canType;
        PetListBtn.Active = canType;
        StoreButton.Active = !IsForDate;
    }

    /// <summary>Whoever closes the whole game can't be asked, and loses no new look either.</summary>
    protected override void OnQuit()
    {
        if (HoldsUnsaved)
            SaveCharactersVisualConfiguration();
    }

    /// <summary>Without it, a colour for it changes nothing yet.</summary>
    private static bool HasDeco(NWispActorActivityController actor) =>
        actor.GetEquipedConfiguration(ClothSelectionType.FaceDeco)?.ConfigurationName != OutfitSlot.Of(ClothSelectionType.FaceDeco).Bare;

    private void Init()
    {
        var all = TradingManager.GetStore(TradingManager.AllClothesStore)!.GetAllProducts();
        foreach (var section in sections.Values)
            section.Initialize(all);
        FillColours();
    }

    private void Turn(Action turn)
    {
        turn();
        ShowPage();
    }

    private void ShowPage()
    {
        var shown = Section.Shown.ToArray();
        for (var i = 0; i < ClothSelectionButtons.Count; i++)
            ClothSelectionButtons[i].Active = i < shown.Length;
        PageDots.Count = Section.MaxPage + 1;
        PageDots.Current = Section.CurrentPage;
        NextPage.Active = PreviousPage.Active = PageDots.Active = Section.MaxPage > 0;
        ShowWorn();
        OnTabOpened.Raise(CurrentClothType);
    }

    /// <summary>Marks what is worn, and lets all pictures show the same person.</summary>
    private void ShowWorn()
    {
        var person = ((Figure)Shown.Owner).Person;
        foreach (var (product, card) in Section.Shown.Zip(ClothSelectionButtons))
        {
            card.SetSilently(Shown.GetEquipedConfiguration(CurrentClothType)?.ConfigurationName == product.Name);
            card.Picture = Portraits.Of(Marivel.Look.People.Wardrobe.Find(product.Name), person);
        }
        ShowDye();
        MainCharacterIndicator.Picture = Portraits.Of(((Figure)MainCharacter.Owner).Person);
        PartnerIndicator.Picture = Portraits.Of(((Figure)PartnerCharacter.Owner).Person);
    }

    private void Select(bool main)
    {
        mainSelected = main;
        MainCharacter.Owner.Active = main;
        PartnerCharacter.Owner.Active = !main;
        MainCharacterIndicator.SetSilently(main);
        PartnerIndicator.SetSilently(!main);
        InputName.Text = GivenNames.Read(NameVariable);
        ShowNameState();
        ShowPage();
    }

    private void ShowNameState() => ChangeNameBtn.Active = InputName.Text != GivenNames.Read(NameVariable);

    /// <summary>A new name counts, however the player leaves its field.</summary>
    private void ChangeName()
    {
        // Nobody loses their name by emptying the field.
        if (GivenNames.IsName(InputName.Text))
            GivenNames.Write(NameVariable, InputName.Text);
        else
            InputName.Text = GivenNames.Read(NameVariable);
        Shown.SetCharacterName("");
        ShowNameState();
    }

    /// <summary>Goes to the store's clothes in what is worn now.</summary>
    private void OpenSpecialItems()
    {
        SaveCharactersVisualConfiguration();
        Zell.PopUp.Open("IAP_Container_Popup", prepare: static store => (store as IHasTabs)?.ShowMenu(1));
    }
}
