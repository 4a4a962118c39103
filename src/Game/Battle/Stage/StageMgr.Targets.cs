using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

// Who stands where, by side: a layer number of InGameMain.
public sealed partial class StageMgr
{
    static bool Means(int targetLayer, int side) => targetLayer == side || targetLayer == InGameMain.Inst.AllLayerNumber;

    /// <summary>Those within a distance, the nearest first. All sides mean the monsters here.</summary>
    public List<TargetInfo>? FindTargetInRange(int targetLayer, Vector3 pos, float range) => Targets.Sorted(
        Means(targetLayer, InGameMain.Inst.NPCLayerNumber) ? _monsterMgr.FindTargetInRange(pos, range)
        : targetLayer == InGameMain.Inst.PCLayerNumber ? Targets.InRange(_allyPCList, pos, range)
        : targetLayer == InGameMain.Inst.EnemyPCLayerNumber ? Targets.InRange(_enemyPCList, pos, range) : null);

    /// <summary>Those in the picture. All sides mean the monsters here.</summary>
    public List<TargetInfo>? FindTargetInMainCamera(int targetLayer) =>
        Means(targetLayer, InGameMain.Inst.NPCLayerNumber) ? _monsterMgr.FindTargetInMainCamera()
        : targetLayer == InGameMain.Inst.PCLayerNumber ? Targets.InMainCamera(_allyPCList)
        : targetLayer == InGameMain.Inst.EnemyPCLayerNumber ? Targets.InMainCamera(_enemyPCList) : null;

    /// <summary>Those who touch a box: monsters, then allies, then opponents.</summary>
    public List<TargetInfo>? FindTargetInCollider(int targetLayer, BoxCollider collider, Vector3 pos, bool sort)
    {
        List<TargetInfo>? found = null;
        if (Means(targetLayer, InGameMain.Inst.NPCLayerNumber)) found = _monsterMgr.FindTargetInCollider(collider, pos, sort);
        if (Means(targetLayer, InGameMain.Inst.PCLayerNumber))
        {
            var allies = Targets.InCollider(_allyPCList, collider, null);
            found = Targets.Join(found, sort && found is null ? Targets.Sorted(allies) : allies);
        }
        if (Means(targetLayer, InGameMain.Inst.EnemyPCLayerNumber))
        {
            var opponents = Targets.InCollider(_enemyPCList, collider, null);
            found = Targets.Join(found, sort ? Targets.Sorted(opponents) : opponents);
        }
        return found;
    }

    /// <summary>Those whom a missile at a place would reach, the nearest first.</summary>
    public List<TargetInfo>? FindTargetByProjectile(int targetLayer, Vector3 pos, float radius)
    {
        List<TargetInfo>? found = null;
        if (Means(targetLayer, InGameMain.Inst.NPCLayerNumber)) found = _monsterMgr.FindTargetByProjectile(pos, radius);
        if (Means(targetLayer, InGameMain.Inst.PCLayerNumber)) found = Targets.Join(found, Targets.ByProjectile(_allyPCList, pos, radius));
        if (Means(targetLayer, InGameMain.Inst.EnemyPCLayerNumber)) found = Targets.Join(found, Targets.ByProjectile(_enemyPCList, pos, radius));
        return Targets.Sorted(found);
    }

    public CommonChar? FindNearestTarget(int targetLayer, Vector3 pos, float distance) => Nearest(targetLayer, pos, distance, null);
    public CommonChar? FindNearestTargetInSameDir(int targetLayer, Vector3 pos, Vector3 dir, float distance) => Nearest(targetLayer, pos, distance, dir);

    CommonChar? Nearest(int targetLayer, Vector3 pos, float distance, Vector3? dir)
    {
        CommonChar? best = null;
        if (Means(targetLayer, InGameMain.Inst.NPCLayerNumber)) best = Targets.Nearest(_monsterMgr.MonsterList, pos, distance, dir);
        if (Means(targetLayer, InGameMain.Inst.PCLayerNumber)) best = Nearer(best, Targets.Nearest(_allyPCList, pos, distance, dir), pos);
        if (Means(targetLayer, InGameMain.Inst.EnemyPCLayerNumber)) best = Nearer(best, Targets.Nearest(_enemyPCList, pos, distance, dir), pos);
        return best;
    }

    static CommonChar? Nearer(CommonChar? best, CommonChar? other, Vector3 pos) =>
        best == null || other != null && Vector3.Distance(pos, best.Node.Position) > Vector3.Distance(pos, other.Node.Position) ? other : best;
}
