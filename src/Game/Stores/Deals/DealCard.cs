using Marivel.Game.Items;
using Marivel.Game.Rewards;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>A pack with all that is in it, and until when it is there.</summary>
internal sealed class DealCard : Panel
{
    public DealCard(StarterPackData pack, Action taken, Action timeUp)
        : base(pack.PackName)
    {
        Skin = Plates.Card;
        Padding = (16, 16, 16, 28);
        var picture = new Stack { Grow = 1, Children = { new Well(pack.Colour, Things(pack)) { Place = Place.Fill, Padding = 0 } } };
        if (pack.GetTimeRemaining() is var end && end > NTimeManager.CurrentTime)
        {
            var clock = new Tag("clock") { Place = Place.On(0.5f, 1, 0, -4) };
            var countdown = new Countdown(left => clock.Label.Text = MarivelGameManager.GetRemainingTimeForSpan(left), timeUp);
            countdown.Restart(end);
            clock.Add(countdown);
            picture.Add(clock);
        }
        Add(new Column
        {
            Spacing = 16,
            Children =
            {
                new CardHead(pack.PackTitleKey, pack.Colour.Rich(0.35f)),
                picture,
                new Label(style: Letters.Body(30)) { Key = pack.DescriptionKey, TextAlign = Align.Middle, Margin = (8, 18, 8, 0) },
                Money(pack),
                new PackButton(pack.Product, taken),
            },
        });
    }

    /// <summary>With a plus, since a sum above a button reads as its price.</summary>
    private static Row Money(StarterPackData pack)
    {
        var row = new Row { Spacing = 48, Content = Align.Middle };
        foreach (var prize in pack.Prizes.OfType<MoneyPrize>())
        {
            var money = new Price(prize.Icon, prize.Amount, 44);
            money.Insert(0, new Label("+", Letters.Heading(44)));
            row.Add(money);
        }
        return row;
    }

    /// <summary>All that is in a pack, in one picture.</summary>
    public static Stack Things(StarterPackData pack)
    {
        var things = new Stack { Place = Place.Fill };
        foreach (var reward in pack.PackRewards)
        {
            foreach (var seen in reward.Seen)
            {
                var thing = reward.Piece is { } piece
                    ? new Thing(piece.Icon) { Border = piece.IconBorder }
                    : new Thing(SimpleItemDisplay.PictureOf(reward.Garment!)) { Border = Portraits.Border };
                thing.Place = Place.Between(seen[0], seen[1], seen[2], seen[3]);
                things.Add(thing);
            }
        }
        return things;
    }
}
