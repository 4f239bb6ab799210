using Marivel.Game.Items;

namespace Marivel.Tests.Items;

public sealed class ItemLogTests
{
    [Fact]
    public void Pages_turn_round_and_round_and_end_where_the_things_do()
    {
        using var play = new Play();
        play.Do(() =>
        {
            Slot[] slots = [new(), new(), new()];
            var page = new Page
            {
                SlotsParent = new SceneObject { Children = { new SceneObject().With(slots[0]), new SceneObject().With(slots[1]), new SceneObject().With(slots[2]) } },
            };
            var (circles, token) = (new[] { new SceneObject(), new SceneObject() }, new SceneObject());
            var window = new Window { Pages = [page], PageCircles = circles, PageIndexToken = token };
            Scenes.Add(new SceneObject { Children = { page.SlotsParent } }.With(page, window));

            window.OnLeftArrow();
            Assert.Equal((2, "6  "), (page.CurrentPage, string.Join(' ', slots.Select(static slot => slot.Shown))));
            window.OnRightArrow();
            Assert.Equal((0, "0 1 2"), (page.CurrentPage, string.Join(' ', slots.Select(static slot => slot.Shown))));

            page.OnPageChanged.Raise(1);
            Assert.Same(circles[1], token.Parent);
            page.OnPageChanged.Raise(2);
            Assert.False(token.Active);
        });
    }

    private sealed class Slot : ItemLogCore
    {
        public string Shown { get; private set; } = "";

        public override void Configure(int i, int startIndex) => Shown = $"{startIndex + i}";

        public override void DisableSlot() => Shown = "";
    }

    private sealed class Page : ItemLogPageCore<Window, Slot>
    {
        public override int PageLimit() => 2;

        public override int TotalSlots() => Slots.Count;

        public override int TotalItems() => 7;
    }

    private sealed class Window : ItemLogGridWindow<Page, Slot, Window>
    {
        public override int TotalOrderedItems() => 7;
    }
}
