namespace Marivel.Tests.Core;

public sealed class SmallComponentTests
{
    [Theory]
    [InlineData(110, true)]
    [InlineData(60, true)]
    [InlineData(151, false)]
    public void A_small_button_can_be_hit_beside_its_edge(float x, bool hit)
    {
        using var play = new Play();
        var clicks = 0;
        var button = new Button { Place = Place.TopLeft(75, 75), Width = 50, Height = 50, OnClick = () => clicks++ };
        var canvas = new Canvas { button.With(new ButtonResizer(2)) };
        play.Do(() => Scenes.Add(canvas));
        play.Frame();
        play.Frame();
        play.Click(x, 130);
        Assert.Equal(hit ? 1 : 0, clicks);
    }

    [Fact]
    public void Escape_hides_what_it_is_given()
    {
        using var play = new Play();
        var panel = play.Ask(() => Scenes.Add(new SceneObject()));
        play.Do(() => Scenes.Add(new SceneObject().With(new HideShowGO(panel))));
        play.Do(() => Pointer.Key(Key.Escape));
        play.Frame();
        Assert.False(panel.Active);
    }

    [Fact]
    public void A_reset_object_stands_upright_in_the_middle_of_the_house()
    {
        var (parent, child) = (new SceneObject { Position = new(3, 4), Angle = 30 }, new SceneObject { Position = new(1, 1), Angle = 15, Scale = new(2) });
        parent.Add(child);
        child.GlobalReset();
        Assert.True(child.WorldPosition.Length() < 1e-5f);
        Assert.Equal((-30, Vector2.One), (child.Angle, child.Scale));
        child.LocalReset();
        Assert.Equal(parent.WorldPosition, child.WorldPosition);
    }
}
