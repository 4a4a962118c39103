using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Protocol;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The result of a battle: it reports the battle, shows what the server answers, and leads on.</summary>
public abstract class StageResult : Component
{
    /// <summary>The player has won, as far as his own game knows.</summary>
    public bool Won { get; internal set; }
    /// <summary>Something is at stake that must be waited for.</summary>
    public virtual bool IsGambling => false;

    /// <summary>Reports the battle and shows its result. False when there is none to show.</summary>
    public bool Init()
    {
        try
        {
            if (!Prepare()) return false;
            var answer = GameMgr.Inst.Mode.Tell(Won);
            if (answer is { mResult: ERR_ID.ERR_OK }) { Show(answer); return true; }
            Refuse(answer);
        }
        catch (Exception e) { CrashReportToolWrapper.LogHandledException(e); }
        return false;
    }

    /// <summary>Shows what doesn't wait for the server. False when there is nothing to report.</summary>
    protected virtual bool Prepare() => true;
    private protected abstract void Show(ResBase answer);

    /// <summary>Back to where the battle was chosen, by a button or the back key.</summary>
    public virtual void Leave() => InGameUIHandler.Inst.OnButtonToFieldMap();

    void Refuse(ResBase? answer)
    {
        const int sendAgain = 105019, makeRoom = 105026, signInAgain = 105020;
        if (answer is null or { mResult: ERR_ID.ERR_INVALID_SESSIONKEY })
        {
            int question = answer is null ? GameUIMgr.Unanswered(sendAgain, whenFull: makeRoom) : signInAgain;
            GameUIMgr.Inst.ShowMessageBox(question, MODAL_TYPE.YESNO, choice =>
            {
                if (choice != MSGBOX_RESULT.YES) { Restart(); return; }
                RenewSession();
                InGameUIHandler.Inst.ShowResult(this);
            }, false);
        }
        // the lost answer was a good one: the server has counted the battle, and tells all about it at the next login
        else if (answer.mResult == GameMgr.Inst.Mode.Counted) Restart();
        else
            GameUIMgr.Inst.ShowServerErrorMessageBox(answer.mResult, InGameUIHandler.Inst.OnMsgBoxResultToFieldMap,
                false, false);
    }

    /// <summary>
    /// Signs in again where that is needed: a server that was started anew has forgotten who plays, but not the battle.
    /// The account may have been played elsewhere, so everything is loaded anew; who fights here goes on with his hero,
    /// whichever was chosen there.
    /// </summary>
    internal static void RenewSession()
    {
        var session = NetModule.NET();
        if (session.HasSession && session.IsValidSessionKey() is not { mResult: not ERR_ID.ERR_OK }
            || !session.SignInAgain())
            return;
        var player = GameMgr.Inst.UserInfo;
        player.GoesOn =
            NetModule.SetSelectCharacter(player.ActiveCharacterID) is { mResult: 0 } && player.RequestAccount();
    }

    /// <summary>Takes new skills over, and wears those of the new level where a slot is free.</summary>
    protected static void Learn(int rewardExp, List<NewSkillInfo> listNewSkill)
    {
        var player = GameMgr.Inst.UserInfo;
        foreach (var skill in listNewSkill) if (skill.mNewSkillID > 0) player.SkillAdd(skill.mNewSkillID);
        int level = DataMgr.Inst.GetExpDataLevel(rewardExp);
        foreach (var skill in listNewSkill)
        {
            if (skill.mGetPos != level || skill.mNewSkillID <= 0) continue;
            UIBadgeMgr.Inst.AddNewSkillID(skill.mNewSkillID);
            if (!player.WearNewSkill(skill.mNewSkillID, level)) { Restart(); return; }
        }
    }

    /// <summary>Nobody knows what the player owns now; the title loads it anew.</summary>
    internal static void Restart()
    {
        GameUIMgr.Inst.ShowDisconnectedMsgbox(false);
        StageMgr.Inst.ForceDestroy();
    }
}

/// <summary>The result of a battle, with the answer that its mode brings.</summary>
public abstract class StageResult<TAnswer> : StageResult where TAnswer : ResBase
{
    protected abstract void Show(TAnswer answer);
    private protected sealed override void Show(ResBase answer) => Show((TAnswer)answer);
}
