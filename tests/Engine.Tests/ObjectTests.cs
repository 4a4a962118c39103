using System.Numerics;

namespace Brightmere.Engine.Tests;

public sealed class ObjectTests : EngineTest
{
    [Fact]
    public void Callbacks_come_in_their_order()
    {
        var node = new Node("a");
        var teller = node.AddComponent<Teller>();
        Assert.Equal("a.create a.enable", Heard());
        teller.CallLater("Called", 0);
        teller.StartRoutine(Steps(teller));
        Frames(1);
        Assert.Equal("a.start a.update a.called a.routine a.late", Heard());
        node.SetActive(false);
        Frames(1);
        node.SetActive(true);
        Frames(1);
        Assert.Equal("a.disable a.enable a.update a.late", Heard());
        EngineObject.Destroy(node);
        Assert.True(node != null);
        Frames(1);
        Assert.Equal("a.update a.late a.disable a.destroy", Heard());
        Assert.True(node == null && teller == null);

        static IEnumerator<Wait> Steps(Teller t) { yield return Wait.Frame; Teller.Told.Add("a.routine"); }
    }

    [Fact]
    public void Objects_that_come_and_go_inside_a_frame_disturb_nobody()
    {
        var nodes = "abcd".Select(n => new Node(n.ToString())).ToArray();
        var tellers = nodes.Select(n => n.AddComponent<Teller>()).ToArray();
        Frames(1);
        Told.Clear();
        tellers[1].AtUpdate = () =>
        {
            EngineObject.DestroyNow(nodes[0]);
            EngineObject.DestroyNow(nodes[2]);
            tellers[1].AtUpdate = null;
            new Node("e").AddComponent<Teller>();
        };
        Frames(1);
        Assert.Equal("a.update b.update a.disable a.destroy c.disable c.destroy e.create e.enable d.update e.start " +
            "b.late d.late e.late", Heard());
        Frames(1);
        Assert.Equal("b.update d.update e.update b.late d.late e.late", Heard());
    }

    [Fact]
    public void A_parent_switches_its_children_and_a_component_may_switch_itself_off_at_once()
    {
        var parent = new Node("p");
        var child = new Node("c", parent);
        var teller = child.AddComponent<Teller>();
        parent.SetActive(false);
        Assert.True(child.ActiveSelf && !child.ActiveInHierarchy);
        Told.Clear();
        teller.AtEnable = () => child.SetActive(false);
        parent.SetActive(true);
        Assert.Equal("c.enable c.disable", Heard());
        Assert.False(teller.ActiveAndEnabled);
        Frames(1);
        Assert.Equal("", Heard());
    }

    [Fact]
    public void Messages_reach_private_methods_by_name_on_inactive_objects_too()
    {
        var node = new Node("m");
        node.AddComponent<Teller>();
        node.SetActive(false);
        Told.Clear();
        node.Send("Hit", 3);
        node.Send("Hit");
        node.Send("Hit", (short)4);
        node.Send("Called", 5);
        node.Send("Nobody", 6);
        Assert.Equal("m.hit3 m.hit0 m.hit4 m.called", Heard());
    }

    [Fact]
    public void Poses_keep_or_drop_the_place_in_the_world()
    {
        var parent = new Node("p") { LocalPosition = new(10, 0, 0), LocalEuler = new(0, 90, 0), LocalScale = new(2) };
        var child = new Node("c") { LocalPosition = new(1, 2, 3) };
        child.SetParent(parent);
        Near(new(1, 2, 3), child.Position);
        Near(Vector3.One, child.WorldScale);
        Near(Vector3.UnitZ, child.Forward);
        child.SetParent(null); child.LocalPosition = new(1, 0, 0); child.SetParent(parent, keepWorld: false);
        Near(parent.ToWorld(new(1, 0, 0)), child.Position);
        child.Forward = new(-1, 0, 0);
        Near(new(-1, 0, 0), child.Forward);
        Assert.Throws<InvalidOperationException>(() => parent.SetParent(child));
        foreach (var euler in new Vector3[] { new(0, 0, 0), new(20, 130, 0), new(340, 10, 50), new(90, 30, 0) })
            Near(euler, Geometry.ToEuler(Geometry.FromEuler(euler)), .05f);
    }

    static void Near(Vector3 wanted, Vector3 got, float within = 1e-4f) =>
        Assert.True(Vector3.Distance(wanted, got) < within, $"wanted {wanted}, got {got}");

    [Fact]
    public void Rays_hit_the_nearest_box_first_and_never_one_around_their_start()
    {
        BoxCollider Box(string name, float x, int layer = 0)
        {
            var box = new Node(name) { LocalPosition = new(x, 0, 0), Layer = layer }.AddComponent<BoxCollider>();
            box.Size = new(2, 2, 4);
            return box;
        }
        var (around, far, near) = (Box("around", 0), Box("far", 9), Box("near", 5, 8));
        var hits = new List<RaycastHit>();
        Assert.Equal(2, Physics.RaycastAll(default, Vector3.UnitX, 20, hits));
        Assert.Equal(["near", "far"], hits.Select(h => h.Node.Name));
        Assert.Equal(4, hits[0].Distance, 3);
        Assert.Equal("near", Physics.Raycast(default, Vector3.UnitX, 20, 1 << 8)!.Value.Node.Name);
        near.Node.LocalEuler = new(0, 90, 0);
        Assert.Equal(3, Physics.Raycast(default, Vector3.UnitX, 20)!.Value.Distance, 3);
        near.Enabled = false;
        Assert.Equal(1, Physics.RaycastAll(default, Vector3.UnitX, 20, hits));
        Assert.True(around.Bounds.Intersects(new(new(2, 0, 0), Vector3.One)));
        Assert.Equal(9, far.Bounds.Center.X);
    }
}
