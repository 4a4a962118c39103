using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Keeps objects that were used up, switched off, and hands them out again in place of new ones.
/// Only templates with a pool take part.</summary>
public sealed class ObjectPool : ComponentSingleton<ObjectPool>
{
    /// <summary>The free objects of each template.</summary>
    readonly Dictionary<int, Queue<Node>> objectLookup = [];
    /// <summary>The template of each object that is out.</summary>
    readonly Dictionary<int, int> templateLookup = [];

    protected override void InitOnCreate() => _initialized = true;
    protected override void DestroyInSingleton() => Clear();

    public void CreatePool(Template template)
    {
        if (!objectLookup.ContainsKey(template.InstanceID)) objectLookup.Add(template.InstanceID, new());
    }

    public Node Spawn(Template template, Vector3 position = default) =>
        Spawn(template, position, Quaternion.Identity, recycle: true);

    /// <summary>An object at a place in the world: a free one if there is any and recycle allows it.</summary>
    public Node Spawn(Template template, Vector3 position, Quaternion rotation, bool recycle)
    {
        if (!objectLookup.TryGetValue(template.InstanceID, out var free))
            return template.Instantiate(position, rotation);
        while (recycle && free.TryDequeue(out var old))
        {
            if (old.IsDestroyed) continue;
            old.SetParent(null);
            (old.LocalPosition, old.LocalRotation) = (position, rotation);
            old.SetActive(true);
            templateLookup[old.InstanceID] = template.InstanceID;
            return old;
        }
        var made = template.Instantiate(position, rotation);
        templateLookup[made.InstanceID] = template.InstanceID;
        return made;
    }

    /// <summary>Takes an object back; one that no pool gave out is destroyed.</summary>
    public void Recycle(Node instance)
    {
        if (!templateLookup.Remove(instance.InstanceID, out int template)) { Destroy(instance); return; }
        objectLookup[template].Enqueue(instance);
        instance.SetParent(Node);
        instance.SetActive(false);
    }

    public int Count(Template template) => objectLookup.TryGetValue(template.InstanceID, out var free) ? free.Count : 0;

    /// <summary>Destroys all free objects and forgets those that are out.</summary>
    public void Clear()
    {
        foreach (var free in objectLookup.Values) foreach (var node in free) DestroyNow(node);
        objectLookup.Clear();
        templateLookup.Clear();
    }
}
