using Marivel.Look.Kit;

namespace Marivel.Core;

/// <summary>What is seen behind a window: all that was there before it came, out of focus and in dusk. At home that is the house without its bars.</summary>
/// <param name="item">Controls the window; none if it is a question that a window asks about itself.</param>
internal sealed class Behind : Stack
{
    /// <summary>Other windows stand in their own dusk already.</summary>
    private static readonly SKColor onHouse = new(0xC2, 0xAE, 0xD8), onWindows = new(0xC8, 0xBC, 0xE0);

    private readonly NavigationItem? item;
    private readonly SoftFocus ground = new() { Active = false };

    public Behind(NavigationItem? item = null)
        : base("Behind")
    {
        this.item = item;
        Place = Place.Fill;
        Add(ground);
        Add(new ColorPlane(SKColors.Transparent, name: "Blocker"));
        this.With(new Follow<bool>(() => Opacity > 0, Show), new Settling(this));
    }

    /// <summary>Whether it stands before the house even if another window is open below.</summary>
    public bool HidesWindows { get; init; }

    private bool IsBeforeHouse =>
        item is not null && Zell.PopUp is { Away: null, Around: { House: true, Backdrop: null } } popups && (HidesWindows || !popups.IsAnySeenBelow(item));

    private void Show(bool isSeen)
    {
        var isBeforeHouse = isSeen && IsBeforeHouse;
        ground.Front = isBeforeHouse ? null : (Control)Parent!;
        ground.Dusk = isBeforeHouse ? onHouse : onWindows;
        ground.Active = isSeen;
    }

    /// <summary>While a window opens, the one before it may still be closing. It is looked at until it has gone.</summary>
    private sealed class Settling(Behind behind) : Component
    {
        private bool wasChanging;

        protected override void OnFrame()
        {
            var isChanging = behind is { item: { Animating: true, IsClosed: false }, ground: { IsActive: true, Front: not null } }
                && Scenes.FindAll<NavigationItem>().Exists(each => each != behind.item && each.Get<Animator>() is { IsUnderWay: true });
            if (isChanging || wasChanging)
                behind.ground.Look();
            wasChanging = isChanging;
        }
    }
}
