/*
 * Finds a component type by the short name of its class. A lookup first asks the table without a
 * lock; a miss goes through the assemblies under the lock and asks once more.
 */
using System.Collections.Concurrent;

namespace Brightmere.Engine;

/// <summary>Components by the name of their class, from all of the game's libraries.</summary>
public static class ComponentTypes
{
    static readonly ConcurrentDictionary<string, Type> known = [];
    static int scanned;

    public static Type? Find(string name)
    {
        if (known.TryGetValue(name, out var type)) return type;
        lock (known)
        {
            // another thread may have looked while this one waited
            if (known.TryGetValue(name, out type)) return type;
            Scan();
        }
        return known.GetValueOrDefault(name);
    }

    static void Scan()
    {
        var libraries = AppDomain.CurrentDomain.GetAssemblies();
        // An unchanged count of loaded assemblies means nothing new to search, so repeated misses
        // for an unknown name cost no further pass.
        if (libraries.Length == scanned) return;
        scanned = libraries.Length;
        // Of two classes with the same short name, the first one found stays.
        foreach (var library in libraries.Where(a => a == typeof(Component).Assembly
            || a.GetReferencedAssemblies().Any(r => r.Name == typeof(Component).Assembly.GetName().Name)))
            foreach (var t in library.GetTypes())
                if (t is { IsAbstract: false, IsGenericTypeDefinition: false } && t.IsSubclassOf(typeof(Component)))
                    known.TryAdd(t.Name, t);
    }
}
