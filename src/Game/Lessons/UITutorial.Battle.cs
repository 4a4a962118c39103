using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

// Lessons in a battle: it waits while a page speaks, the hero can't fall, and monsters and blows lead to the next page.
public sealed partial class UITutorial
{
    /// <summary>A step that comes when the monsters stand whose trigger the player has just walked into.</summary>
    TutorialData? _tutorialDataByOnTrigger;
    /// <summary>A step whose successor comes when the blow is over.</summary>
    TutorialData? _tutorialDataByDeleOnFireTimeEnd;
    Vector3 _posPC;

    /// <summary>There is a battle to hold, and not only one that is on its way.</summary>
    internal static bool InBattle => Player.MySpace == MYSPACE.InGame && InGameMain.Current is not null;
    static bool IsInBattle(TutorialData step) => step.Scene_Type is 3 or 100 && InBattle;

    /// <summary>This is the battle at the beach.</summary>
    static bool isBattleTutorial() =>
        InBattle && GameMgr.Inst.Mode.IsLesson;

    static void changeBattleTutorialOfStartType(ref TUTORIALSTARTTYPE type)
    {
        if (!isBattleTutorial()) return;
        if (type == TUTORIALSTARTTYPE.FORCEDSTAGECLEAR) type = TUTORIALSTARTTYPE.BATTLESTAGECLEAR;
        else if (type == TUTORIALSTARTTYPE.FORCEDSTAGEENTER) type = TUTORIALSTARTTYPE.BATTLESTAGEENTER;
    }

    /// <summary>Prepares the beach: few buttons, and a hero who can't fall. The first page comes when the
    /// fight begins.</summary>
    public bool StartBattleTutorial()
    {
        if (!InBattle) return false;
        (_clickTutorial, IsStop) = (null, false);
        DestroyTemplateByTutorialPage();
        if (!UI.IsClearForceTutorial) HidePauseAndChat();
        var hud = InGameUIHandler.Inst;
        hud.ShowAutoBattle(false);
        hud.ShowSpecialSkillUI(false);
        HoldLife();
        return _isTutorialing = true;
    }

    /// <summary>The first battle on the road is still a lesson.</summary>
    void checkNormalStageEnter()
    {
        if (!InBattle || !GameMgr.Inst.Mode.HasStars || !Player.IsCurrSpotByStageNo(1, 1)) return;
        if (!isRemainTutorialByStartType(TUTORIALSTARTTYPE.FORCEDSTAGEENTER)) return;
        HidePauseAndChat();
        InGameUIHandler.Inst.OnAutoBattle(false);
        HoldLife();
        _isTutorialing = true;
    }

    static void HidePauseAndChat()
    {
        InGameUIHandler.Inst.ShowPauseSprite(false);
        InGameUIHandler.Inst.ShowChatSprite(false);
    }

    void HoldLife() { if (InGameMain.Inst.GamePlayer is { } hero) hero.DeleApplyLife = deleOnApplyLife; }

    /// <summary>Who still learns keeps a last bit of life.</summary>
    void deleOnApplyLife(float curLife)
    {
        if (InBattle && InGameMain.Inst.GamePlayer is { } hero) hero.ApplyLife(MathF.Max(curLife, 1));
    }

    static void HoldBattle(TutorialData step)
    {
        InGameMain.Inst.IsLull = step.Time_Scale != 1;
        InGameMain.Inst.TimeScaleMgr.AddRequestRestore(TIMESCALE_TYPE.Tutorial, step.Time_Scale);
    }

    static void ReleaseBattle()
    {
        InGameMain.Inst.IsLull = false;
        InGameMain.Inst.TimeScaleMgr.RestoreRequestRestore(TIMESCALE_TYPE.Tutorial);
    }

    /// <summary>The player has walked into a trigger: he stands still at its edge until its monsters
    /// are there.</summary>
    void openEventByOnTrigger(BoxCollider box)
    {
        if (!isBattleTutorial() || _clickTutorial is not { } clicked) return;
        _tutorialDataByOnTrigger =
            Steps.Find(step => getGroup(step.Index) == getGroup(clicked.Index) && step.Index > clicked.Index
                && step.Start_Condition_Type == TUTORIALSTARTTYPE.BATTLETRIGGER)
                ?? findTutorial(TUTORIALSTARTTYPE.BATTLETRIGGER);
        if (_tutorialDataByOnTrigger is null || InGameMain.Inst.GamePlayer is not { } hero) return;
        hero.Node.Send("stopRoutineByCommonStatus");
        hero.Move(0, 0);
        hero.GetActionMgr().PlayIdle();
        _posPC = hero.Node.Position with { X = box.Bounds.Center.X - box.Bounds.Extents.X };
        CallLater(nameof(invokeSetPCPos), 0);
        InGameMain.Inst.IsLull = true;
    }

    void invokeSetPCPos()
    {
        if (InBattle && InGameMain.Inst.GamePlayer is { } hero) hero.Node.Position = _posPC;
        _posPC = Vector3.Zero;
    }

    void openEventByMobSpawnEnd()
    {
        if (_tutorialDataByOnTrigger is not { } step || !isBattleTutorial()) return;
        _tutorialDataByOnTrigger = null;
        DestroyTemplateByTutorialPage();
        // the fight must go on without the page too
        if (createUITutorialPageInfo(step) is null) ReleaseBattle();
    }

    /// <summary>The blow that the page asks for must be possible before it is struck.</summary>
    static void checkCallBack_FireTimeEnd(UITutorialPageInfo page)
    {
        if (!page.ClickOption.Contains(ClickOptionType.CallBack_FireTimeEnd) || !InBattle) return;
        if (InGameMain.Inst.GamePlayer is { } hero) hero.ViewRight();
        InGameMain.Inst.IsLull = false;
    }

    /// <summary>False when the next page has to wait until the blow is over.</summary>
    bool isNextTutorial(UITutorialPageInfo page, TutorialData clicked)
    {
        // a page that is gone has forgotten its options
        if (!page.ClickOption.Contains(ClickOptionType.CallBack_FireTimeEnd)) return true;
        _tutorialDataByDeleOnFireTimeEnd = clicked;
        return false;
    }

    void openEventByOnFireTimeEnd()
    {
        if (_tutorialDataByDeleOnFireTimeEnd is not { } step || !isBattleTutorial()) return;
        _tutorialDataByDeleOnFireTimeEnd = null;
        if (DataMgr.Inst.GetTutorialData(step.Next_Tutorial_Index) is { } next) createUITutorialPageInfo(next);
    }
}
