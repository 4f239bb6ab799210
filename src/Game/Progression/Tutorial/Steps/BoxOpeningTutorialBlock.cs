using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;

namespace Marivel.Game.Progression;

/// <summary>The couple stands among moving boxes. The first one that is opened brings all furniture to light.</summary>
public sealed class BoxOpeningTutorialBlock() : FirstDayStep(TutorialKeys.BoxOpening, "Tutorial_BoxOpening")
{
    private const float Suspense = 0.55f, BetweenPieces = 0.28f, Landing = 0.5f;

    private readonly List<TutorialItemBox> boxes = [];

    protected override IEnumerator<Wait> Play()
    {
        Gather();
        foreach (var box in boxes.Where(static box => box.IsAlive))
            box.Owner.Destroy();
        boxes.Clear();
        boxes.AddRange(FirstDay.Boxes.Select(box => TutorialItemBox.Put(box, House.SelectedRoom, Unpack)));
        yield return UntilSeen();
        Say("Init");
    }

    /// <summary>Any box will do; the hand suggests one.</summary>
    public void UnpackItems()
    {
        var full = boxes.FindAll(static box => box.Piece is not null);
        full.ForEach(static box => box.Show());
        Hand.ShowHand([.. full.Select(static box => box.Owner).OrderBy(static box => box.Position.Y)]);
    }

    private void Unpack(TutorialItemBox opened)
    {
        Hand.Hide();
        boxes.ForEach(static box => box.Close());
        for (var box = 1; box <= 3; box++)
            MVAnalytics.SendFunnelEvent($"TG_RoomBox_{box}_Open");
        FirstDay.Prepare(TutorialKeys.ItemsPlacement);
        After(Suspense, () => ItemBFD.Reveal(
            reveal => reveal.SetupItems([.. boxes.Select(static box => box.Piece).OfType<WispItemData>()]),
            () => Start(DropPieces())));
    }

    /// <summary>One after the other, each out of its box.</summary>
    private IEnumerator<Wait> DropPieces()
    {
        yield return UntilHome();
        Gather();
        var pieces = House.SelectedRoom.Pieces.Where(piece => boxes.Exists(box => box.Piece == piece.ItemData)).ToList();
        pieces.ForEach(static piece => piece.Owner.Active = false);
        foreach (var box in boxes.OrderByDescending(static box => box.Piece is not null).ToArray())
        {
            box.Vanish();
            if (pieces.Find(piece => piece.ItemData == box.Piece) is not { } piece)
                continue;
            piece.Owner.Active = true;
            piece.Owner.Scale = new Vector2(0.3f);
            piece.Owner.ScaleTo(1, Landing).Ease(Ease.OutBack);
            Zell.AudioManager.PlaySoundOneShotByName("AddFurniture");
            yield return Wait.Seconds(BetweenPieces);
        }
        boxes.Clear();
        yield return Wait.Seconds(Landing);
        GoOn();
    }
}
