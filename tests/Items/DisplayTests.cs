using Marivel.Game.Items;
using Marivel.Tests.House;

namespace Marivel.Tests.Items;

public sealed class DisplayTests
{
    [Fact]
    public void All_products_can_be_shown()
    {
        using var play = new Play();
        play.Do(() => Assert.All(TradingManager.TradingObject.Products.Values, product => new SimpleItemDisplay().SetupAsCharacterItem(product)));
    }

    [Fact]
    public void A_new_piece_flies_to_where_it_is_kept_and_is_gone()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        var (from, to) = game.Ask(() => (Find("Hud_Quests").WorldPosition, Find("Hud_Decorate").WorldPosition));
        game.Do(() => FloatingItemToUI.Animate(from, () => to, 1, 0, WispItemsDatabase.GetItemByName("honey-sofa")!.Icon));
        game.Pass(0.3);
        Assert.True(Vector2.Distance(from, Where()) < 0.01f);
        game.Pass(0.25);
        game.Picture("flying-piece");
        game.Pass(0.35);
        Assert.True(Vector2.Distance(to, Where()) < 0.01f);
        game.Pass(0.5);
        Assert.DoesNotContain(game.Ask(() => Scenes.FindAll<Control>()), item => item.Name == "FloatingItem");

        Vector2 Where() => game.Ask(() => Find("FloatingItem").WorldPosition);

        static Control Find(string name) => Scenes.FindAll<Control>().Single(control => control.Name == name);
    }
}
