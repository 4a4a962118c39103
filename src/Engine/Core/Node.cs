using System.Diagnostics.CodeAnalysis;

namespace Brightmere.Engine;

/// <summary>An object of a scene: a name, a place in the tree, a pose and components that make it do
/// something.</summary>
public sealed partial class Node : EngineObject
{
    readonly List<Component> components = [];
    bool activeSelf = true, releasing;
    /// <summary>False while a template still puts the object's tree together.</summary>
    public bool Built { get; internal set; } = true;

    public Node(string name = "", Node? parent = null)
    {
        Name = name;
        if (!Exists(parent)) { Scenes.Roots.Add(this); ActiveInHierarchy = true; return; }
        (this.parent, Layer, ActiveInHierarchy) = (parent, parent.Layer, parent.ActiveInHierarchy);
        parent.children.Add(this);
        parent.Reshape();
    }

    /// <summary>A number 0 to 31 by which cameras and rays choose.</summary>
    public int Layer { get; set; }
    public string Tag { get; set; } = "Untagged";
    /// <summary>The template that this object was made from.</summary>
    public Template? Template { get; internal set; }
    public IReadOnlyList<Component> Components => components;

    /// <summary>The object's own switch.</summary>
    public bool ActiveSelf => activeSelf;
    /// <summary>Its own switch and those of all parents.</summary>
    public bool ActiveInHierarchy { get; private set; }

    /// <summary>Counts up whenever an object or component here or below comes, goes, changes its turn or is switched,
    /// so that others can keep lists of them.</summary>
    public int TreeVersion { get; private set; }
    internal void Reshape() { for (var n = this; n is not null; n = n.parent) n.TreeVersion++; }

    /// <summary>Sets the layer of the object and of all below it, switched off or not.</summary>
    public void SetLayer(int layer) { Layer = layer; foreach (var child in children) child.SetLayer(layer); }

    public void SetActive(bool active)
    {
        if (activeSelf == active) return;
        activeSelf = active;
        Reshape();
        RefreshActive();
    }

    void RefreshActive()
    {
        bool active = activeSelf && (parent is null || parent.ActiveInHierarchy);
        if (active == ActiveInHierarchy) return;
        ActiveInHierarchy = active;
        if (Built)
            for (int i = 0; i < components.Count && ActiveInHierarchy == active; i++)
            {
                components[i].RefreshLive();
                if (!active) components[i].StopAllRoutines();
            }
        for (int i = 0; i < children.Count && ActiveInHierarchy == active; i++) children[i].RefreshActive();
    }

    /// <summary>Attaches a component; its creation callback has run when this returns.</summary>
    public T AddComponent<T>() where T : Component, new() => (T)Attach(new T(), start: true);

    internal Component Attach(Component component, bool start)
    {
        component.Node = this;
        components.Add(component);
        Reshape();
        if (start) { component.Create(); if (!component.IsDestroyed) component.RefreshLive(); }
        return component;
    }

    /// <summary>Runs the creation callbacks of a tree that was put together first,
    /// then switches its components on.</summary>
    internal void FinishBuilding()
    {
        Create(this);
        SwitchOn(this);

        static void Create(Node n)
        {
            for (int i = 0; i < n.components.Count; i++) n.components[i].Create();
            for (int i = 0; i < n.children.Count; i++) if (!n.children[i].Built) Create(n.children[i]);
        }
        static void SwitchOn(Node n)
        {
            if (n.Built || n.IsDestroyed) return;
            n.Built = true;
            for (int i = 0; i < n.components.Count; i++) n.components[i].RefreshLive();
            for (int i = 0; i < n.children.Count; i++) SwitchOn(n.children[i]);
        }
    }

    public T? GetComponent<T>() where T : class
    {
        foreach (var c in components) if (c is T wanted && !c.IsDestroyed) return wanted;
        return null;
    }

    public bool TryGetComponent<T>([NotNullWhen(true)] out T? found) where T : class =>
        (found = GetComponent<T>()) is not null;

    public T GetOrAddComponent<T>() where T : Component, new() =>
        GetComponent<T>() is { } found ? found : AddComponent<T>();

    /// <summary>The first component of a kind on the object or below it, in the tree's order.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy) return null;
        if (GetComponent<T>() is { } own) return own;
        foreach (var child in children) if (child.GetComponentInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }

    /// <summary>The first component of a kind on the object or above it.</summary>
    public T? GetComponentInParent<T>() where T : class
    {
        for (var n = this; n is not null; n = n.parent) if (n.GetComponent<T>() is { } found) return found;
        return null;
    }

    /// <summary>Adds all components of a kind on the object and below it to a list, in the tree's order.</summary>
    public void GetComponentsInChildren<T>(List<T> into, bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy) return;
        foreach (var c in components) if (c is T wanted && !c.IsDestroyed) into.Add(wanted);
        foreach (var child in children) child.GetComponentsInChildren(into, includeInactive);
    }

    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        GetComponentsInChildren(found, includeInactive);
        return found;
    }

    /// <summary>The first active object with a name among all scenes' objects.</summary>
    public static Node? Find(string name) => Scenes.First(n => n.Name == name);
    public static Node? FindWithTag(string tag) => Scenes.First(n => n.Tag == tag);

    /// <summary>
    /// Calls the method of this name, private ones too, on every component of this object, switched off or not.
    /// No receiver is no error. A handler may leave the value out, or take one that isn't sent.
    /// </summary>
    public void Send(string method, object? value = null)
    {
        for (int i = 0; i < components.Count; i++) Messages.Call(components[i], method, value);
    }

    internal void Remove(Component component) { components.Remove(component); Reshape(); }

    internal override void Release()
    {
        if (releasing) return;
        releasing = true;
        activeSelf = false;
        RefreshActive();
        while (children.Count > 0) { var last = children[^1]; last.Release(); children.Remove(last); }
        while (components.Count > 0) { var last = components[^1]; last.Release(); components.Remove(last); }
        if (parent is null) Scenes.Roots.Remove(this); else { parent.children.Remove(this); parent.Reshape(); }
        parent = null;
        IsDestroyed = true;
    }
}
