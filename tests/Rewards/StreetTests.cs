using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;
using Marivel.Look;
using Marivel.Look.Interface;
using Marivel.Look.Kit;
using Marivel.Look.People;
using Marivel.Tests.Dialogue;
using Marivel.Tests.House;

namespace Marivel.Tests.Rewards;

public sealed class StreetTests
{
    private const int Shells = 0, Bolts = 230, Bench = 99101, Kai = 1736;

    /// <summary>Whatever the draw, a day's wish can be fulfilled, and nothing lies where it can't be clicked.</summary>
    [Theory]
    [InlineData(1, 1920, 1080, "en")]
    [InlineData(4, 1920, 1080, "en")]
    [InlineData(1, 1024, 600, "ar")]
    [InlineData(4, 1024, 600, "ar")]
    public void Who_should_clean_always_finds_enough(int rooms, int width, int height, string language)
    {
        using var game = OnLawn(rooms, "2024-10-20 12:10", new Desktop { Pixels = new(width, height) });
        game.Do(() => Localization.SelectLanguage(language));
        game.Frame();
        var buttons = game.Ask(static () => Scenes.FindAll<Button>()
            .Where(static each => each.IsActive && each.Name.StartsWith("Hud_", StringComparison.Ordinal))
            .Select(static each => each.OnScreen)
            .ToList());
        Assert.Equal(6, buttons.Count);
        game.Do(static () => QuestManager.StartCustomActiveQuests([Quest.CleanTrash]));
        game.Picture($"street-{rooms}-{language}");
        for (var load = 0; load < 100; load++)
        {
            game.Do(Forget);
            game.Do(static () => WispActivitiesLoader.Instance!.LoadNonCharacterActivities([], []));
            game.Frame();
            game.Frame();
            var bits = game.Ask(static () => Scenes.FindAll<BitInteraction>().ConvertAll(static each => (
                each.Owner.Name,
                Pays: each.Owner.Parent!.Name.Contains("bush") ? 0 : 1,
                At: Camera.Main.ScreenPoint(each.Owner.WorldPosition + new Vector2(0, 0.2f)),
                each.Owner)));
            var seen = bits.Where(each => each.At.X is > 20 and < 1900 && each.At.Y > 20 && each.At.Y < 1920f * height / width - 20).ToList();
            Assert.All(bits.Where(static each => each.Pays == 1), bit => Assert.DoesNotContain(buttons, button => game.Ask(() => BoundsOf(bit.Owner)).IntersectsWith(button)));
            Assert.All(
                seen,
                bit => Assert.False(game.Ask(() => Pointer.Under(bit.At) is [Control or { Name: "lorry-back" or "lorry-cab" }, ..]), $"{bit.Name} at {bit.At} is covered"));
            Assert.True(seen.Sum(static each => each.Pays) + 2 >= 5, $"Load {load}: only {string.Join(", ", seen.Select(static each => each.Name))}");
        }
    }

    [Fact]
    public void Whom_a_new_day_asks_to_clean_finds_litter_at_once()
    {
        for (var day = 0; day < 8; day++)
        {
            using var game = new Play(() =>
            {
                Play.FinishFirstDay();
                MarivelGameManager.GameStartDate = NTimeManager.CurrentTime.AddDays(-3);
                // None of the last day's comes again, so all others do.
                Quest[] next = [Quest.CleanTrash, Quest.TalkToPet, Quest.TakePicture];
                QuestManager.StartCustomActiveQuests(QuestDatabase.AllQuests.Select(static quest => quest.QuestId).Except(next));
                for (var turn = 0; turn < day; turn++)
                    Device.Current.Random.Next();
                Play.StartAtHome();
            });
            game.WaitFor("TopBar");
            game.Pass(0.2);
            Assert.NotNull(game.Ask(static () => QuestManager.GetActiveQuest(Quest.CleanTrash)));
            Assert.Equal(2, game.Ask(static () => Scenes.FindAll<BitInteraction>()
                .Select(static each => each.Owner.Name)
                .Where(static name => name.StartsWith("litter", StringComparison.Ordinal))
                .Distinct().Count()));
        }
    }

    [Fact]
    public void Nobody_stands_before_what_is_to_be_found_or_on_it()
    {
        using var game = OnLawn(4, "2024-12-20 12:10");
        var all = game.Ask(static () => NActivityDatabase.OfHouse.OfType<StreetCharacterActivity>().ToList());
        var people = all.FindAll(static each => each.Tap is null or { Bits: null });
        var finds = all.FindAll(static each => each.Tap is { IsLitter: true } or { Bits.IsTreasure: true });
        game.Do(() => MarivelGameManager.House!.OverrideActivities(people, 0));
        game.Pass(1);
        foreach (var person in people)
        {
            var elsewhere = game.Ask(() => person.ExclusionDependencies.ExcludedActivities);
            foreach (var place in finds.Where(find => !elsewhere.Contains(find)).SelectMany(static find => find.Tap!.Bits!.Places))
            {
                var around = game.Ask(() => new[] { 0, 0.15f, 0.3f }
                    .SelectMany(up => Pointer.Under(Camera.Main.ScreenPoint(Outside.OnLawn(place[0], place[1]) + new Vector2(0, up))))
                    .ToList());
                Assert.DoesNotContain(around, hit => Above(hit).Any(each => each.Name == person.DataName));
            }
        }
        var bowls = game.Ask(static () => AreaOf((Sprite)Scenes.FindByName("Bowls")!));
        foreach (var place in finds.SelectMany(static find => find.Tap!.Bits!.Places))
        {
            var middle = game.Ask(() => Camera.Main.ScreenPoint(Outside.OnLawn(place[0], place[1]) + new Vector2(0, 0.15f)));
            Assert.False(bowls.Contains(middle.X, middle.Y), $"{middle} lies behind the stray's bowls");
        }

        static IEnumerable<SceneObject> Above(SceneObject? each)
        {
            for (; each is not null; each = each.Parent)
                yield return each;
        }
    }

    [Fact]
    public void The_neighbour_who_stops_to_read_stands_on_no_treasure()
    {
        using var game = OnLawn(4, "2024-03-05 09:10");
        game.FrameSeconds = 0.1;
        game.Pass(80);
        game.Picture("street-neighbour");
        var places = game.Ask(static () => NActivityDatabase.OfHouse
            .Where(static each => each.Tap is { Bits.IsTreasure: true })
            .SelectMany(static each => each.Tap!.Bits!.Places)
            .ToList());
        var reading = game.Ask(static () => Scenes.FindByName("Neighbour")!.FindAll<Figure>().Single(static each => each.IsActive));
        Assert.Equal(Poses.Read, reading.Pose);
        Assert.All(places, place => Assert.DoesNotContain(
            game.Ask(() => Pointer.Under(Camera.Main.ScreenPoint(Outside.OnLawn(place[0], place[1]) + new Vector2(0, 0.3f)))),
            hit => hit.IsBelow(reading)));
    }

    [Fact]
    public void The_neighbour_who_reads_waves_at_whoever_clicks_them()
    {
        using var game = OnLawn(4, "2024-03-05 09:10");
        game.FrameSeconds = 0.1;
        game.Pass(80);
        var neighbour = game.Ask(static () => Scenes.FindByName("Neighbour")!.FindAll<Figure>().Single(static each => each.IsActive));
        var chest = game.Ask(() => Camera.Main.ScreenPoint(neighbour.WorldPosition + new Vector2(0, neighbour.Height / 2)));
        game.Click(chest.X, chest.Y);
        Assert.Equal(Poses.Wave, neighbour.Pose);
        game.Picture("street-neighbour-waves");
        game.Pass(3);
        Assert.Equal(Poses.Read, neighbour.Pose);
    }

    /// <summary>However the player looks around.</summary>
    [Fact]
    public void Whoever_passes_by_comes_and_goes_where_nobody_sees_it()
    {
        using var game = OnLawn(4, "2024-03-05 18:10");
        game.FrameSeconds = 0.1;
        var view = game.Ask(static () => MarivelGameManager.Camera!.Bounds!.Value);
        var (seen, changes) = (new Dictionary<string, SKRect>(), new HashSet<string>());
        while (game.Clock.Now < new DateTime(2024, 3, 5, 18, 13, 0))
        {
            game.Frame();
            foreach (var (name, now) in game.Ask(static () => Scenes.FindAll<RunnerController>().ConvertAll(static each => (each.Owner.Name, Place(each)))))
            {
                var before = seen.GetValueOrDefault(name);
                seen[name] = now;
                if (before.IsEmpty == now.IsEmpty)
                    continue;
                Assert.False((now.IsEmpty ? before : now).IntersectsWith(view), $"{name} is seen to {(now.IsEmpty ? "go" : "come")} at {game.Clock.Now:mm:ss}: {before}, {now}");
                changes.Add($"{name} {now.IsEmpty}");
            }
        }
        Assert.Equal(6, changes.Count);

        static SKRect Place(RunnerController runner)
        {
            var whole = SKRect.Empty;
            foreach (var part in runner.Owner.FindAll<Sprite>())
            {
                var (a, b) = (Vector2.Transform(new(part.Bounds.Left, part.Bounds.Top), part.World), Vector2.Transform(new(part.Bounds.Right, part.Bounds.Bottom), part.World));
                var area = new SKRect(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Max(a.X, b.X), Math.Max(a.Y, b.Y));
                whole = whole.IsEmpty ? area : SKRect.Union(whole, area);
            }
            return whole;
        }
    }

    [Fact]
    public void The_cat_that_passes_by_is_none_of_those_who_live_in_the_house()
    {
        using var game = OnLawn(4, "2024-03-05 18:10");
        game.FrameSeconds = 0.1;
        game.Do(static () => PetStoreHelper.AddPet("Cat000", "Mimi", PetType.Cat));
        game.Pass(30);
        AssertIsStrange();
        game.Do(static () => PetStoreHelper.AddPet("Cat001", "Momo", PetType.Cat));
        game.Pass(30);
        AssertIsStrange();

        void AssertIsStrange() => game.Do(static () =>
        {
            var cat = Scenes.FindByName("Cat at dusk")!.FindAll<PetFigure>(inactiveToo: true)[0];
            Assert.DoesNotContain(PetStoreHelper.GetPets(), pet => pet.Figure()!.Coat == cat.Coat);
        });
    }

    [Fact]
    public void Whoever_must_be_seen_in_the_street_is_there_at_any_hour()
    {
        using var game = OnLawn(4, "2024-03-05 23:10");
        Assert.Null(game.Ask(static () => JunkCarInteractionController.Instance));
        game.Do(static () => MarivelGameManager.House!.OverrideActivities([NActivityDatabase.GetActivityById(Kai)!], 0));
        game.Frame();
        Assert.NotNull(game.Ask(static () => JunkCarInteractionController.Instance));
        game.Do(static () =>
        {
            WispActivitiesLoader.ResetLeftTimeForGeneration();
            SavedActivities.Generate();
            MarivelGameManager.House!.LoadHouseActivities(-1);
        });
        game.Frame();
        Assert.Null(game.Ask(static () => JunkCarInteractionController.Instance));
    }

    [Fact]
    public void What_is_picked_up_pays_at_once_and_comes_back_after_hours()
    {
        using var game = OnLawn(4, "2024-03-05 09:00");
        game.Do(static () =>
        {
            NActivityExclusionsManager.AddForcedActivity(NActivityDatabase.GetActivityById(1704)!);
            MarivelGameManager.House!.LoadStreetTrash();
        });
        game.Pass(1);
        var before = game.Ask(Wealth);
        var cans = game.Ask(() => Cans().Count);
        Assert.InRange(cans, 1, 3);
        var can = game.Ask(static () => Cans().Select(static each => Camera.Main.ScreenPoint(each.Owner.WorldPosition + new Vector2(0, 0.25f))).First(static at => at.Y < 1050));
        game.Click(can.X, can.Y);
        Assert.True(game.Ask(Wealth) > before);
        game.Pass(1);
        game.Picture("street-found");
        Reload(game);
        Assert.Equal(cans - 1, game.Ask(() => Cans().Count));
        // No memory comes in between.
        game.Do(static () => SaveManager.SetPersistentVariable("User", "NextMomentReloadTime", NTimeManager.CurrentTime.AddDays(1)));
        game.Clock.Pass(4 * 3600);
        game.Pass(6);
        Reload(game);
        Assert.InRange(game.Ask(() => Cans().Count), Math.Max(1, cans - 1), 3);

        // A record that can't be read begins anew.
        game.Do(static () => SaveManager.SetPersistentVariable("System", "1704_Tappable_can", "{nonsense"));
        Reload(game);
        Assert.InRange(game.Ask(() => Cans().Count), 1, 3);
        Assert.Contains("1704_Tappable_can", Assert.Single(game.Errors));

        static List<BitInteraction> Cans() => Scenes.FindAll<BitInteraction>().FindAll(static each => each.Owner.Name == "litter can");
        static void Reload(Play game)
        {
            game.Do(static () => WispActivitiesLoader.Instance!.LoadNonCharacterActivities([], [1704]));
            game.Pass(0.2);
        }
    }

    [Fact]
    public void Whoever_clicks_into_the_middle_of_a_swarm_hits_it()
    {
        using var game = OnLawn(1, "2024-05-07 09:00");
        var swarm = game.Ask(static () => Bit.Of("litter flies", glints: false));
        swarm.Position = Outside.OnLawn(3.2f, -3);
        game.Do(() => WispActivitiesLoader.ActivitiesRoot!.Add(swarm));
        game.Pass(0.2);
        // Only what was painted has gaps.
        game.See().Dispose();
        Assert.Same(swarm, game.Ask(() => Pointer.Under(Camera.Main.ScreenPoint(swarm.WorldPosition + new Vector2(0, 0.2f))).FirstOrDefault()?.Parent?.Parent));
    }

    [Theory]
    [InlineData("en")]
    [InlineData("ar")]
    public void What_is_found_pops_up_where_it_lay(string language)
    {
        using var game = OnLawn(1, "2024-03-05 09:00");
        game.Do(() => Localization.SelectLanguage(language));
        var place = Outside.OnLawn(2, -3);
        game.Do(() => MarivelGameManager.WispTappableManager.GiveRewardAndSpawnParticleWithOrigin(place, new(eInventoryType.Items, Shells, 1, 1)));
        game.Pass(1);
        game.Picture($"street-shell-{language}");
        Assert.Equal(place.X, game.Ask(static () => Scenes.Find<FoundThing>()!.Owner.Find<Icon>()!.WorldPosition.X), 0.02f);
    }

    [Fact]
    public void There_is_no_litter_on_the_first_day_and_never_more_than_two_kinds()
    {
        using var game = OnLawn(4, "2024-03-05 09:00");
        game.Do(static () => QuestManager.StartCustomActiveQuests([Quest.CleanTrash]));
        game.Do(static () => MarivelGameManager.GameStartDate = NTimeManager.CurrentTime);
        game.Do(static () => WispActivitiesLoader.Instance!.LoadNonCharacterActivities([], []));
        Assert.Empty(game.Ask(static () => Scenes.FindAll<BitInteraction>().Where(static each => each.Owner.Name.StartsWith("litter", StringComparison.Ordinal))));
        game.Do(static () => MarivelGameManager.GameStartDate = NTimeManager.CurrentTime.AddDays(-1));
        for (var load = 0; load < 20; load++)
        {
            game.Do(static () => WispActivitiesLoader.Instance!.LoadNonCharacterActivities([], []));
            game.Pass(0.1);
            var litter = game.Ask(static () => Scenes.FindAll<BitInteraction>()
                .Where(static each => each.Owner.Name.StartsWith("litter", StringComparison.Ordinal))
                .ToLookup(static each => each.Owner.Name));
            Assert.Equal(2, litter.Count);
            Assert.All(litter, static kind => Assert.InRange(kind.Count(), 1, 2));
        }
    }

    [Fact]
    public void Whoever_flees_from_a_click_runs_round_no_corner_and_through_no_room()
    {
        using var game = OnLawn(4, "2024-03-05 09:00");
        game.Do(static () => NActivityExclusionsManager.AddForcedActivity(NActivityDatabase.GetActivityById(1705)!));
        for (var load = 0; load < 8; load++)
        {
            game.Do(Forget);
            game.Do(static () => WispActivitiesLoader.Instance!.LoadNonCharacterActivities([], [1705]));
            game.Pass(0.1);
            foreach (var bug in game.Ask(static () => Scenes.FindByName("1705_Tappable_cockroach")!.FindAll<BitInteraction>()))
            {
                var before = bug.Owner.WorldPosition.X;
                game.Do(() => ((IClickHandler)bug).OnClick(new PointerEvent()));
                Assert.Equal(before < 0, bug.Place.X + bug.Owner.Parent!.WorldPosition.X < 0);
            }
        }
    }

    [Fact]
    public void Two_bushes_pay_a_day_however_often_all_are_shaken()
    {
        using var game = OnLawn(4, "2024-03-05 09:00");
        var before = game.Ask(Wealth);
        var paid = 0;
        for (var round = 0; round < 2; round++)
        {
            game.Do(static () => WispActivitiesLoader.Instance!.LoadNonCharacterActivities([], []));
            game.Pass(0.2);
            var bushes = game.Ask(static () => Scenes.FindAll<BitInteraction>().FindAll(static each => each.Owner.Name.EndsWith("bush", StringComparison.Ordinal)));
            Assert.Equal(6, bushes.Count);
            foreach (var bush in bushes)
            {
                game.Do(() => ((IClickHandler)bush).OnClick(new PointerEvent()));
                paid += game.Ask(Wealth) > before ? 1 : 0;
                before = game.Ask(Wealth);
            }
        }
        Assert.Equal(2, paid);
    }

    [Fact]
    public void The_street_lives()
    {
        using var game = OnLawn(4, "2024-03-05 18:10");
        game.Pass(52);
        game.Picture("street-life1");
        game.Do(static () => Scenes.Find<RandomStreetPetInteractionController>()!.OnUserResponse(true));
        game.Pass(1);
        game.Picture("street-life2");
        game.Pass(5);
        game.Picture("street-life3");
        game.Pass(5);
        Assert.Null(game.Ask(static () => Scenes.Find<RandomStreetPetInteractionController>()));
        game.Picture("street-life4");
    }

    [Fact]
    public void The_stray_trots_home_and_does_not_shoot_there()
    {
        using var game = OnLawn(1, "2024-03-05 12:10");
        game.Do(static () => Scenes.Find<RandomStreetPetInteractionController>()!.OnUserResponse(true));
        game.Pass(2);
        var way = new List<Vector2>();
        for (var second = 0; second < 4; second++, game.Pass(1))
            way.Add(game.Ask(static () => Scenes.Find<RandomStreetPetInteractionController>()!.Owner.Position));
        Assert.All(way.Zip(way.Skip(1)), static step => Assert.Equal(0.8, Vector2.Distance(step.First, step.Second), 0.1));
        // Nor over the water.
        var pond = Marivel.Look.Scenery.House.Before(Marivel.Look.Scenery.SeasonLook.Spring).Single(static each => each.Model.Name == "garden-pond");
        for (var part = 0f; part <= 1; part += 0.01f)
        {
            var place = Vector2.Lerp(way[0], way[^1], part) - Outside.OnLawn(0, 0);
            var (x, y) = (place.X + 2 * place.Y - pond.X, 2 * place.Y - place.X - pond.Y);
            Assert.False(x is > 0 and < 2 && y is > 0 and < 3, $"{x}, {y}");
        }
    }

    [Fact]
    public void The_stray_comes_back_with_the_new_day_and_then_moves_in()
    {
        using var game = OnLawn(1, "2024-03-05 23:58");
        Feed();
        game.Pass(8);
        Assert.Null(game.Ask(static () => Scenes.Find<RandomStreetPetInteractionController>()));
        game.Clock.Pass(120);
        for (var tries = 0; tries < 20 && game.Ask(static () => Scenes.Find<RandomStreetPetInteractionController>() is null); tries++)
        {
            game.Pass(2);
            game.Strike(Key.Escape);
        }
        Feed();
        game.WaitUntilQuiet();
        game.Picture("street-pets");
        game.Do(static () => Scenes.Find<StreetPetSelectionPopup>()!.SelectionButtons[0].Clicked.Raise());
        game.WaitFor("PetSelectNamePopup");
        game.Click("Name");
        game.Type("Biscuit");
        game.Click("Accept");
        game.Pass(5);
        Assert.Equal("Biscuit", game.Ask(static () => PetStoreHelper.GetPets().Last().PetName));
        Assert.Equal((3, 0, new DateTime(2024, 3, 11)), game.Ask(static () => SavedRecord.Read<RandomPetStatusData>("System", "1735_NewPetStatus") is { } next
            ? (next.GoalInteractions, next.CurrentInteractions, next.RefreshTime)
            : default));

        void Feed() => game.Do(static () => Scenes.Find<RandomStreetPetInteractionController>()!.OnUserResponse(true));
    }

    [Fact]
    public void Whoever_has_all_cats_but_one_meets_that_one_in_the_stray()
    {
        using var game = OnLawn(4, "2024-03-05 18:10");
        var missing = game.Ask(static () =>
        {
            var cats = ActorConfigurationHelper.Strays(PetType.Cat).Select(static cat => cat.ConfigurationName).ToArray();
            foreach (var cat in cats[1..])
                PetStoreHelper.AddPet(cat, cat, PetType.Cat);
            for (var meal = 0; meal < 2; meal++)
                Scenes.Find<RandomStreetPetInteractionController>()!.OnUserResponse(true);
            return cats[0];
        });
        game.Picture("street-last-cat");
        game.Click("Stray0");
        game.Click("Name");
        game.Type("Biscuit");
        game.Click("Accept");
        game.WaitUntilQuiet();
        Assert.Equal(("Biscuit", missing), game.Ask(static () => PetStoreHelper.GetPets()[^1] is var last ? (last.PetName, last.PetConfigName) : default));
    }

    [Fact]
    public void A_treasure_of_a_story_is_only_found_while_somebody_looks_for_it()
    {
        using var game = OnLawn(1, "2024-03-05 09:00");
        Assert.DoesNotContain(Bolts, Draws(game));
        game.Do(static () => StoryCollectibles.UnlockCollectible(Bolts));
        Assert.Contains(Bolts, Draws(game));
        game.Do(static () => StoryCollectibles.FinishCollectibleArc(Bolts));
        Assert.DoesNotContain(Bolts, Draws(game));
    }

    [Fact]
    public void Imani_gets_her_bolts_back_and_gives_her_lamp()
    {
        const int imani = 1506, lamp = 99109;
        using var game = Talk.InHouse();
        game.Do(static () => SaveManager.SetPersistentVariable("Friendship", "Imani", 1));
        Meet();
        game.Picture("street-lost");
        Choose(game, "Imani.7");
        Read(game);
        Assert.Contains(Bolts, Draws(game));
        game.Do(static () => MarivelGameManager.WispTappableManager.GiveRewardAndSpawnParticleWithOrigin(default, new TappableReward(eInventoryType.Items, Bolts, 5, 0)));
        game.Pass(2);
        Meet();
        game.Picture("street-found-all");
        Read(game);
        game.WaitFor(static () => Zell.PopUp.IsPopupEnabled(ItemBFD.Name), 10);
        game.Pass(2);
        game.Picture("street-present");
        Assert.Equal((0, 1), game.Ask(static () => (
            InventoriesRecord.GetItemFromInventoryTypeAndId(eInventoryType.Items, Bolts)!.GetUnitsFromSaveManager(),
            WispItemsDatabase.GetItemByID(lamp)!.GetInventoryItem().GetUnitsFromSaveManager())));
        Assert.DoesNotContain(Bolts, Draws(game));

        void Meet()
        {
            game.Place(imani);
            game.Pass(1);
            game.Tap("1506_Imani_Visit");
            game.Pass(3);
        }
    }

    [Theory]
    [InlineData(15, 0, 1)]
    [InlineData(14, 14, 0)]
    public void Kai_swaps_a_bench_for_fifteen_shells(int shells, int left, int benches)
    {
        using var game = Talk.InHouse();
        game.Do(() => InventoriesRecord.GetItemFromInventoryTypeAndId(eInventoryType.Items, Shells)!.AddPersistent(shells));
        game.Place(Kai);
        game.Pass(1);
        game.Tap("1736_Event_junkCar");
        Choose(game, "1736_Event_JunkCar_Flowchart.11");
        ReadUntil(game, "1736_Event_JunkCar_Flowchart.21");
        game.Pass(1);
        game.Picture("street-swap");
        var wares = game.Ask(static () => Scenes.FindAll<PriceButton>()
            .Where(static each => each.IsActive)
            .ToDictionary(static each => each.Price.Amount, static each => each.Skin));
        Assert.Equal(shells < 15, wares[15] == Plates.Cushion(Style.Resting));
        Assert.NotEqual(Plates.Cushion(Style.Resting), wares[10]);
        Assert.Contains(game.Ask(static () => Scenes.FindAll<Price>()), price => price.IsActive && price.Amount == shells);
        Choose(game, "1736_Event_JunkCar_Flowchart.21");
        game.Pass(1);
        Assert.Equal((left, benches), game.Ask(static () => (
            InventoriesRecord.GetItemFromInventoryTypeAndId(eInventoryType.Items, Shells)!.GetUnitsFromSaveManager(),
            WispItemsDatabase.GetItemByID(Bench)!.GetInventoryItem().GetUnitsFromSaveManager())));
        // It counts as it is swapped, whether the talk is heard out or not.
        var experience = game.Ask(static () => LevelProgression.PlayerExperience);
        Assert.Equal(benches > 0, game.Ask(static () => WispItemsDatabase.GetItemByID(Bench)!.IsNew));
        Read(game);
        if (benches > 0)
            game.WaitFor(static () => Zell.PopUp.IsPopupEnabled(ItemBFD.Name), 10);
        Assert.Equal(experience, game.Ask(static () => LevelProgression.PlayerExperience));
    }

    /// <summary>Completes the line and goes on.</summary>
    private static void Read(Play game)
    {
        game.Click(960, 500);
        game.Pass(1);
        game.Click(960, 500);
    }

    private static void Choose(Play game, string key)
    {
        ReadUntil(game, key);
        game.Click(key);
    }

    /// <summary>Reads on until there is this choice.</summary>
    private static void ReadUntil(Play game, string key)
    {
        for (var tries = 0; tries < 10 && !game.Ask(() => Scenes.FindAll<Label>().Exists(label => label.IsActive && label.Key == key)); tries++)
        {
            game.Click(960, 500);
            game.Pass(1);
        }
    }

    private static List<int> Draws(Play game) =>
        game.Ask(static () => Enumerable.Range(0, 300).Select(static _ => MarivelGameManager.WispTappableManager.GenerateReward()!).Select(static each => each.ItemId).ToList());

    private static SKRect BoundsOf(SceneObject bit) => AreaOf(bit.FindAll<Sprite>().First(static each => each.Touchable));

    private static SKRect AreaOf(Sprite sprite)
    {
        var (toScreen, own) = (sprite.World * Camera.Main.ToScreen, sprite.Bounds);
        var (a, b) = (Vector2.Transform(new(own.Left, own.Top), toScreen), Vector2.Transform(new(own.Right, own.Bottom), toScreen));
        return new SKRect(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Max(a.X, b.X), Math.Max(a.Y, b.Y));
    }

    private static Play OnLawn(int rooms, string at, Desktop? desktop = null)
    {
        var game = Home.Of(rooms, at, desktop);
        game.WaitFor("TopBar");
        game.Do(static () =>
        {
            TutorialManager.ForceFinish(TutorialKeys.TutorialEnded);
            // On the first day there is no litter.
            MarivelGameManager.GameStartDate = NTimeManager.CurrentTime.AddDays(-1);
            WispActivitiesLoader.Instance!.LoadNonCharacterActivities([], []);
        });
        game.Pass(1);
        return game;
    }

    private static void Forget()
    {
        foreach (var variable in SaveManager.SaveScritableFile.Collections.GetCollection("System")!.GetListVariables()
            .Where(static each => each.NameVariable.Contains("_Tappable_", StringComparison.Ordinal)))
            SaveManager.SetPersistentVariable(variable.IdVariable, "");
    }

    private static int Wealth() =>
        UICurrencyController.RaraCoins + InventoriesRecord.GetInventoryDictionary(eInventoryType.Items)!.InventoryObjects.Sum(static each => each.GetUnitsFromSaveManager());
}
