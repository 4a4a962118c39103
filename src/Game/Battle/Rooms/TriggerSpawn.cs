using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Lets the waves of a room come when the player walks in: the next one starts when all of the one before
/// it are gone.</summary>
public sealed class TriggerSpawn : Component
{
    /// <summary>One wave: the places where it appears.</summary>
    public sealed class GroupSpawnMob : Component
    {
        public List<SpawnMob> ListGroupSpawnMob = [];
    }

    readonly List<GroupSpawnMob> _listGroupSpawnMob = [];
    BoxCollider? _box;
    bool _isUseTrigger;
    StageRoom? _parent;

    public BoxCollider? Box => TriggerBox.Of(this, ref _box);
    /// <summary>The waves that are left; the first is the present one.</summary>
    public List<GroupSpawnMob> GetGroupSpawnMobList() => _listGroupSpawnMob;
    public int GetCommonNPCLevel() => _parent != null ? _parent.GetCommonNPCLevel() : 0;

    /// <summary>Prepares the monsters of all waves. Without waves all places here are one.</summary>
    public void InitSpawn(StageRoom parent)
    {
        _parent = parent;
        Node.Tag = TriggerBox.Tag;
        _ = Box;
        if (_listGroupSpawnMob.Count == 0)
        {
            var all = Node.AddComponent<GroupSpawnMob>();
            Node.GetComponentsInChildren(all.ListGroupSpawnMob);
            _listGroupSpawnMob.Add(all);
        }
        foreach (var wave in _listGroupSpawnMob)
            foreach (var place in wave.ListGroupSpawnMob) if (place != null) place.CreateSpawnMonster(this);
    }

    /// <summary>Arms the trigger, once.</summary>
    public void ActiveTrigger(bool isActive)
    {
        if (_isUseTrigger) return;
        _isUseTrigger = true;
        if (Box is { } box) box.Enabled = true;
    }

    void OnTrigger(Node toucher)
    {
        if (toucher.Tag != "Player" || _listGroupSpawnMob.Count == 0) return;
        Start(_listGroupSpawnMob[0]);
        GameUIMgr.Inst.SendMessageTutorial("openEventByOnTrigger", Box);
        if (Box is { } box) box.Enabled = false;
    }

    static void Start(GroupSpawnMob wave)
    {
        foreach (var place in wave.ListGroupSpawnMob) if (place != null) place.OnSpawnMonster();
    }

    /// <summary>Starts the next wave when nobody of the present one is left or to come.</summary>
    public void CheckNextGroupSpawn()
    {
        if (_listGroupSpawnMob.Count == 0) return;
        foreach (var place in _listGroupSpawnMob[0].ListGroupSpawnMob)
            if (place != null && place.GetMonsterLiveCount() + place.GetStandbyMobCount() > 0) return;
        _listGroupSpawnMob.RemoveAt(0);
        if (_listGroupSpawnMob.Count > 0) Start(_listGroupSpawnMob[0]);
    }

    public void AllDespawn()
    {
        foreach (var wave in _listGroupSpawnMob)
            foreach (var place in wave.ListGroupSpawnMob) if (place != null) place.AllDespawn();
    }

    public int GetStandbyMobCount() => Sum(static place => place.GetStandbyMobCount());
    public int GetKeyMonsterCount() =>
        Sum(static place => place.GetKeyMonsterLiveCount() + place.GetStandbyKeyMobCount());
    public int GetStandbyBigBossCount() => Sum(static place => place.GetStandbyBigBossCount());
    public int GetStandbyMiddleBossCount() => Sum(static place => place.GetStandbyMiddleBossCount());

    int Sum(Func<SpawnMob, int> count)
    {
        int sum = 0;
        foreach (var wave in _listGroupSpawnMob)
            foreach (var place in wave.ListGroupSpawnMob) if (place != null) sum += count(place);
        return sum;
    }

    protected override void OnDestroy()
    {
        _listGroupSpawnMob.Clear();
        (_box, _parent) = (null, null);
    }
}
