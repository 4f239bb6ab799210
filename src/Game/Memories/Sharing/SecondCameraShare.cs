using Marivel.Look.Kit;

namespace Marivel.Game.Memories;

/// <summary>Puts a memory on a card for the player's friends and hands it to the desktop. Nothing is posted anywhere.</summary>
public sealed class SecondCameraShare : ModalWithClosePopup
{
    internal const string Name = "SharePopup";
    private const float SeenSize = 0.86f, ToldSeconds = 5;

    internal SecondCameraShare()
    {
        CloseButton = new IconButton("close") { Name = "Close", Place = Place.TopRight(40, 40) };
        var view = new Stack { Place = Place.Fill, Children = { Card, Told, CloseButton } };
        new Stack { Place = Place.Fill, Children = { view } }.With(this, PopupMotion.For(Card, view));
    }

    public Stack Card { get; } = new() { Place = Place.Middle(0, -60) };

    public Toast Told { get; } = new() { Place = Place.Bottom(40) };

    public override Surroundings? Surroundings { get; init; } = new() { House = false, Bars = Bars.None, Backdrop = "BG_Memory" };

    /// <param name="source">The window that shares it, for the statistics.</param>
    public static void Share(Memory memory, string source)
    {
        MVAnalytics.Send("Moment_Shared", new() { ["Share_Screen"] = memory is PhotoMemory ? "System_Picture" : "Art_Picture", ["Screen_Source"] = source });
        Zell.PopUp.Open<SecondCameraShare>(Name, prepare: popup => popup.Prepare(memory));
    }

    private void Prepare(Memory memory)
    {
        var caption = memory.Caption != "" ? memory.Caption : ShareManager.AnyText;
        var file = SystemPicture.ReadTextureFile(memory.File);
        Background.Run(() => (Sharp: PictureFile.Read(file), Seen: PictureFile.Read(file)), pictures =>
        {
            if (!IsAlive)
                return;
            Card.Add(new ShareCard(memory, caption, pictures.Seen) { Place = Place.Middle(), Scale = new Vector2(SeenSize) });
            if (pictures.Sharp is null)
            {
                Tell(null);
                return;
            }
            Zell.Share.ShareMediaCustomMessage(caption, new ShareCard(memory, caption, pictures.Sharp).Photograph(), told: Tell);
        });
    }

    private void Tell(string? folder)
    {
        if (!IsAlive)
            return;
        if (folder is null)
            Told.Show("Share_Failed", ToldSeconds, "warning");
        else
            Told.Show("Share_Saved", ToldSeconds, more: () => Device.Current.Desktop.Open(new Uri(folder)));
    }
}

internal sealed class ShareWindow() : NamedPopup(SecondCameraShare.Name, static () => new SecondCameraShare().Owner);
