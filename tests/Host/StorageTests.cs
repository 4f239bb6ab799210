using System.Text.Json.Nodes;

namespace Marivel.Tests.Host;

public sealed class StorageTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("marivel-").FullName;
    private readonly LogBook log = new();
    private static readonly Guid coins = Guid.NewGuid();
    private static readonly Guid rooms = Guid.NewGuid();

    private string Preferences => Path.Combine(folder, "preferences.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Preferences_come_back_as_they_were()
    {
        var first = new Preferences(Preferences, log);
        first.Set("text", "ä \"quoted\"\n\u0000 مرحبا \ud800");
        first.Set("int", int.MinValue);
        first.Set("float", 1f);
        first.Set("odd", float.NaN);
        first.Set("gone", 1);
        first.Delete("gone");
        first.Flush();

        var second = new Preferences(Preferences, log);
        Assert.StartsWith("ä \"quoted\"\n\u0000 مرحبا ", second.GetText("text"));
        Assert.Equal(int.MinValue, second.GetInt("int", 5));
        Assert.Equal(1f, second.GetFloat("float"));
        Assert.Equal(7, second.GetInt("float", 7));
        Assert.True(float.IsNaN(second.GetFloat("odd")));
        Assert.False(second.Has("gone"));
        Assert.Empty(log.Lines);
    }

    [Fact]
    public async Task A_change_comes_to_disk_even_while_more_keep_coming()
    {
        var preferences = new Preferences(Preferences, log);
        var end = DateTime.UtcNow.AddMinutes(1);
        for (var count = 1; !File.Exists(Preferences) && DateTime.UtcNow < end; count++)
        {
            preferences.Set("count", count);
            await Task.Delay(5);
        }
        Assert.True(File.Exists(Preferences));
        preferences.Flush();
    }

    [Fact]
    public void A_long_log_makes_way_for_another()
    {
        using (var file = new LogFile(folder, echo: false))
        {
            for (var line = 0; line <= 100; line++)
                file.Book.Write(LogLevel.Info, $"<color=red>{new string('.', 100_000)} {line}</color>");
        }
        var (now, before) = (Path.Combine(folder, "log.txt"), Path.Combine(folder, "log-before.txt"));

        Assert.EndsWith(" 100", File.ReadLines(now).Last());
        Assert.InRange(new FileInfo(before).Length, LogFile.MostBytes, LogFile.MostBytes * 1.1);
        Assert.Equal(100 - File.ReadLines(now).Count(), int.Parse(File.ReadLines(before).Last().Split(' ')[^1]));
    }

    [Fact]
    public void Changes_from_many_threads_all_arrive()
    {
        var preferences = new Preferences(Preferences, log);
        Parallel.For(0, 400, new ParallelOptions { MaxDegreeOfParallelism = 4 }, index =>
        {
            preferences.Set("key" + index, index);
            if (index % 20 == 0)
                preferences.Flush();
        });
        preferences.Flush();

        var read = new Preferences(Preferences, log);
        Assert.All(Enumerable.Range(0, 400), index => Assert.Equal(index, read.GetInt("key" + index, -1)));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"Texts\": {\"a\"")]
    [InlineData("{\"Texts\": null, \"Ints\": {}, \"Floats\": {}}")]
    [InlineData("[]")]
    public void A_damaged_file_is_kept_aside_and_reported(string content)
    {
        File.WriteAllText(Preferences, content);
        File.WriteAllText(Preferences + ".damaged-1", "older");

        var preferences = new Preferences(Preferences, log);
        preferences.Set("new", 1);
        preferences.Flush();

        Assert.Equal("older", File.ReadAllText(Preferences + ".damaged-1"));
        Assert.Equal(content, File.ReadAllText(Preferences + ".damaged-2"));
        Assert.Equal(1, new Preferences(Preferences).GetInt("new"));
        Assert.Equal(LogLevel.Error, Assert.Single(log.Lines).Level);
    }

    [Fact]
    public void A_damaged_file_costs_what_changed_since_the_last_start_at_most()
    {
        var first = new Preferences(Preferences);
        first.Set("coins", 5);
        first.Flush();
        _ = new Preferences(Preferences);
        File.WriteAllText(Preferences, "{");

        var saved = new Preferences(Preferences, log);
        Assert.Equal(5, saved.GetInt("coins"));
        saved.Flush();
        Assert.Equal(5, new Preferences(Preferences).GetInt("coins"));
    }

    [Theory]
    [InlineData("deleted")]
    [InlineData("empty")]
    [InlineData("cut")]
    [InlineData("one bit")]
    [InlineData("null")]
    [InlineData("\"\"")]
    [InlineData("\"[]\"")]
    [InlineData("\"nonsense\"")]
    [InlineData("\"[{}]\"")]
    [InlineData("missing")]
    [InlineData("misspelt")]
    public void The_house_is_there_at_each_start_whatever_has_happened_to_the_file(string how)
    {
        var house = House("5");
        var good = Open();
        good.Set("CollectionN", house);
        good.Flush();
        Open();
        Damage(how);

        for (var start = 0; start < 3; start++)
            Assert.Equal(house, Open().GetText("CollectionN"));
    }

    [Fact]
    public void What_is_whole_in_two_damaged_files_is_joined()
    {
        var file = Open();
        file.Set("CollectionN", UserValuesText.Write([new(rooms, "3 \"big\" ones\n🌻"), new(coins, "5")]));
        file.Set("volume", 0.5f);
        file.Set("volumes", 2);
        file.Flush();
        Open();
        file.Set("CollectionN", UserValuesText.Write([new(coins, "6"), new(rooms, "4")]));
        file.Set("new", "text");
        file.Flush();
        File.WriteAllText(Preferences, File.ReadAllText(Preferences).Replace(rooms.ToString(), "?\u0000\""));
        File.WriteAllText(Preferences + ".last-good", File.ReadAllText(Preferences + ".last-good").Replace("Ints", "In\"ts"));

        var saved = Open();
        Assert.Equal(UserValuesText.Write([new(coins, "6"), new(rooms, "3 \"big\" ones\n🌻")]), saved.GetText("CollectionN"));
        Assert.Equal((0.5f, 2, "text"), (saved.GetFloat("volume"), saved.GetInt("volumes"), saved.GetText("new")));
        Assert.Equal(saved.GetText("CollectionN"), Open().GetText("CollectionN"));
    }

    [Fact]
    public void One_damaged_letter_costs_one_value_even_if_the_copy_has_it_too()
    {
        var ids = Enumerable.Range(0, 5).Select(static _ => Guid.NewGuid()).ToArray();
        UserVariableBase[] home =
        [
            new(ids[0], "5"),
            new(ids[1], """{"rooms":[{"name":"a \"big\" one"},{}],"of":{}}"""),
            new(ids[2], ""),
            new(ids[3], "two\nlines \\"),
            new(ids[4], "True"),
        ];
        var good = Open();
        good.Set("A", "first, \"quoted\"\n  }");
        good.Set("CollectionN", UserValuesText.Write(home));
        good.Set("CollectionN_Replaced", House("7"));
        good.Set("volume", 1f);
        good.Set("count", 2);
        good.Flush();
        var content = File.ReadAllText(Preferences);
        var whole = new PreferencesFile(Preferences, SaveManager.Check).Values;
        foreach (var place in Enumerable.Range(0, content.Length))
        {
            foreach (var letter in "?\"\\\n{ 0,")
            {
                File.WriteAllText(Preferences, $"{content[..place]}{letter}{content[(place + 1)..]}");
                var file = new PreferencesFile(Preferences, SaveManager.Check);
                var found = file.State == FileState.Whole ? file.Values : file.Join(file);
                var saved = UserValuesText.Salvage((string)found["CollectionN"]);
                var lost = home.Count(each => saved.Find(other => other.IdVariable == each.IdVariable)?.Value != each.Value)
                    + whole.Count(each => each.Key != "CollectionN" && !each.Value.Equals(found.GetValueOrDefault(each.Key)));
                Assert.True(lost <= 1, $"{lost} values are lost with '{letter}' at {place}: {content[Math.Max(0, place - 20)..place]}");
            }
        }
    }

    [Fact]
    public void What_was_wiped_stays_away()
    {
        var file = Open();
        file.Set("CollectionN", House("5"));
        file.Flush();
        file = Open();
        file.DeleteAll();
        file.Flush();
        Assert.False(Open().Has("CollectionN"));
    }

    [Fact]
    public void What_belongs_together_gets_to_disk_together_and_soon_however_busy_the_game_is()
    {
        var preferences = new Preferences(Preferences, log);
        for (var frame = 1; frame <= 100 && !File.Exists(Preferences); frame++)
        {
            using var whole = preferences.Hold();
            preferences.Set("sold", frame);
            Thread.Sleep(30);
            preferences.Set("owned", frame);
        }
        Assert.True(File.Exists(Preferences));
        var read = new Preferences(Preferences, log);
        Assert.Equal(read.GetInt("sold"), read.GetInt("owned"));
        preferences.Flush();
    }

    [Fact]
    public void What_could_not_be_written_is_tried_again()
    {
        var preferences = new Preferences(Preferences, log);
        Directory.CreateDirectory(Preferences + ".new");
        preferences.Set("coins", 5);
        Assert.True(SpinWait.SpinUntil(() => preferences.IsFailing, TimeSpan.FromSeconds(20)));
        Assert.Single(log.Lines);

        Directory.Delete(Preferences + ".new");
        Assert.True(SpinWait.SpinUntil(() => !preferences.IsFailing, TimeSpan.FromSeconds(20)));
        Assert.Equal(5, new Preferences(Preferences).GetInt("coins"));
    }

    [Fact]
    public void A_photo_for_which_the_disk_has_no_room_leaves_the_last_of_it_to_the_save()
    {
        var photo = Path.Combine(folder, "photo.png");
        File.CreateSymbolicLink(photo + ".new", "/dev/full");
        Assert.Throws<IOException>(() => SafeFile.Write(photo, new byte[100_000]));
        Assert.Empty(Directory.GetFileSystemEntries(folder));
    }

    [Fact]
    public void A_data_folder_keeps_its_id_and_serves_one_program_at_a_time()
    {
        var path = Path.Combine(folder, "new", "data");
        string id;
        using (var data = DataFolder.Open(path))
        {
            id = data.Id;
            Assert.Contains("already running", Assert.Throws<IOException>(() => DataFolder.Open(path, patience: 0)).Message);
            if (!OperatingSystem.IsWindows())
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, File.GetUnixFileMode(path));
        }
        // What stands in where nothing can be locked.
        using (DataFolder.TakeName(path))
            Assert.Throws<IOException>(() => DataFolder.TakeName(path));
        DataFolder.TakeName(path).Dispose();
        using var again = DataFolder.Open(path);
        Assert.Equal(id, again.Id);
        using var other = DataFolder.Open(Path.Combine(folder, "other"));
        Assert.NotEqual(id, other.Id);
    }

    private static string House(string coinsLeft) => UserValuesText.Write([new(coins, coinsLeft)]);

    private Preferences Open() => new(Preferences, log, SaveManager.Check);

    private void Damage(string how)
    {
        var content = File.ReadAllText(Preferences);
        if (how == "deleted")
        {
            File.Delete(Preferences);
            return;
        }
        File.WriteAllText(Preferences, how switch
        {
            "empty" => "",
            "cut" => content[..^9],
            "one bit" => content.Replace("\\\"5\\\"", "\\\"4\\\""),
            _ => Edit(),
        });

        string Edit()
        {
            var all = JsonNode.Parse(content)!;
            all.AsObject().Remove("Sum");
            var texts = all["Texts"]!.AsObject();
            var save = texts["CollectionN"]!.DeepClone();
            texts.Remove("CollectionN");
            if (how == "misspelt")
                texts["ColectionN"] = save;
            else if (how != "missing")
                texts["CollectionN"] = JsonNode.Parse(how);
            return all.ToJsonString();
        }
    }
}
