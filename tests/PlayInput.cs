namespace Marivel.Tests;

/// <summary>The player's hands. All goes the way of real touches and keys, so that what is covered or switched off cannot be used.</summary>
public static class PlayInput
{
    /// <summary>Clicks on the object of this name; fails and says why if a player could not.</summary>
    public static void Click(this Play game, string name)
    {
        var reason = $"'{name}' is not there.";
        foreach (var each in game.Ask(() => Scenes.FindAll<SceneObject>().Where(each => each.IsActive && each.Name == name)))
        {
            var place = game.Ask(() => each is Control control ? new Vector2(control.OnScreen.MidX, control.OnScreen.MidY) : Camera.Main.ScreenPoint(each.WorldPosition));
            reason = game.Ask(() => WhyNot(each, place));
            if (reason is not null)
                continue;
            game.Click(place.X, place.Y);
            return;
        }
        Assert.Fail(reason);
    }

    public static void Click(this Play game, float x, float y) => game.Drag(new(x, y), new(x, y));

    public static void Drag(this Play game, Vector2 from, Vector2 to)
    {
        game.Give(() => Pointer.Move(from));
        game.Give(() => Pointer.Press(from));
        game.Give(() => Pointer.Move(to));
        game.Give(() => Pointer.Release(to));
    }

    public static void Type(this Play game, string text) => game.Give(() => Pointer.Type(text));

    /// <summary>Strikes one key after the other; Shift and Control stay down until the last.</summary>
    public static void Strike(this Play game, params Key[] keys)
    {
        foreach (var key in keys)
        {
            game.Do(() => Pointer.Key(key));
            if (key is not (Key.Control or Key.Shift))
                game.Do(() => Pointer.Key(key, down: false));
        }
        game.Give(() =>
        {
            Pointer.Key(Key.Control, down: false);
            Pointer.Key(Key.Shift, down: false);
        });
    }

    private static void Give(this Play game, Action input)
    {
        game.Do(input);
        game.Frame();
    }

    private static string? WhyNot(SceneObject wanted, Vector2 place)
    {
        if (wanted is Control { IsInteractable: false })
            return $"'{wanted.Name}' is switched off.";
        foreach (var hit in Pointer.Under(place))
        {
            if (hit == wanted || hit.IsBelow(wanted))
                return null;
            if (hit is Control)
                return $"'{wanted.Name}' is covered by '{hit.Name}'.";
        }
        return $"'{wanted.Name}' cannot be hit at {place}.";
    }
}
