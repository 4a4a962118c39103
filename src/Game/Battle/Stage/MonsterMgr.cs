using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

public delegate void DelegateMobDead(NPC monster);
public delegate void DelegateMobDestroy(bool isKeyMob, int exp, int mobIndex);

/// <summary>
/// The monsters that live in a stage, and who of them stands where. Searches for many find the nearest first, and give
/// null for nobody. Who searches each frame brings a list to be filled.
/// </summary>
public sealed class MonsterMgr
{
    /// <summary>A monster has died; its body still lies there.</summary>
    public event DelegateMobDead? OnMobDead;
    /// <summary>A dead monster's body is gone.</summary>
    public event DelegateMobDestroy? OnMobDestroy;

    readonly List<NPC> _monsterList = [];
    public List<NPC> MonsterList => _monsterList;
    public int Count => _monsterList.Count;

    public void Add(NPC mob) => _monsterList.Add(mob);

    public void MobDead(NPC? monster)
    {
        if (IsMissing(monster)) return;
        _monsterList.Remove(monster!);
        if (!monster!.IsCalled) OnMobDead?.Invoke(monster);
    }

    /// <summary>Gives a dead monster's body back for the next one.</summary>
    public void Despawn(NPC? monster)
    {
        if (IsMissing(monster)) return;
        monster!.ShakeOff();
        monster.Node.Recycle();
        monster.IsCompleteDespawn = true;
        if (!monster.IsCalled) OnMobDestroy?.Invoke(monster.IsKeyMob, monster.CharProp.Exp, monster.MobIndex);
    }

    static bool IsMissing(NPC? monster)
    {
        if (monster != null) return false;
        Log.Warning("##[Warning] if (monster == null) ");
        return true;
    }

    public int GetKeyMonsterCount()
    {
        int count = 0;
        foreach (var monster in _monsterList) if (monster != null && monster.IsKeyMob) count++;
        return count;
    }

    public int GetKeyMonsterLiveCount()
    {
        int count = 0;
        foreach (var monster in _monsterList) if (monster != null && monster.IsKeyMob && !monster.IsDead()) count++;
        return count;
    }

    public int GetBossMonsterCount()
    {
        int count = 0;
        foreach (var monster in _monsterList)
            if (monster != null && monster.CharProp.Grade == CHARACTERGRADE.BOSS) count++;
        return count;
    }

    public NPC? FindNearestTarget(Vector3 pos, float distance) => Targets.Nearest(_monsterList, pos, distance);
    public NPC? FindNearestTargetInSameDir(Vector3 pos, Vector3 dir, float distance) =>
        Targets.Nearest(_monsterList, pos, distance, dir);

    /// <summary>The monster whose side is nearest along the stage. True when it stands on the ground and not
    /// too close.</summary>
    public bool FindNearestHorizontalTarget(out NPC? target, Vector3 pos, float minDistance,
        float maxDistance, float depth)
    {
        target = null;
        float least = Targets.Far;
        foreach (var monster in _monsterList)
        {
            if (monster == null || monster.IsDead()) continue;
            var at = monster.Node.Position;
            float edge = MathF.Abs(pos.X - at.X) - monster.CharCollider.Bounds.Extents.X;
            if (edge > least || edge > maxDistance || MathF.Abs(pos.Z - at.Z) > depth) continue;
            (target, least) = (monster, edge);
        }
        return target != null && least >= minDistance && !target.IsAir;
    }

    public List<TargetInfo>? FindTargetInCollider(BoxCollider collider, Vector3 pos, bool sort,
        List<TargetInfo>? reuse = null)
    {
        reuse?.Clear();
        Targets.InCollider(ref reuse, _monsterList, collider, pos);
        return sort ? Targets.Sorted(reuse) : reuse is { Count: > 0 } ? reuse : null;
    }

    public List<TargetInfo>? FindTargetInRange(Vector3 pos, float range, List<TargetInfo>? reuse = null)
    {
        reuse?.Clear();
        Targets.InRange(ref reuse, _monsterList, pos, range);
        return Targets.Sorted(reuse);
    }

    public List<TargetInfo>? FindTargetInMainCamera()
    {
        List<TargetInfo>? found = null;
        Targets.InMainCamera(ref found, _monsterList);
        return found;
    }

    public List<TargetInfo>? FindTargetByProjectile(Vector3 pos, float radius, List<TargetInfo>? reuse = null)
    {
        reuse?.Clear();
        Targets.ByProjectile(ref reuse, _monsterList, pos, radius);
        return Targets.Sorted(reuse);
    }
}
