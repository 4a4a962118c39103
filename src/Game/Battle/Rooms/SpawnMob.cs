using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>
/// A place where monsters appear. They are all made beforehand and wait out of sight, as active objects:
/// rooms count them. The timer decides who comes when.
/// </summary>
public sealed class SpawnMob : Component
{
    public enum SPAWN_TIMER { SameTime, SeriesAfterDeath, RandomAfterDeath, SeriesAfterSpawn, RandomAfterSpawn }
    public enum SPAWN_DIRECTION { Left, Right }
    public enum NPC_TYPE { None, KeyMob, Boss }

    /// <summary>A monster of the place. A template writes it as its kind, then what differs from the usual:
    /// "101000 KeyMob Right 0.5".</summary>
    public sealed class SpawnMobInfo
    {
        public NPC? Monster;
        /// <summary>The id of its row without the level of the stage.</summary>
        public int NPCID = -1;
        public NPC_TYPE NPCType;
        public SPAWN_DIRECTION Dir;
        public float DelayTime;

        public static SpawnMobInfo Parse(string text, IFormatProvider format)
        {
            var info = new SpawnMobInfo();
            foreach (string word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                if (info.NPCID == -1) info.NPCID = int.Parse(word, format);
                else if (float.TryParse(word, format, out float delay)) info.DelayTime = delay;
                else if (Enum.TryParse(word, out NPC_TYPE type)) info.NPCType = type;
                else info.Dir = Enum.Parse<SPAWN_DIRECTION>(word);
            return info;
        }
    }

    const float Tick = 0.2f;
    static readonly Vector3 outOfSight = new(0, 100, 0);

    readonly SPAWN_TIMER _spawnTimerType;
    readonly bool _repeat;
    readonly List<SpawnMobInfo> _mobTemplateList = [];
    readonly List<SpawnMobInfo> _standbyMobList = [], _listLiveMob = [];
    SpawnMobInfo? _lastSpawnMobInfo, _next;
    bool _onSpawn;
    Vector3 _originPos;
    TriggerSpawn? _parent;

    static MonsterMgr Monsters => StageMgr.Inst.MonsterMgr;
    bool InTurn => _spawnTimerType is SPAWN_TIMER.SeriesAfterDeath or SPAWN_TIMER.SeriesAfterSpawn;

    /// <summary>Makes all monsters of the place and lets them wait.</summary>
    public void CreateSpawnMonster(TriggerSpawn parent)
    {
        if (_parent == null) Monsters.OnMobDead += Forget;
        _parent = parent;
        _originPos = Node.Position;
        foreach (var entry in _mobTemplateList)
        {
            int id = entry.NPCID + (GameMgr.Inst.Mode.MonsterLevel ?? parent.GetCommonNPCLevel());
            if (DataMgr.Inst.GetNPCData(id) is not { } row)
            {
                Log.Warning($"##[Warning][SpawnMob]if (NPCData == null) : {id}");
                continue;
            }
            if (ResourceMgr.Inst.LoadNPC(row.ContentPackName, row.CodeName, _originPos,
                Quaternion.Identity, true) is not { } monster)
            {
                Log.Warning($"##[Warning][SpawnMob]LoadNPC Fail MobIndex : {id}");
                continue;
            }
            monster.InitData(id);
            if (entry.Dir == SPAWN_DIRECTION.Right) monster.ViewRight(); else monster.ViewLeft();
            monster.IsKeyMob = entry.NPCType == NPC_TYPE.KeyMob;
            monster.Node.Position = outOfSight;
            monster.SpawnReady();
            _standbyMobList.Add(new()
            {
                Monster = monster, NPCType = entry.NPCType, Dir = entry.Dir, DelayTime = entry.DelayTime
            });
        }
    }

    /// <summary>The dead don't count here when their bodies are used again.</summary>
    void Forget(NPC dead)
    {
        _listLiveMob.RemoveAll(entry => entry.Monster == dead);
        if (_lastSpawnMobInfo is { } last && last.Monster == dead) _lastSpawnMobInfo = null;
    }

    /// <summary>Lets them come, once.</summary>
    public void OnSpawnMonster()
    {
        if (_onSpawn || _standbyMobList.Count == 0) return;
        _onSpawn = true;
        if (_spawnTimerType == SPAWN_TIMER.SameTime) { CallRepeating(nameof(SameTime), 0, Tick); return; }
        Choose(null);
        if (_spawnTimerType is SPAWN_TIMER.SeriesAfterDeath or SPAWN_TIMER.RandomAfterDeath)
            CallRepeating(nameof(RandomAfterDeath), 0, Tick);
        else CallLater(nameof(AfterSpawn), _next!.DelayTime);
    }

    void SameTime()
    {
        if (_standbyMobList.Count == 0) { CancelCalls(nameof(SameTime)); return; }
        for (int i = _standbyMobList.Count - 1; i >= 0; i--)
        {
            var entry = _standbyMobList[i];
            entry.DelayTime -= Tick;
            if (entry.DelayTime <= 0) SpawnMonster(entry);
        }
    }

    /// <summary>The next one comes when the one before it is dead.</summary>
    void RandomAfterDeath()
    {
        if (_standbyMobList.Count == 0) { CancelCalls(nameof(RandomAfterDeath)); return; }
        if (_lastSpawnMobInfo is { } last && last.Monster != null && !last.Monster.IsDead()) return;
        if (_next is null) Choose(null);
        if (_next is not { } entry || (entry.DelayTime -= Tick) > 0) return;
        SpawnMonster(entry);
        Choose(entry);
    }

    void AfterSpawn()
    {
        if (_standbyMobList.Count == 0) return;
        if (_next is null) Choose(null);
        var released = _next!;
        SpawnMonster(released);
        Choose(released);
        // in turn, each one's delay is the wait after it
        CallLater(nameof(AfterSpawn), InTurn || _next is null ? released.DelayTime : _next.DelayTime);
    }

    /// <summary>Decides who comes next of those that stay when one has left.</summary>
    void Choose(SpawnMobInfo? leaving)
    {
        int gone = leaving is null ? -1 : _standbyMobList.IndexOf(leaving),
            count = _standbyMobList.Count - (gone < 0 ? 0 : 1);
        int index = count < 2 || InTurn ? 0 : RandomNumber.Inst.Next(0, count - 1);
        _next = count == 0 ? null : _standbyMobList[gone >= 0 && index >= gone ? index + 1 : index];
    }

    /// <summary>Brings a waiting monster into the fight.</summary>
    public void SpawnMonster(SpawnMobInfo entry) => StartRoutine(Release(entry));

    IEnumerator<Wait> Release(SpawnMobInfo entry)
    {
        var monster = entry.Monster;
        if (monster == null) { _standbyMobList.Remove(entry); yield break; }
        monster.Node.Position = _originPos;
        monster.Node.SetActive(true);
        yield return Wait.Frame;
        if (!InGameMain.Inst.IsGameStart || !_standbyMobList.Remove(entry)) yield break;
        monster.SpawnAnim();
        // a boss fills more of the picture
        if (monster.CharProp.Grade == CHARACTERGRADE.BOSS) CameraController.Inst.ChangeZoomMode(12.9f, 4, 0);
        Monsters.Add(monster);
        _lastSpawnMobInfo = entry;
        _listLiveMob.Add(entry);
        if (_standbyMobList.Count == 0 && _repeat && _parent != null) CreateSpawnMonster(_parent);
    }

    /// <summary>Takes away all who still wait.</summary>
    public void AllDespawn()
    {
        for (int i = _standbyMobList.Count - 1; i >= 0; i--)
        {
            var monster = _standbyMobList[i].Monster;
            if (monster == null) continue;
            monster.Initialized = false;
            monster.Node.Recycle();
            _standbyMobList.RemoveAt(i);
        }
    }

    public int GetMonsterLiveCount() => CountLive(onlyKeys: false);
    public int GetKeyMonsterLiveCount() => CountLive(onlyKeys: true);
    public int GetStandbyMobCount() => CountStandby(onlyKeys: false);
    public int GetStandbyKeyMobCount() => CountStandby(onlyKeys: true);
    public int GetStandbyBigBossCount() => CountStandby(CHARACTERGRADE.BOSS);
    public int GetStandbyMiddleBossCount() => CountStandby(CHARACTERGRADE.ACE);

    int CountLive(bool onlyKeys)
    {
        int count = 0;
        if (Node.ActiveInHierarchy)
            foreach (var entry in _listLiveMob)
                if (entry.Monster != null && !entry.Monster.IsDead() && entry.Monster.CurStatus != STATUS.NONE
                    && entry.Monster.Node.ActiveInHierarchy
                    && (!onlyKeys || entry.Monster.IsKeyMob)) count++;
        return count;
    }

    int CountStandby(bool onlyKeys)
    {
        int count = 0;
        if (Node.ActiveInHierarchy)
            foreach (var entry in _standbyMobList)
                if (entry.Monster != null && entry.Monster.Node.ActiveInHierarchy
                    && (!onlyKeys || entry.Monster.IsKeyMob))
                    count++;
        return count;
    }

    int CountStandby(CHARACTERGRADE grade)
    {
        int count = 0;
        if (Node.ActiveInHierarchy)
            foreach (var entry in _standbyMobList)
                if (entry.Monster != null && entry.Monster.CharProp.Grade == grade) count++;
        return count;
    }

    protected override void OnDestroy()
    {
        if (_parent != null && StageMgr.Current is { } stage) stage.MonsterMgr.OnMobDead -= Forget;
        _standbyMobList.Clear();
        _listLiveMob.Clear();
        (_parent, _lastSpawnMobInfo, _next) = (null, null, null);
    }
}
