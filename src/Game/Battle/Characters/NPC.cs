using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game;

public delegate void delegateOnKill();

/// <summary>A monster. Its object is used again after its death.</summary>
public sealed partial class NPC : CommonChar
{
    public event delegateOnKill? OnKill;
    /// <summary>Who cries at every blow is heard no more.</summary>
    const float Talkative = .4f;
    /// <summary>Who leads the others stands out among them.</summary>
    const float LeaderSize = 1.35f;
    int _mobIndex;
    bool _isAngryModeBlink = true, _isAngryModeAnim;
    AINPC? _aiNPC;

    /// <summary>Its death counts for the stage's end.</summary>
    public bool IsKeyMob { get; set; }
    public int MobIndex => _mobIndex;
    /// <summary>A hero has called it: it belongs to no stage, and its end decides nothing.</summary>
    public bool IsCalled => _characterProperty is { Faction: FACTIONTYPE.FRIEND };
    /// <summary>It was called by an opponent in the arena.</summary>
    public bool IsOpponents;
    /// <summary>It fights on the player's side.</summary>
    public bool IsFriend => IsCalled && !IsOpponents;
    /// <summary>Its body is back in the pool.</summary>
    public bool IsCompleteDespawn;

    protected override void initOnCreate() => initBaseMesh("basebody");

    /// <summary>Makes it the monster of a row. False while it still is one, or without such a row.</summary>
    public bool InitData(int index)
    {
        if (_initialized) return false;
        _mobIndex = index;
        IsCompleteDespawn = IsOpponents = IsKeyMob = false;
        if (DataMgr.Inst.GetNPCData(index) is not { } row)
        {
            Log.Warning($"##[Warning]## Invalid NPC ID : {index}");
            return false;
        }
        ClearStates();
        (_isAngryModeAnim, SpeedInAI) = (false, 0);
        CharCollider.Enabled = true;
        _characterProperty = new(row) { Relation = RELATION_TYPE.Enemy };
        Node.Layer = row.Faction == FACTIONTYPE.FRIEND ? InGameMain.Inst.EnemyPCLayerNumber
            : InGameMain.Inst.NPCLayerNumber;
        ColliderPassBlockGrade = row.ColliderPassGrade;
        Node.LocalScale = row.CharacterGrade == CHARACTERGRADE.ELITE ? new(LeaderSize) : Vector3.One;
        OnChangeHP = null;
        CurLife = 0; // its entry gives it life
        OnChangeHP = changeHPBar;
        if (row.MoveType != MOVETYPE.FIXTURE && StageMgr.Inst.StageRoomMgr is var rooms && rooms != null)
            CheckBattleArea = rooms.CheckBattleArea;
        createAI(row);
        OnKill = InGameUIHandler.Inst.OnNPCKill;
        OnDamage = InGameUIHandler.Inst.OnDamageToNPC;
        addRendererList();
        return true;
    }

    void createAI(NPCData row)
    {
        if (_aiNPC != null)
        {
            OnChangeHP += _aiNPC.OnChangeHP;
            return;
        }
        int name = row.CodeName.LastIndexOf('/') + 1;
        var settings = ResourceMgr.Inst.LoadAiData("aidata",
            "AIData/" + row.CodeName.Insert(name, "aidata_").ToLowerInvariant(), ".asset");
        _aiNPC = Node.AddComponent<AINPC>();
        _aiNPC.Init(settings ?? new(), this);
    }

    /// <summary>Lets it enter the battle.</summary>
    public void SpawnAnim()
    {
        UpdateDefaultMaterialColor();
        SpawnAction();
        if (_characterProperty.Grade > CHARACTERGRADE.NORMAL) InGameUIHandler.Inst.ShowBossName(this);
        if (_aiNPC != null) _aiNPC.OnStart();
        _initialized = true;
    }

    /// <summary>It comes with a part of its life; what it has lost before doesn't exhaust it.</summary>
    public void EnterWith(float life)
    {
        CurLife = life;
        if (_aiNPC != null) _aiNPC.Rest();
    }

    public override void AIReset()
    {
        if (_aiNPC == null) return;
        _aiNPC.AIReset();
        _aiNPC.CurSkillDelete();
    }

    public override void AIRun(bool isOn, bool resetAI) { if (_aiNPC != null) _aiNPC.AIRun(isOn, resetAI); }

    public override void Cry(Voice what, bool must = false)
    {
        if (what == Voice.Death || RandomNumber.Inst.NextFloat() <= Talkative || must) base.Cry(what, must);
    }

    protected override void onDeathEvent()
    {
        if (!IsCalled)
        {
            StageMgr.Inst.TotalMonsterKillCount++;
            OnKill?.Invoke();
        }
        AIRun(false, true);
        CancelCalls(nameof(angryModeBlink));
    }

    public override void Despawn(float duration)
    {
        StageMgr.Inst.MonsterMgr.MobDead(this);
        _initialized = false;
        if (duration <= 0) StageMgr.Inst.MonsterMgr.Despawn(this);
        else CallLater(nameof(despawnAfterDuration), duration);
    }

    void despawnAfterDuration() { if (StageMgr.Inst != null) StageMgr.Inst.MonsterMgr.Despawn(this); }

    /// <summary>It rages, and does nothing else meanwhile.</summary>
    public override bool IsAngryModeAnim() => _isAngryModeAnim;

    public override void StartAngryMode()
    {
        ChangeAngryModeColor(_isAngryModeBlink);
        InGameUIHandler.Inst.SetBossNameColorAsFury();
        _isAngryModeAnim = true;
        CallLater(nameof(endAnimAngryMode), _actionMgr.PlayAngryMode());
        CallRepeating(nameof(angryModeBlink), 0, _actionMgr.GetAngryModeBlinkTime());
    }

    void endAnimAngryMode() => _isAngryModeAnim = false;

    void angryModeBlink()
    {
        _isAngryModeBlink = !_isAngryModeBlink;
        ChangeAngryModeColor(_isAngryModeBlink);
    }

    public override void EndAngryMode()
    {
        InGameUIHandler.Inst.SetBossNameColorAsNormal();
        CancelCalls(nameof(angryModeBlink));
    }
}
