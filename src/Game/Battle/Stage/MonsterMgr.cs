using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

public delegate void DelegateMobDead(NPC monster);
public delegate void DelegateMobDestroy(bool isKeyMob, int exp, int mobIndex);

/// <summary>The monsters that live in a stage, and who of them stands where. Searches that find nobody give null.</summary>
public sealed partial class MonsterMgr
{
    /// <summary>A monster has died; its body still lies there.</summary>
    public event DelegateMobDead? OnMobDead;
    /// <summary>A dead monster's body is gone.</summary>
    public event DelegateMobDestroy? OnMobDestroy;

    readonly List<NPC> _monsterList = [];
    public List<NPC> MonsterList => _monsterList;
    public int Count => _monsterList.Count;

    public void Add(NPC mob) => _monsterList.Add(mob);
    public void MobDead(NPC? monster) { if (monster != null && _monsterList.Remove(monster)) OnMobDead?.Invoke(monster); }
    public void Despawn(NPC? monster) { if (monster != null) OnMobDestroy?.Invoke(false, 0, 0); }
    public int GetKeyMonsterCount() => 0;
    public int GetKeyMonsterLiveCount() => 0;
    public int GetBossMonsterCount() => 0;
    public NPC? FindNearestTarget(Vector3 pos, float distance) => null;
    public NPC? FindNearestTargetInSameDir(Vector3 pos, Vector3 dir, float distance) => null;
    public bool FindNearestHorizontalTarget(out NPC? target, Vector3 pos, float minDistance, float maxDistance, float depth) { target = null; return false; }
    public List<TargetInfo>? FindTargetInCollider(BoxCollider collider, Vector3 pos, bool sort) => null;
    public List<TargetInfo>? FindTargetInRange(Vector3 pos, float range) => null;
    public List<TargetInfo>? FindTargetInMainCamera() => null;
    public List<TargetInfo>? FindTargetByProjectile(Vector3 pos, float radius) => null;
}
