/*
 * Finds characters for the fight by turning a target layer into the stage's lists of monsters,
 * allies and opponents and handing those to Targets, which does the measuring. Searches by range
 * and by camera look through a single list, while those by box, by missile and for the nearest one
 * combine every side that the layer means. A list brought by the caller is emptied first and then
 * filled, so its earlier results are gone after the next search.
 */
using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

// Who stands where, by side: a layer number of InGameMain. Who searches each frame brings a list to be filled.
public sealed partial class StageMgr
{
    /// <summary>
    /// The layer for all sides matches whichever side is asked about, so a row of separate ifs
    /// visits each list, while an else-if chain stops at the first.
    /// </summary>
    static bool Means(int targetLayer, int side) =>
        targetLayer == side || targetLayer == InGameMain.Inst.AllLayerNumber;

    /// <summary>Those within a distance, the nearest first. All sides mean the monsters here.</summary>
    public List<TargetInfo>? FindTargetInRange(int targetLayer, Vector3 pos, float range,
        List<TargetInfo>? reuse = null)
    {
        // Emptied before the layer is looked at, so a layer that fits no side leaves no old
        // targets behind.
        reuse?.Clear();
        // Monsters are asked about first, which is why all sides end here and never reach the
        // player characters below.
        if (Means(targetLayer, InGameMain.Inst.NPCLayerNumber))
            Targets.InRange(ref reuse, _monsterMgr.MonsterList, pos, range);
        else if (targetLayer == InGameMain.Inst.PCLayerNumber) Targets.InRange(ref reuse, _allyPCList, pos, range);
        else if (targetLayer == InGameMain.Inst.EnemyPCLayerNumber)
            Targets.InRange(ref reuse, _enemyPCList, pos, range);
        return Targets.Sorted(reuse);
    }

    /// <summary>Those in the picture. All sides mean the monsters here.</summary>
    public List<TargetInfo>? FindTargetInMainCamera(int targetLayer)
    {
        // Targets puts a list here by reference when there is something to give. It is returned
        // without sorting.
        List<TargetInfo>? found = null;
        if (Means(targetLayer, InGameMain.Inst.NPCLayerNumber))
            Targets.InMainCamera(ref found, _monsterMgr.MonsterList);
        else if (targetLayer == InGameMain.Inst.PCLayerNumber) Targets.InMainCamera(ref found, _allyPCList);
        else if (targetLayer == InGameMain.Inst.EnemyPCLayerNumber) Targets.InMainCamera(ref found, _enemyPCList);
        return found;
    }

    /// <summary>Those who touch a box: monsters, then allies, then opponents.</summary>
    public List<TargetInfo>? FindTargetInCollider(int targetLayer, BoxCollider collider, Vector3 pos, bool sort,
        List<TargetInfo>? reuse = null)
    {
        reuse?.Clear();
        // Where the present side's part of the list begins. With 3 monsters and 2 allies, the
        // monsters are sorted from 0 and the allies from 3, so sides never mix.
        int from = 0;
        if (Means(targetLayer, InGameMain.Inst.NPCLayerNumber))
        {
            Targets.InCollider(ref reuse, _monsterMgr.MonsterList, collider, pos);
            Sort();
        }
        if (Means(targetLayer, InGameMain.Inst.PCLayerNumber))
        {
            // The caller's place goes to the monster search alone; allies and opponents are
            // searched with null.
            Targets.InCollider(ref reuse, _allyPCList, collider, null);
            Sort();
        }
        if (Means(targetLayer, InGameMain.Inst.EnemyPCLayerNumber))
        {
            Targets.InCollider(ref reuse, _enemyPCList, collider, null);
            Sort();
        }
        return reuse is { Count: > 0 } ? reuse : null;

        void Sort()
        {
            // The result is dropped, because the sorting takes place in the list itself.
            if (sort) Targets.Sorted(reuse, from);
            // Moves on even without sorting, and stays 0 while there is no list yet.
            from = reuse?.Count ?? 0;
        }
    }

    /// <summary>Those whom a missile at a place would reach, the nearest first.</summary>
    public List<TargetInfo>? FindTargetByProjectile(int targetLayer, Vector3 pos, float radius,
        List<TargetInfo>? reuse = null)
    {
        reuse?.Clear();
        if (Means(targetLayer, InGameMain.Inst.NPCLayerNumber))
            Targets.ByProjectile(ref reuse, _monsterMgr.MonsterList, pos, radius);
        if (Means(targetLayer, InGameMain.Inst.PCLayerNumber))
            Targets.ByProjectile(ref reuse, _allyPCList, pos, radius);
        if (Means(targetLayer, InGameMain.Inst.EnemyPCLayerNumber))
            Targets.ByProjectile(ref reuse, _enemyPCList, pos, radius);
        // Sorted once over all sides together, unlike the box search, so an ally may come before a
        // monster.
        return Targets.Sorted(reuse);
    }

    public CommonChar? FindNearestTarget(int targetLayer, Vector3 pos, float distance) =>
        Nearest(targetLayer, pos, distance, null);
    public CommonChar? FindNearestTargetInSameDir(int targetLayer, Vector3 pos, Vector3 dir, float distance) =>
        Nearest(targetLayer, pos, distance, dir);

    /// <summary>
    /// Takes the nearest of each side and lets them compete in turn. A null direction searches all
    /// around.
    /// </summary>
    CommonChar? Nearest(int targetLayer, Vector3 pos, float distance, Vector3? dir)
    {
        CommonChar? best = null;
        if (Means(targetLayer, InGameMain.Inst.NPCLayerNumber))
            best = Targets.Nearest(_monsterMgr.MonsterList, pos, distance, dir);
        if (Means(targetLayer, InGameMain.Inst.PCLayerNumber))
            best = Nearer(best, Targets.Nearest(_allyPCList, pos, distance, dir), pos);
        if (Means(targetLayer, InGameMain.Inst.EnemyPCLayerNumber))
            best = Nearer(best, Targets.Nearest(_enemyPCList, pos, distance, dir), pos);
        return best;
    }

    /// <summary>
    /// Compares the distances between positions. With a monster at 4 and an ally at 3 the ally
    /// wins; at equal distance the earlier one stays, so monsters go before allies and allies
    /// before opponents. Null comes out when both are null.
    /// </summary>
    static CommonChar? Nearer(CommonChar? best, CommonChar? other, Vector3 pos) =>
        best == null || other != null && Vector3.Distance(pos, best.Node.Position) > Vector3.Distance(pos,
            other.Node.Position) ? other : best;
}
