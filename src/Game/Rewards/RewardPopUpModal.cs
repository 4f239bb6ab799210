using Marivel.Game.Items;
using Marivel.Look.Kit;
using static Marivel.Core.ParticleController;

namespace Marivel.Game.Rewards;

/// <summary>Tells how much Zirivova was earned elsewhere, and pays it however the window goes.</summary>
public sealed class RewardPopUpModal : ModalWithClosePopup
{
    public const string Name = "Reward_Popup";

    private const int MostIcons = 10;
    private const float IconInterval = 0.05f;

    private Action<VariableBase?, int>? payCallback;
    private int amountToPay;

    internal RewardPopUpModal()
    {
        AcceptButton = new PushButton("Reveal_Take") { Name = "Accept", TakesEnter = true };
        var price = new Price("gem", 0, 64);
        RewardText = price.Label;
        var title = new Label(style: Letters.Heading(52)) { Key = "Reveal_Title", TextAlign = Align.Middle };
        var window = new Panel
        {
            Skin = Plates.Sheet,
            Width = 680,
            Padding = (56, 48, 56, 56),
            Children = { new Column { Spacing = 32, Children = { title, price, AcceptButton } } },
        };
        PopupScreen.Of(window, this);
    }

    public Label RewardText { get; }

    private static VariableBase CurrencyZirivova => UICurrencyController.TicketsCurrency;

    /// <param name="payCallback">Called once, with the variable that holds the player's Zirivova.</param>
    /// <param name="value">How much is paid.</param>
    public void SetReward(Action<VariableBase?, int> payCallback, int value)
    {
        this.payCallback = payCallback;
        amountToPay = value;
        RewardText.Text = Wording.Amount(value);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        var (pay, amount) = (payCallback, amountToPay);
        payCallback = null;
        amountToPay = 0;
        if (pay is null)
            return;
        pay(CurrencyZirivova, amount);
        // Closing the game takes the service root away first.
        if (Zell.Instance is not null)
        {
            Zell.ParticleController.SpawnBunch(
                Math.Clamp(amount, 1, MostIcons), Owner.WorldPosition, Zell.ParticleController.ParticleSprites[1], EParticleTarget.Gems, IconInterval);
        }
    }
}

internal sealed class RewardWindow() : NamedPopup(RewardPopUpModal.Name, static () => new RewardPopUpModal().Owner);
