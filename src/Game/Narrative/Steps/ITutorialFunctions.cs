using System.Reflection;

namespace Marivel.Game.Narrative;

/// <summary>A step of the tutorial that its dialogues tell how far they are: they call its public functions by name, and know the step by that of its class.</summary>
public interface ITutorialFunctions
{
    void Call(string function) => Find(GetType(), function)!.Invoke(this, null);

    /// <summary>Null where dialogues can't call it.</summary>
    static MethodInfo? Find(Type step, string function) => step.GetMethod(function, BindingFlags.Public | BindingFlags.Instance, []);
}
