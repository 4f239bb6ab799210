using Marivel.Game.Dates;
using Marivel.Game.House;
using Marivel.Game.Memories;
using Marivel.Tests.House;

namespace Marivel.Tests.Dates;

public class EffectTests
{
    [Fact]
    public void Ten_ducks_form_a_line_even_if_some_are_still_on_their_way()
    {
        using var game = Evening.At("DuckPond");
        game.Do(static () => Evening.Dates.Stage.Display.Change("DucksArrive"));
        game.Pass(0.3);
        game.Do(static () => Evening.Dates.Stage.Display.Change("DucksLineUp"));
        game.Pass(3);
        var ducks = game.Ask(static () => Evening.Dates.Stage.Display.Pieces.Where(static piece => piece.ItemData.DataName.StartsWith("date-duck"))
            .Select(static piece => piece.Owner.Position)
            .ToList());
        Assert.Equal(10, ducks.DistinctBy(static place => MathF.Round(place.X, 2)).Count());
        Assert.Single(ducks.DistinctBy(static place => MathF.Round(place.Y, 2)));
    }

    [Fact]
    public void The_large_duck_takes_its_time_to_leave_and_the_little_ones_follow_in_a_row()
    {
        using var game = Evening.At("DuckPond");
        game.Do(static () => Evening.Dates.Stage.Display.Change("FamilyArrives"));
        game.Pass(3);
        var from = Large();
        game.Do(static () => Evening.Dates.Stage.Display.Change("DuckLeaves"));
        game.Pass(1.5);
        var halfway = Large();
        game.Pass(2);
        Assert.Equal((from + Large()) / 2, halfway, 0.3);
        game.Do(static () => Evening.Dates.Stage.Display.Change("FamilySwims"));
        game.Pass(0.8);
        var row = game.Ask(static () => Evening.Dates.Stage.Display.Extras.Children.OfType<Group>().Select(static little => little.Position.X).Order().ToList());
        Assert.Equal(5, row.Count);
        Assert.All(row.Zip(row.Skip(1)), static pair => Assert.InRange(pair.Second - pair.First, 0.3f, 1));

        float Large() => game.Ask(static () => Evening.Dates.Stage.Display.Pieces.First(static piece => piece.ItemData.DataName == "date-duck-green").Owner.Position.X);
    }

    [Fact]
    public void The_snail_on_the_wall_begins_its_race_where_it_has_come_to()
    {
        using var game = Evening.At("LittleCinema");
        game.Do(static () => Evening.Dates.Stage.Display.Change("ShadowSnail"));
        game.Pass(4);
        var before = Snail();
        game.Do(static () => Evening.Dates.Stage.Display.Change("SlowestRace"));
        game.Frame();
        Assert.InRange(Vector2.Distance(before, Snail()), 0, 0.05f);

        Vector2 Snail() => game.Ask(static () => Scenes.FindByName("shadow-snail")!.WorldPosition);
    }

    [Theory]
    [InlineData("KiteHill", "KiteClimbs", "KiteReturns", "flying-kite")]
    [InlineData("PumpkinBarn", "", "Ghosts", "pumpkin-ghost")]
    public void Whatever_glides_is_seen_on_its_way(string place, string before, string change, string what)
    {
        using var game = Evening.At(place);
        game.Do(() => Evening.Dates.Stage.Display.Change(before));
        game.Pass(4);
        game.Do(() => Evening.Dates.Stage.Display.Change(change));
        var from = Seen();
        game.Pass(0.5);
        var halfway = Seen();
        game.Pass(3);
        Assert.InRange(Vector2.Distance(halfway, Seen()) / Vector2.Distance(from, Seen()), 0.3f, 0.9f);

        Vector2 Seen() => game.Ask(() => Scenes.FindByName(what)!.WorldPosition);
    }

    [Theory]
    [InlineData("DuckPond", 2, "garden-tree-3")]
    [InlineData("KiteHill", 1, "flying-kite")]
    [InlineData("KiteHill", 2, "LittleKite")]
    public void What_has_changed_since_the_last_evening_is_there_when_the_couple_comes(string place, int evenings, string what)
    {
        using var game = Home.Of(1, "2024-03-05 19:00");
        game.Pass(2);
        game.Do(() => SaveManager.SetPersistentVariable("Story", place, evenings));
        game.Do(() => Evening.Dates.Visit(EventRoomDataDatabase.FindRoomByName(place)!));
        game.Frame();
        Assert.NotNull(game.Ask(() => Evening.Dates.Stage.Display.Extras.Find(what)));
    }

    [Theory]
    [InlineData("hat_316")]
    [InlineData("hat_111")]
    public void A_paper_hat_goes_over_a_headscarf_and_over_hearing_aids(string own)
    {
        using var game = Evening.At("CornerCafe");
        game.Do(() => Evening.Dates.Stage.Display.Find("Main")!.Wear(own));
        game.Do(static () => Evening.Dates.Stage.Display.Change("ServeHats"));
        game.Pass(3);
        Assert.True(game.Ask(() => Evening.Dates.Stage.Display.Find("Main")!.Person.Hat is { Over: not null } worn && worn.Name == own));
    }

    [Fact]
    public void While_the_projector_is_on_holiday_neither_the_meadow_nor_its_photo_shows_a_film()
    {
        using var game = Home.Of(1, "2024-03-05 21:00");
        game.Pass(2);
        game.Do(static () => SaveManager.SetPersistentVariable("Story", "StarCinema", 2));
        game.Do(static () => Evening.Dates.PreLoadAndCallSpecificRoom(EventRoomDataDatabase.FindRoomByName("StarCinema")!));
        game.Frame();
        // Neither does the photo on the invitation.
        Assert.True(game.Ask(static () => Scenes.FindByName("film-holiday") is { IsActive: true }));
        game.WaitUntilQuiet();
        game.Picture("no-film-invitation");
        game.HearOut();
        game.FinishDate();
        using var photo = SKBitmap.Decode(game.Ask(static () => SystemPicture.GetTextureFileSavePath(PhotoMemory.All.Last().File)));
        var screen = photo.GetPixel(photo.Width / 2, photo.Height / 10);
        Assert.True(screen.Blue > screen.Red, $"{screen}");
    }

    [Theory]
    [InlineData("StarCinema", 0, 21, "film-ending", false)]
    [InlineData("StarCinema", 0, 22, "film-ending", true)]
    [InlineData("LittleCinema", 0, 24, "shadow-snail", true)]
    [InlineData("LittleCinema", 2, 71, "shadow-snail", false)]
    public void The_photo_shows_what_was_on_the_screen_in_the_end(string place, int evenings, int answer, string picture, bool isSeen)
    {
        using var game = Home.Of(1, "2024-06-05 23:00");
        game.Pass(2);
        game.Do(() => SaveManager.SetPersistentVariable("Story", place, evenings));
        game.GoToDate(place);
        game.HearOut(until: $"Date_{place}.{answer}");
        game.Click($"Date_{place}.{answer}");
        game.FinishDate();
        Assert.Equal(isSeen, game.Ask(() =>
        {
            var creator = One.Of<MomentsCreator>()!;
            creator.LoadMoment(Assets.Load<CustomizedMomentData>($"{CustomizedMomentData.Folder}Date_{place}")!);
            return creator.Placed.Values.Any(thing => thing.Name == picture);
        }));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void No_house_hides_the_first_fireworks_of_the_year(int rooms)
    {
        using var game = Home.Of(rooms, "2024-12-31 23:59:55");
        var lit = new HashSet<Sprite>();
        for (var seconds = 0; seconds < 15; seconds++)
        {
            game.Pass(1);
            game.Do(() =>
            {
                foreach (var rocket in Scenes.FindAll<Sprite>().Where(static sprite => sprite.Name.StartsWith("firework-")).Where(lit.Add))
                {
                    var seen = Camera.Main.ScreenPoint(rocket.WorldPosition);
                    Assert.True(SKRect.Create(Screen.Size.X, Screen.Size.Y).Contains(seen.X, seen.Y), $"{seen} is out of sight.");
                    Assert.DoesNotContain(Pointer.Under(seen), static thing => thing.IsBelow(MarivelGameManager.House!.Owner));
                }
            });
        }
        Assert.InRange(lit.Count, 8, 20);
    }

    [Fact]
    public void Fireworks_are_heard_where_they_are_seen()
    {
        using var game = Home.Of(2, "2024-12-31 23:59:55");
        game.Pass(7);
        Assert.True(IsHeard());
        game.Do(static () => Zell.PopUp.Open("IAP_Container_Popup"));
        game.Pass(3);
        Assert.False(IsHeard());

        bool IsHeard()
        {
            var isHeard = false;
            for (var seconds = 0.0; seconds < 3; seconds += 0.1)
            {
                game.Pass(0.1);
                isHeard |= game.Ask(static () => Scenes.FindAll<SoundSource>().Exists(static source => source is { IsPlaying: true, Clip.Name: "Firework" }));
            }
            return isHeard;
        }
    }

    [Fact]
    public void The_music_is_silent_from_midnight_to_the_first_rocket()
    {
        using var game = Evening.At("NewYearRoof");
        Assert.True(IsHushedAfter("Midnight"));
        Assert.False(IsHushedAfter("Fireworks"));
        Assert.True(IsHushedAfter("Midnight"));
        game.Do(static () => Evening.Dates.GoHome());
        game.Pass(2);
        Assert.False(game.Ask(static () => Zell.AudioManager.Engine!.IsHushed));

        bool IsHushedAfter(string change)
        {
            game.Do(() => Evening.Dates.Stage.Display.Change(change));
            game.Pass(0.2);
            return game.Ask(static () => Zell.AudioManager.Engine!.IsHushed);
        }
    }
}
