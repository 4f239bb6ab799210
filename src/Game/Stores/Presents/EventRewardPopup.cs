using Marivel.Game.Items;

namespace Marivel.Game.Stores;

/// <summary>A parcel that somebody left for a feast. All that is in it is the player's as soon as it lies there.</summary>
public sealed class EventRewardPopup : GiftsPopup
{
    public const string Name = "EventRewardPopup";

    private readonly EventReward currentReward;
    private List<ProductObject> given = [];

    private EventRewardPopup(EventReward present)
        : base(present.TodaysTitleKey, present.BodyKey, present.HeaderColor, present.BlockColor) => currentReward = present;

    internal override IReadOnlyList<ProductObject> Shown => currentReward.Products;

    internal override IReadOnlyList<ProductObject> Given => given;

    /// <summary>Before it is seen.</summary>
    internal void HandOver() => given = currentReward.Give();

    internal static Control Make() => Make(new EventRewardPopup(One.Of<EventRewardManager>()?.EventRewardToShow ?? EventReward.All[0]));
}

internal sealed class EventRewardWindow() : NamedPopup(EventRewardPopup.Name, EventRewardPopup.Make);
