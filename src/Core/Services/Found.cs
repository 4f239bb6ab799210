using System.Reflection;

namespace Marivel.Core;

/// <summary>Finds what parts of the game bring along by merely deriving from a type, so that no list has to name them.</summary>
public static class Found
{
    private static readonly Type[] types = [.. Assemblies().SelectMany(static assembly => assembly.GetTypes())
        .Where(static type => !type.IsAbstract)
        .OrderBy(static type => type.FullName, StringComparer.Ordinal)];

    /// <summary>A new one of each.</summary>
    public static IEnumerable<T> Each<T>() => types.Where(typeof(T).IsAssignableFrom).Select(static type => (T)Activator.CreateInstance(type)!);

    /// <summary>All that belong to the program and stand on this one, whether they were needed by now or not.</summary>
    private static HashSet<Assembly> Assemblies()
    {
        var own = typeof(Found).Assembly;
        var known = new HashSet<Assembly> { own };
        Add(Assembly.GetEntryAssembly() ?? own);
        return [.. known.Where(assembly => assembly == own || assembly.GetReferencedAssemblies().Any(name => name.Name == own.GetName().Name))];

        void Add(Assembly assembly)
        {
            known.Add(assembly);
            foreach (var name in assembly.GetReferencedAssemblies().Where(static name => name.Name!.StartsWith("Marivel.", StringComparison.Ordinal)))
            {
                if (Assembly.Load(name) is var next && !known.Contains(next))
                    Add(next);
            }
        }
    }
}
