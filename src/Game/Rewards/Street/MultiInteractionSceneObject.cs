using Marivel.Game.Dialogue;
using Marivel.Game.Narrative;
using Marivel.Look.Scenery;

namespace Marivel.Game.Rewards;

/// <summary>Something on the lawn that consists of bits, which are clicked one by one. All of it is renewed after a while.</summary>
public abstract class MultiInteractionSceneObject : WispCharacterInteractionController
{
    private readonly List<BitInteraction> individuals = [];
    private InteractionSceneObjectData record = new(0, 0, [], default);

    internal BitsRow Row => Tap.Bits!;

    /// <summary>One entry for each bit.</summary>
    private protected InteractionIndividual[] States { get; private set; } = [];

    private TapRow Tap => ActivityController!.Data!.Tap!;

    /// <summary>Makes the bits as they were left, or anew if it is time to.</summary>
    public override void Init()
    {
        base.Init();
        Load();
        var origin = Owner.Position;
        foreach (var (index, place) in Row.Places.Index())
        {
            if (!IsSeen(States[index]) || MakeBit(Outside.OnLawn(place[0], place[1])) is not { } bit)
                continue;
            bit.Position = Outside.OnLawn(place[0], place[1]) - origin;
            bit.Order = (int)(-100 * bit.Position.Y);
            var individual = new BitInteraction(this, bit, index);
            individuals.Add(individual);
            Owner.Add(bit.With(individual));
        }
    }

    /// <summary>Somebody clicked a bit.</summary>
    /// <returns>Whether anything was found in it.</returns>
    internal bool Use(BitInteraction individual)
    {
        var pays = States[individual.Index].State == 1 && Pays;
        States[individual.Index] = new InteractionIndividual(0, pays);
        Save(record with { IndividualsLeft = record.IndividualsLeft - 1 });
        if (pays)
            RewardPlayer(individual.Owner.WorldPosition);
        return pays;
    }

    internal void Answer()
    {
        if (Row.Sound != "")
            Zell.AudioManager.PlaySoundOneShotByName(Row.Sound);
        if (Tap.HasFlowchartToOverrideActivity && !ZellSayDialog.IsBeingRead)
            CallFlowChart();
    }

    /// <summary>Where a bit that flees can go: to where none lies, and not through the house, which stands between garden and street.</summary>
    internal Vector2? FreePlace(Vector2 from)
    {
        var corner = -Owner.Position.X;
        var free = Row.Places.Select(place => Outside.OnLawn(place[0], place[1]) - Owner.Position)
            .Where(place => place.X < corner == from.X < corner && !individuals.Exists(each => each.Place == place))
            .ToArray();
        return free.Length > 0 ? free[Device.Current.Random.Next(free.Length)] : null;
    }

    internal abstract void OnPress(BitInteraction individual);

    private protected abstract bool Pays { get; }

    /// <summary>What lies there when nothing is known of it.</summary>
    private protected abstract InteractionIndividual[] Begin();

    /// <summary>What lies there after the time is over; null if nothing changes.</summary>
    private protected abstract InteractionIndividual[]? Renew();

    private protected abstract bool IsSeen(InteractionIndividual individual);

    private string[] Variable => Tap.SaveManagerVariableToUse.Split(':');

    private void Load()
    {
        var (saved, period) = (SavedRecord.Read<InteractionSceneObjectData>(Variable[0], Variable[1]), TimeSpan.FromHours(Row.ResetIndividualsAfterHours));
        if (saved is null)
        {
            record = record with { DateTicks = NTimeManager.CurrentTime.Ticks };
            Refresh(Begin());
            return;
        }
        record = saved;
        // There may be more places than there were when it was saved.
        States = [.. saved.Individuals.Take(Row.Places.Count), .. Enumerable.Repeat(new InteractionIndividual(0), Math.Max(0, Row.Places.Count - saved.Individuals.Count))];
        if (NTimeManager.IsDue(saved.LastRefreshDate + period, period) && Renew() is { } renewed)
            Refresh(renewed);
    }

    private void Refresh(InteractionIndividual[] states)
    {
        States = states;
        Save(record with { IndividualsLeft = states.Length, LastRefreshDate = NTimeManager.CurrentTime });
    }

    private void Save(InteractionSceneObjectData changed)
    {
        record = changed with { Individuals = States };
        SaveManager.SetPersistentVariable(Variable[0], Variable[1], Json.Write(record));
    }

    private string Shown => OutsideWeather.TodaysLook == SeasonLook.Winter && Row.InWinter is { } other ? other : Row.Picture;

    private Bit? MakeBit(Vector2 place) => Shown switch
    {
        "bush" => Standing(place) is { } bush ? Bit.OfPlant(bush, OutsideWeather.TodaysLook) : null,
        "mailbox" => Standing(place) is { } mailbox ? Bit.OfMailbox(mailbox) : null,
        var piece when Pictures.Has($"{piece}-0") => Bit.OfPiece(piece),
        var icon => Bit.Of(icon, Row.IsTreasure),
    };

    private Sprite? Standing(Vector2 place) => WispActivitiesLoader.Instance?.Outside?.Find(Row.Picture, place);

    private static void RewardPlayer(Vector2 origin)
    {
        var manager = MarivelGameManager.WispTappableManager;
        if (manager.GenerateReward() is { } reward)
            manager.GiveRewardAndSpawnParticleWithOrigin(origin, reward);
        Deeds.Done.Raise(Quest.CleanTrash);
    }
}
