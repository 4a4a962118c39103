using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The spirits that wait around a character until a skill sends them out.
/// A moving body has a place for each.</summary>
public sealed class DarkQuelmStorage : Component
{
    const float DegreesASecond = 70;

    public Template? _mainAnimBody, _quelmObj;
    readonly List<Node> _slots = [], _instQuelmObjs = [];
    Node? _instMainAnimBody;

    protected override void OnStart()
    {
        _instMainAnimBody = Hang(_mainAnimBody, Node);
        _slots.Clear();
        if (_instMainAnimBody != null) FindSlots(_instMainAnimBody);
        Refill();
    }

    protected override void OnUpdate()
    {
        if (_instMainAnimBody != null) _instMainAnimBody.Rotate(Vector3.UnitY, DegreesASecond * Clock.Delta);
    }

    void FindSlots(Node node)
    {
        if (node.Name.Contains("quelm_dummy")) _slots.Add(node);
        foreach (var child in node.Children) FindSlots(child);
    }

    static Node? Hang(Template? template, Node place)
    {
        var node = ResourceMgr.LoadTemplateObject(template, true);
        if (node == null) return null;
        node.SetParent(place, keepWorld: false);
        (node.LocalPosition, node.LocalScale, node.LocalRotation) = (Vector3.Zero, Vector3.One, Quaternion.Identity);
        return node;
    }

    public int GetQuelmCount() => _instQuelmObjs.Count;

    /// <summary>Lets a spirit go from its place; whoever asks for it sends it back to its pool.</summary>
    public Node? GetQuelm(int index)
    {
        if ((uint)index >= _instQuelmObjs.Count || _instQuelmObjs[index] is var quelm && quelm == null) return null;
        quelm.SetParent(null);
        return quelm;
    }

    public void Refill()
    {
        _instQuelmObjs.Clear();
        for (int i = 0; i < _slots.Count; i++)
        {
            if (Hang(_quelmObj, _slots[i]) is not { } quelm) continue;
            quelm.Name = "DarkQuelm" + i;
            _instQuelmObjs.Add(quelm);
        }
    }
}
