namespace Marivel.Tests.Host;

public sealed class StorageTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("marivel-").FullName;
    private readonly LogBook log = new();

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
        for (var count = 1; !File.Exists(Preferences) && count < 10_000; count++)
        {
            preferences.Set("count", count);
            await Task.Delay(5);
        }
        Assert.True(File.Exists(Preferences));
        preferences.Flush();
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

    [Fact]
    public void What_could_not_be_written_is_tried_again()
    {
        var preferences = new Preferences(Preferences, log);
        Directory.CreateDirectory(Preferences + ".new");
        preferences.Set("coins", 5);
        preferences.Flush();
        Assert.Single(log.Lines);

        Directory.Delete(Preferences + ".new");
        preferences.Flush();
        Assert.Equal(5, new Preferences(Preferences).GetInt("coins"));
    }

    [Fact]
    public void A_data_folder_keeps_its_id_and_serves_one_program_at_a_time()
    {
        var path = Path.Combine(folder, "new", "data");
        string id;
        using (var data = DataFolder.Open(path))
        {
            id = data.Id;
            Assert.Contains("already running", Assert.Throws<IOException>(() => DataFolder.Open(path)).Message);
        }
        using var again = DataFolder.Open(path);
        Assert.Equal(id, again.Id);
        using var other = DataFolder.Open(Path.Combine(folder, "other"));
        Assert.NotEqual(id, other.Id);
    }
}
