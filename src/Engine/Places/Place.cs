using System.Numerics;

namespace Brightmere.Engine;

/// <summary>Puts a battle ground or a city around the scene while it is active, its middle where the object stands.
/// The ground lies at height 0; doors and breakable props become objects below this one.</summary>
public sealed class Place : Component
{
    PlaceData? data;

    /// <summary>A template names it ("Places/forest-3"), so that it is read together with the scene.</summary>
    public PlaceData? Data
    {
        get => data;
        set { data = value; if (ActiveAndEnabled) Enter(); }
    }

    /// <summary>What the hour lets through of the place's own light; figures keep theirs.</summary>
    public Vector3 Hour = Vector3.One;

    protected override void OnEnable() => Enter();
    protected override void OnDisable() { if (World.Place == data) World.Place = null; }

    void Enter()
    {
        for (int i = Node.Children.Count - 1; i >= 0; i--)
            if (Node.Children[i].GetComponent<Prop>() != null) DestroyNow(Node.Children[i]);
        World.Enter(data, Node.Position.X, Hour);
        foreach (var thing in World.Things)
        {
            var node = new Node(thing.Breaks ? "Breakable" : "Door", Node) { Position = Axes.Flip(thing.Position) };
            var prop = node.AddComponent<Prop>();
            prop.Thing = thing;
            var box = node.AddComponent<BoxCollider>();
            (box.Size, box.Center) = thing.Breaks ? (new(.8f, .9f, .8f), new(0, .45f, 0))
                : (new Vector3(.5f, 3.2f, 4), new Vector3(0, 1.6f, 0));
        }
    }
}

/// <summary>A door or a breakable prop of the place.</summary>
public sealed class Prop : Component
{
    internal Thing? Thing;

    /// <summary>Doors open, all else breaks.</summary>
    public bool Breaks => Thing is { Breaks: true };
    public bool Broken => Thing is { Broken: true };

    /// <summary>Bursts it away from a blow. Its pieces stay on the ground.</summary>
    public void Break(Vector3 blow) => Thing?.Break(Axes.Flip(blow));
    /// <summary>Lets a door sink into the ground.</summary>
    public void Open() => Thing?.Open();
    public void Close() => Thing?.Close();
    /// <summary>Puts a door in place without its way there.</summary>
    public void Set(bool open) => Thing?.Set(open);

    protected override void OnEnable() { if (Thing != null) Thing.Hidden = false; }
    protected override void OnDisable() { if (Thing != null) Thing.Hidden = true; }
}
