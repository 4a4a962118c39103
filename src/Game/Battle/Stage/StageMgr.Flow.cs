using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

// How a fight starts, and how it is won or lost.
public sealed partial class StageMgr
{
    /// <summary>The result waits until the winner stands still, but not for ever.</summary>
    const float LongestRest = 5;
    /// <summary>The fallen hero lies for so long before anything is asked.</summary>
    const float Mourning = .7f;

    /// <summary>The outcome is with the interface: there is no second one.</summary>
    bool _isResult;
    public bool IsResult => _isResult;
    /// <summary>The last blow has fallen. Nobody can hold up or leave what follows.</summary>
    public bool IsOver { get; private set; }

    static GameMgr Game => GameMgr.Inst;

    /// <summary>Lets the fight begin, or go on after a revival.</summary>
    public void GameStart(bool isRevival)
    {
        InGameMain.Inst.IsGameStart = true;
        _isResult = IsOver = false;
        if (Game.Mode.StartsByItself) OnAIIAIPC(true);
        else if (InGameMain.Inst.GamePlayer is { } player) player.AIRun(IsAutoBattleOn, false);
        if (isRevival || MainCameraActionInfo is not { } cameras) return;
        foreach (var moves in cameras.CameraStuffByStageType)
            if (moves.STAGE_TYPE == Game.StageType)
                CameraController.Inst.PlayCameraAniamtion(moves.StageProcessAnimClip);
    }

    /// <summary>Stops the fight, with the slow motion of its last blow.</summary>
    public void BattleEnd()
    {
        if (!InGameMain.Inst.IsGameStart) return;
        OnAIIAIPC(false);
        OnAllAIMonster(false);
        CameraController.Inst.StopCameraAniamtion();
        InGameMain.Inst.TimeScaleMgr.AddDurationRestore(0.1f, 1, null);
        InGameMain.Inst.TimeScaleMgr.AddDurationRestore(0.5f, 1.5f, null);
        Game.GameSetting.SleepTimeout();
        if (Game.GameSetting.IsVibrate) Device.Current.Vibrate();
        InGameMain.Inst.IsGameStart = false;
        IsOver = true;
    }

    public void OnAIIAIPC(bool isOn)
    {
        foreach (var ally in _allyPCList) if (ally != null) ally.AIRun(isOn, false);
        foreach (var opponent in _enemyPCList) if (opponent != null) opponent.AIRun(isOn, false);
    }

    public void OnAllAIMonster(bool isOn)
    {
        foreach (var monster in _monsterMgr.MonsterList) if (monster != null) monster.AIRun(isOn, false);
    }

    /// <summary>Whoever walks stands still.</summary>
    public void OnLull()
    {
        foreach (var ally in _allyPCList) if (ally != null) ally.OnLull();
        foreach (var opponent in _enemyPCList) if (opponent != null) opponent.OnLull();
        foreach (var monster in _monsterMgr.MonsterList) if (monster != null) monster.OnLull();
    }

    /// <summary>No key monster is left or to come, in any room of this scene.</summary>
    bool IsStageClear(bool isKeyMob) =>
        isKeyMob && (StageRoomMgr?.GetAllKeyMonsterCount() ?? 0) == 0 && _monsterMgr.GetKeyMonsterCount() < 1;
    bool IsRoomClear() => (StageRoomMgr?.GetKeyMonsterCount() ?? 0) == 0 && _monsterMgr.GetKeyMonsterCount() < 1;
    bool LeadsOn => StageRoomMgr is { TriggerZoneList.Count: > 0 };

    void OnMobDead(NPC monster)
    {
        if (!IsOver && Game.Mode.Enough is > 0 and var enough && _monsterKillCount == enough)
        {
            EndMonsters();
            _monsterKillCount = enough;
            if (InGameMain.Inst.GamePlayer is { } player) StartRoutine(ProcessStageEnd(true, player));
            return;
        }
        if (!Game.Mode.EndsWithMonsters || !IsStageClear(monster.IsKeyMob) || LeadsOn) return;
        EndMonsters();
    }

    /// <summary>With the last key monster all others fall.</summary>
    void EndMonsters()
    {
        var monsters = _monsterMgr.MonsterList;
        for (int i = monsters.Count - 1; i >= 0; i--)
        {
            if (i >= monsters.Count) continue; // a death has taken others along
            var monster = monsters[i];
            if (monster == null || monster.IsDead()) continue;
            monster.CurLife = 0;
            monster.ForceDeath(monster);
        }
        StageRoomMgr?.AllDespawn();
        BattleEnd();
        if (!_isResult) AudioMgr.Inst.BGMStop(); // the last fall is heard alone
        VictoryNote.Write(won: true);
    }

    void OnMobDestroy(bool isKeyMob, int exp, int mobIndex)
    {
        _gainedExp += exp;
        if (StageRoomMgr is not { } rooms || !Game.Mode.EndsWithMonsters) return;
        if (Game.Mode.Boss is { } boss)
        {
            if (boss != mobIndex) return;
        }
        else
        {
            _monsterMgr.MonsterList.RemoveAll(static monster => monster == null || monster.IsCompleteDespawn);
            rooms.CheckNextGroupSpawn();
            if (IsRoomClear())
            {
                rooms.OpenEndGateByMonsterClear();
                EnterNextRoom(rooms);
                UISetCurrRoom?.Invoke(_currRoomIndex);
            }
            if (!IsStageClear(isKeyMob)) return;
        }
        if (LeadsOn) return;
        EndMonsters();
        if (InGameMain.Inst.GamePlayer is { } player) StartRoutine(ProcessStageEnd(true, player));
    }

    void EnterNextRoom(StageRoomMgr rooms) => _currRoomIndex = _roomsOfEarlierScenes + rooms.GetCurStageRoomIndex() + 1;

    IEnumerator<Wait> ProcessStageEnd(bool isVictory, PC victoryPC)
    {
        if (_isResult) yield break;
        _isResult = true;
        InGameUIHandler.Inst.ForceSetStageCombo();
        if (!Game.Mode.HasWinner) AudioMgr.Inst.BGMPlayBattleSuccess();
        // the move runs on real time, whatever slow motion there is
        double shown = Clock.RealTime + StageActionCamera(victoryPC.Node, STAGE_ACTION_CAMERA_TYPE.LastDamage);
        while (Clock.RealTime < shown) yield return Wait.Frame;
        for (float end = Clock.Time + LongestRest; victoryPC != null && !IsAtRest(victoryPC) && Clock.Time < end;)
            yield return Wait.Frame;
        if (victoryPC == null) yield break;
        InGameUIHandler.Inst.ShowDefaultUI(false, false);
        InGameUIHandler.Inst.ShowResultSuccess(isVictory, victoryPC);
    }

    static bool IsAtRest(PC pc) =>
        GlobalFunction.IsStatus(pc.CurStatus, STATUS.IDLE) && !pc.IsAir
            && !pc.GetSkillMgr().IsReservedSkill && !pc.IsBattleActionBlock;

    /// <summary>The player has come to the way on. True when the stage goes on in its next scene.</summary>
    public bool OnEnterZoneTrigger(string nextSceneName, string stageTemplateName)
    {
        if (!IsStageClear(true)) return false;
        if (InGameMain.Inst.GamePlayer is { } player)
        {
            GamePlayerEnergyTable = player.GetSkillMgr().GetSkillEnergyMgr().GetEnergyTable();
            GamePlayerHP = player.CurLife;
            GamePlayerSkillCoolStartTimeTable = player.GetSkillMgr().GetCoolStartTimeTable();
        }
        InGameUIHandler.Inst.ForceSetStageCombo();
        if (StageRoomMgr is { } rooms)
        {
            rooms.OpenEndGateByMonsterClear();
            EnterNextRoom(rooms);
        }
        _roomsOfEarlierScenes = _currRoomIndex;
        _currStageIndex++;
        _monsterMgr.MonsterList.Clear();
        Loading.Inst.LoadStage(nextSceneName, stageTemplateName, true, OPERATIONPOINT.Max, 0, 0);
        return true;
    }

    /// <summary>Someone of the player's side, or an opponent in an arena, has died.</summary>
    public void OnPCDead(PC deadPC)
    {
        _allyPCList.Remove(deadPC);
        _enemyPCList.Remove(deadPC);
        if (Game.Mode.HasWinner)
        {
            if (_allyPCList.Count > 0 && _enemyPCList.Count > 0) return;
            BattleEnd();
            AudioMgr.Inst.BGMStop();
            VictoryNote.Write(_allyPCList.Count > 0);
            if (_enemyPCList.Count > 0) StartRoutine(ProcessStageEnd(false, _enemyPCList[0]));
            else if (_allyPCList.Count > 0) StartRoutine(ProcessStageEnd(true, _allyPCList[0]));
            return;
        }
        if (_allyPCList.Count > 0) return;
        BattleEnd();
        InGameUIHandler.Inst.ShowDefaultUI(false, true);
        deadPC.GetActionMgr().PlaySlowInfo(0, deadPC.DeathSlowFx, () => StartRoutine(ShowFailure(deadPC)));
        if (Game.IsRepeatBattle) GameUIMgr.Inst.StopRepeatBattle();
    }

    IEnumerator<Wait> ShowFailure(PC deadPC)
    {
        if (_isResult) yield break;
        _isResult = true;
        for (float end = Clock.Time + LongestRest; deadPC != null && (deadPC.IsAir || deadPC.GetActionMgr().IsPlaying)
            && Clock.Time < end;)
            yield return Wait.Frame;
        yield return Wait.Seconds(Mourning);
        InGameUIHandler.Inst.ShowResultFailure();
    }

    /// <summary>The player's character stands up again, and the fight goes on.</summary>
    public void ReviveGamePlayer()
    {
        if (InGameMain.Inst.GamePlayer is not { } player) return;
        player.RevivalAction(() =>
        {
            var monsters = _monsterMgr.MonsterList;
            foreach (var monster in monsters) if (monster != null) monster.AIReset();
            _allyPCList.Add(player);
            GameStart(true);
            // whose life ran out while nobody fought falls now, or the room would never be cleared
            for (int i = monsters.Count - 1; i >= 0; i--)
                if (i < monsters.Count && monsters[i] != null) monsters[i].ForceDeath(player);
        });
    }

    /// <summary>Shows a move of the cinematic camera, or ends it. Nobody fights while it shows the whole scene.
    /// Gives the move's length.</summary>
    public float ShowCinematicCamera(bool active, int cinematicIndex, DefaultDelegate? onFinished,
        Node? target, bool showUI, bool showScene)
    {
        InGameMain.Inst.IsLull = showScene;
        // the end of a move must not bring the buttons back under a result
        if (Game.UserInfo.MySpace == MYSPACE.InGame) InGameUIHandler.Inst.ShowDefaultUI(showUI && !_isResult, false);
        var camera = CameraController.Inst.CinematicCamera;
        return camera != null ? camera.Show(active, cinematicIndex, onFinished, target, showUI, showScene) : 0;
    }

    /// <summary>Shows the camera move that this kind of battle has for a moment. Gives its length;
    /// 0 without one.</summary>
    public float StageActionCamera(Node? target, STAGE_ACTION_CAMERA_TYPE type)
    {
        foreach (var moves in MainCameraActionInfo?.CameraStuffByStageType ?? [])
            if (moves.STAGE_TYPE == Game.StageType)
                foreach (var move in moves.CinematicStuffStageType)
                    if (move.StageActionCameraType == type) return Play(move, target);
        return 0;
    }

    float Play(CinematicStuffStageType move, Node? target)
    {
        if (move.CinematicCameraIndex == -1) return 0;
        float length = ShowCinematicCamera(true, move.CinematicCameraIndex, EndCinematic, target, false, true);
        if (length <= 0) EndCinematic(); // there is no such move: the fight mustn't wait for its end
        return length;
    }

    void EndCinematic() => ShowCinematicCamera(false, -1, null, null, true, false);
}
