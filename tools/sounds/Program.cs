using Marivel.Sound;
using Marivel.Sound.Audio;
using Marivel.Sound.Effects;
using Marivel.Sound.Score;
using Marivel.Sound.Songs;

var home = new DirectoryInfo(AppContext.BaseDirectory);
while (!File.Exists(Path.Combine(home.FullName, "Marivel.slnx")))
    home = home.Parent ?? throw new FileNotFoundException("Marivel.slnx");
var output = Path.Combine(home.FullName, "data", "sounds");

bool Wanted(string name) => args.Length == 0 || args.Contains(name);
var songs = Album.All.Where(s => Wanted(s.Name)).ToList();
foreach (var slip in songs.SelectMany(ScoreCheck.Run))
    Console.WriteLine(slip);

var hall = new Room();
var music = songs.AsParallel().AsOrdered().WithDegreeOfParallelism(3).Select(song =>
{
    var clip = Mixer.Render(song, hall);
    return Save(clip, song.Name, song.Use, song.Tempo, Loudness.Integrated(clip), song.Loops);
}).ToList();
var effects = Catalogue.All.Where(e => Wanted(e.Name)).Select(effect =>
{
    var clip = effect.Make().ToClip();
    clip.Scale(Clip.FromDb(effect.Lufs - Loudness.Loudest(clip)));
    return Save(clip, effect.Name, effect.Use, null, effect.Lufs, effect.Loops);
}).ToList();

foreach (var song in songs)
{
    if (song.ToHit is { } melody)
        File.WriteAllText(Path.Combine(output, song.Name + ".json"), BeatList.Write(song, melody));
}
if (args.Length == 0)
    Guide.Update(Path.Combine(home.FullName, "tools", "sounds", "README.md"), [.. music, .. effects]);

Entry Save(Clip clip, string name, string use, double? tempo, double lufs, bool loops)
{
    Tools.SaveOgg(clip, Path.Combine(output, name + ".ogg"), name);
    var entry = new Entry(name, use, clip.Seconds, tempo, lufs, Clip.ToDb(clip.Peak), loops);
    Console.WriteLine(entry);
    return entry;
}
