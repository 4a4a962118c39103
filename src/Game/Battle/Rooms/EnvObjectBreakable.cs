using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Breaks after some blows: one of the place's props, or a thing with looks of its own.</summary>
public sealed class EnvObjectBreakable : EnvObject
{
    static readonly List<EnvObjectBreakable> standing = [];

    readonly Template?[] _templates = [];
    float _maxHp = 2;
    readonly List<Node?> _meshObjectList = [];
    float _hp;

    public float MaxHp { set => _hp = _maxHp = value; }

    protected override void OnEnable() => standing.Add(this);
    protected override void OnDisable() => standing.Remove(this);

    protected override void OnStart()
    {
        base.OnStart();
        Node.Tag = "Untagged";
        foreach (var look in _templates)
        {
            if (look == null) Log.Info("[InstantiateInParent]Is Null");
            var node = ResourceMgr.LoadTemplateObject(look, true);
            if (node != null) node.SetParent(Node, keepWorld: false);
            _meshObjectList.Add(node);
        }
        _hp = _maxHp;
        ChangeTemplateByIndex(0);
    }

    /// <summary>Shows one of its looks; past the end the last.</summary>
    public void ChangeTemplateByIndex(int index)
    {
        for (int i = 0; i < _meshObjectList.Count; i++)
            if (_meshObjectList[i] != null)
                _meshObjectList[i]!.SetActive(i == Math.Min(index, _meshObjectList.Count - 1));
    }

    public override void OnApplyDamage(DamageInfo damageInfo)
    {
        if (_hp <= 0) return;
        _hp -= damageInfo.SkillDmgRate;
        if (_hp > 0) return;
        if (Node.GetComponent<Prop>() is { } prop)
        {
            // the pieces stay on the ground
            float way = damageInfo.Attacker != null && damageInfo.Attacker.Node.Position.X > Node.Position.X ? -1 : 1;
            prop.Break(new Vector3(way * 2.4f, 0, 0));
            if (_collider != null) _collider.Enabled = false;
            Enabled = false;
        }
        else OnDestroyObject();
    }

    public override void OnDestroyObject() => Destroy(Node);

    /// <summary>Lets a blow strike whatever stands in a box.</summary>
    public static void HitAll(in Bounds box, DamageInfo damageInfo)
    {
        for (int i = standing.Count - 1; i >= 0; i--)
            if (standing[i]._collider != null && standing[i]._collider!.Bounds.Intersects(box))
                standing[i].Node.Send(nameof(OnApplyDamage), damageInfo);
    }
}
