using System.Collections;
using System.Numerics;
using System.Reflection;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>
/// Finds what a script names: an object by its own name, by the field that its template binds it to
/// ("UIPopupBag._btnSell", "UIPopupBag._tabs[2]"), or by the method that it calls ("UIPopupBag.OnClick_Sell").
/// "UIItem.OnClick in list" is one that lies in another. Only active objects count.
/// </summary>
public static class NamedThings
{
    const BindingFlags Any =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>All objects of that name; those in front come last, as they are drawn.</summary>
    public static List<Node> Find(string name)
    {
        if (name.Split(" in ") is [var inner, var outer])
        {
            var around = Find(outer);
            return Find(inner).FindAll(node => around.Exists(one => IsIn(node, one)));
        }
        var found = new List<Node>();
        var (owner, member) = name.LastIndexOf('.') is > 0 and var dot ? (name[..dot], name[(dot + 1)..]) : ("", "");
        foreach (var root in Scenes.Roots) Search(root);
        return found;

        void Search(Node node)
        {
            if (!node.ActiveInHierarchy) return;
            if (node.Name == name) found.Add(node);
            if (member.Length > 0)
                foreach (var component in node.Components)
                {
                    if (IsA(component, owner)) AddBound(component, member, found);
                    // a window is closed by its cross
                    if (Calls(component, name)) found.Add(component is Window ? node.FindDeep("Close") ?? node : node);
                }
            foreach (var child in node.Children) Search(child);
        }
    }

    static bool IsA(Component component, string className)
    {
        for (var type = component.GetType(); type != typeof(Component) && type is not null; type = type.BaseType)
            if (type.Name == className) return true;
        return false;
    }

    static void AddBound(Component component, string member, List<Node> found)
    {
        int at = -1;
        if (member.EndsWith(']') && member.IndexOf('[') is > 0 and var open
            && int.TryParse(member[(open + 1)..^1], out at))
            member = member[..open];
        for (var type = component.GetType(); type != typeof(Component) && type is not null; type = type.BaseType)
        {
            object? value = type.GetField(member, Any) is { } field ? field.GetValue(component)
                : type.GetProperty(member, Any)?.GetValue(component);
            if (at >= 0) value = value is IList list && at < list.Count ? list[at] : null;
            var node = value as Node ?? (value as Component)?.Node;
            if (EngineObject.Exists(node) && node.ActiveInHierarchy) found.Add(node);
        }
    }

    static bool Calls(Component component, string method)
    {
        for (var type = component.GetType(); type != typeof(Component) && type is not null; type = type.BaseType)
            foreach (var property in type.GetProperties(Any))
                if (property.PropertyType == typeof(Callbacks)
                    && property.GetValue(component) is Callbacks { Count: > 0 } calls
                    && calls.Names.Contains(method)) return true;
        return false;
    }

    /// <summary>The pixel at which a finger reaches one of these objects; null while something else lies in front or
    /// none can be touched.</summary>
    public static Vector2? Reach(List<Node> nodes)
    {
        foreach (var node in nodes)
        {
            var pixel = Middle(node);
            if (pixel.X < 0 || pixel.Y < 0 || pixel.X >= Screen.Width || pixel.Y >= Screen.Height) continue;
            // the city's ground lets fingers through to those who stand on it
            if (UIRoot.HitAt(pixel) is not { } hit || InWorld(node) && hit.GetComponent<UICity>() is not null)
            {
                if (InWorld(node)) return pixel;
                continue;
            }
            // a label is touched through the button that it stands on
            if (IsIn(hit, node) || node.GetComponentInChildren<TouchArea>() is null && IsIn(node, hit)) return pixel;
        }
        return null;
    }

    static bool IsIn(Node? inner, Node outer)
    {
        while (inner != null && inner != outer) inner = inner.Parent;
        return inner != null;
    }

    /// <summary>Townspeople, monsters and other bodies are touched where the interface leaves them free.</summary>
    static bool InWorld(Node node) =>
        node.GetComponentInChildren<BoxCollider>() != null && node.GetComponentInParent<UIRoot>() == null;

    static Vector2 Middle(Node node)
    {
        if (InWorld(node))
        {
            if (Camera.Main is not { } camera) return new(-1);
            var seen = camera.WorldToViewport(node.GetComponentInChildren<BoxCollider>()!.Bounds.Center);
            return seen.Z > 0 ? new(seen.X * Screen.Width, seen.Y * Screen.Height) : new(-1);
        }
        var root = node.GetComponentInParent<UIRoot>() ?? UIRoot.Current;
        if (root == null) return new(-1);
        var center = node.GetComponentInChildren<TouchArea>() is { } area ? area.Node.ToWorld(new(area.Area.Center, 0))
            : node.GetComponent<Widget>() is { } widget
            ? widget.Node.ToWorld(new(widget.Box.Corner + widget.Box.Size / 2, 0)) : node.Position;
        return root.ToPixel(center);
    }

    /// <summary>True when a label that the player sees has this text in it.</summary>
    public static bool Reads(string text)
    {
        foreach (var root in UIRoot.All)
            foreach (var label in root.Node.GetComponentsInChildren<Label>())
                if (label.IsVisible
                    && Markup.Strip(label.Text).Replace('\n', ' ').Contains(text, StringComparison.OrdinalIgnoreCase))
                    return true;
        return false;
    }
}
