namespace Brightmere.Engine;

/// <summary>A scene on its way. It waits at 0.9 until it may take the place of the old one.</summary>
public sealed class SceneLoad
{
    internal readonly string Name;
    internal readonly Task<Template> Reading;
    internal SceneLoad(string name, Task<Template> reading) => (Name, Reading) = (name, reading);

    public bool AllowActivation { get; set; } = true;
    public bool IsDone { get; internal set; }
    /// <summary>The scene can't be read, so the old one stays.</summary>
    public bool Failed => Reading.IsFaulted;
    public float Progress => IsDone ? 1 : Reading.IsCompleted ? .9f : .4f;
}

/// <summary>The objects of the game and the change from one scene to the next.
/// A scene is a template under "Scenes/".</summary>
public static class Scenes
{
    static readonly List<SceneLoad> pending = [];
    static readonly HashSet<Node> kept = [];

    /// <summary>All objects without a parent.</summary>
    public static List<Node> Roots { get; } = [];
    public static string Current { get; private set; } = "";
    /// <summary>Raised when a new scene stands.</summary>
    public static event Action<string>? Changed;

    /// <summary>Lets an object without a parent live on when scenes change.</summary>
    public static void Keep(Node root)
    {
        if (root.Parent is not null)
            throw new InvalidOperationException(
                $"{root.Name} hangs below {root.Parent.Name}: only an object at the top can be kept.");
        kept.Add(root);
    }

    public static bool Has(string scene) => Resources.Has("Scenes/" + scene);

    /// <summary>Changes the scene within this call. False for an unknown scene.</summary>
    public static bool Load(string scene)
    {
        if (Resources.Load<Template>("Scenes/" + scene) is not { } template)
        {
            Log.Error($"There is no scene \"{scene}\".");
            return false;
        }
        Activate(scene, template);
        return true;
    }

    /// <summary>Reads a scene in the background while the old one goes on. Null for an unknown scene.</summary>
    public static SceneLoad? LoadAsync(string scene)
    {
        if (!Has(scene)) { Log.Error($"There is no scene \"{scene}\"."); return null; }
        var load = new SceneLoad(scene,
            Background.Follow(Task.Run(() => Resources.Load<Template>("Scenes/" + scene)
                ?? throw new InvalidDataException($"The scene \"{scene}\" can't be read."))));
        pending.Add(load);
        return load;
    }

    internal static void Advance()
    {
        for (int i = 0; i < pending.Count; i++)
        {
            var load = pending[i];
            if (!load.AllowActivation || !load.Reading.IsCompleted) continue;
            pending.RemoveAt(i--);
            if (load.Failed)
            {
                Log.Error(load.Reading.Exception!.InnerException!.Message);
                load.IsDone = true;
                continue;
            }
            Activate(load.Name, load.Reading.Result);
            load.IsDone = true;
        }
    }

    static void Activate(string scene, Template template)
    {
        // what is made while the old scene goes, by a destroy callback that asks for a manager, goes with it
        for (int pass = 0; pass < 4 && Roots.Exists(r => !kept.Contains(r)); pass++)
            foreach (var root in Roots.ToArray()) if (!kept.Contains(root)) EngineObject.DestroyNow(root);
        kept.RemoveWhere(n => n.IsDestroyed);
        Current = scene;
        template.Instantiate();
        Changed?.Invoke(scene);
    }

    /// <summary>The first active component of a kind among all objects.</summary>
    public static T? FindFirst<T>() where T : class
    {
        foreach (var root in Roots) if (root.GetComponentInChildren<T>() is { } found) return found;
        return null;
    }

    internal static Node? First(Func<Node, bool> test)
    {
        foreach (var root in Roots) if (Search(root, test) is { } found) return found;
        return null;

        static Node? Search(Node node, Func<Node, bool> test)
        {
            if (!node.ActiveInHierarchy) return null;
            if (test(node)) return node;
            foreach (var child in node.Children) if (Search(child, test) is { } found) return found;
            return null;
        }
    }

    internal static void Reset() { pending.Clear(); kept.Clear(); Current = ""; Changed = null; }
}
