using Marivel.Game.Narrative;
using Marivel.Look.Kit;

namespace Marivel.Game.Dialogue;

/// <summary>The sheet that is handed out before a play.</summary>
internal sealed class Programme() : NamedPopup(Name, Sheet)
{
    public new const string Name = "ProgrammePopup";

    /// <summary>From there on down it lies, so that those who wait on the stage look over it.</summary>
    private const float BelowFaces = -110;

    /// <summary>Who plays what, a line each.</summary>
    public static string Cast(IEnumerable<NActivityData> cast) => string.Join('\n',
        from each in cast.OfType<NCharacterActivityData>()
        where each.Role is not null
        orderby each.Costume is null, each.Id
        select $"{L($"Role_{each.Role}")}: {L(each.Characters[0].Name)}");

    private static Control Sheet()
    {
        var title = new Label(style: Letters.Heading(48)) { TextAlign = Align.Middle };
        var cast = new Label(style: Letters.Body(38)) { TextAlign = Align.Middle };
        var accept = new PushButton("GenericYes") { TakesEnter = true };
        title.Source = static () => NSceneManager.CurrentScene is { } play ? L("Theatre_Today", L($"Play_{play.SceneData.DataName}")) : "";
        var sheet = new Panel
        {
            Skin = Plates.Sheet,
            Width = 860,
            Padding = (56, 48, 56, 48),
            Place = Place.Middle(0, BelowFaces) with { Pivot = new(0.5f, 0) },
            Children = { new Column { Spacing = 28, Children = { title, cast, accept } } },
        };
        return new Stack { Place = Place.Fill, BlocksTouches = false, Children = { sheet } }.With(
            new NotificationPopup { Title = title, Message = cast, AcceptButton = accept },
            PopupMotion.For(sheet));
    }
}

/// <summary>The curtain between the last word and the bow.</summary>
internal sealed class StageCurtain() : NamedPopup(Name, Drapes)
{
    public new const string Name = "StageCurtainPopup";

    private static Control Drapes()
    {
        var drapes = new Drapes { Place = Place.Fill };
        drapes.Add(new Animator
        {
            Clips =
            [
                new Clip("Enter", 0.5f, part => drapes.Closed = Ease.OutCubic(part)),
                new Clip("Exit", 0.6f, part => drapes.Closed = 1 - Ease.InCubic(part)),
            ],
        });
        return new Stack { Place = Place.Fill, BlocksTouches = false, Children = { drapes } }.With(new CurtainObject());
    }
}
