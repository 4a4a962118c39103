using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>Shows one screen alone and builds it again whenever an author saves a file.</summary>
public sealed class Preview : Component
{
    string path = "";
    Node? screen;

    /// <summary>Opens the template at a path in an interface of its own.</summary>
    public static Preview Open(string path)
    {
        var root = new Node("Interface");
        root.AddComponent<UIRoot>();
        var preview = root.AddComponent<Preview>();
        preview.path = path;
        preview.Build();
        return preview;
    }

    void Build()
    {
        // a file that can't be read just now leaves the last good screen
        if (Resources.Load<Template>(path) is not { } template)
        {
            Log.Error($"There is no template \"{path}\".");
            return;
        }
        DestroyNow(screen);
        screen = template.Instantiate(Node);
        CallLater(nameof(Check), .5f);
    }

    /// <summary>Names mistakes of the layout once the screen has filled itself.</summary>
    void Check()
    {
        foreach (string fault in LayoutCheck.Faults(Node.GetComponent<UIRoot>()!)) Log.Warning($"{path}: {fault}");
    }

    protected override void OnCreate() { Resources.Watch(); Resources.Changed += Build; }
    protected override void OnDestroy() => Resources.Changed -= Build;
}
