using Brightmere.GameData;
using Brightmere.Rules;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>
/// A kind of battle: all in which it differs from the others. It remembers nothing; what a battle must know is with
/// GameMgr.
/// </summary>
public abstract class StageMode
{
    const int CatchBreath = 105017, LeaveBattle = 103006, TicketToo = 103173;

    public static readonly IReadOnlyList<StageMode> All =
    [
        new RoadMode(), new TowerMode(), new CavesMode(), new WarbandMode(), new WarbandBossMode(),
        new ArenaMode(), new MinesMode(), new WorldBossMode()
    ];

    public static StageMode Of(STAGE_TYPE type) => All.FirstOrDefault(mode => mode.Type == type) ?? All[0];

    protected static GameMgr Game => GameMgr.Inst;
    protected static UserInfo Player => GameMgr.Inst.UserInfo;
    protected static StageMgr Stage => StageMgr.Inst;
    /// <summary>The battle is shown alone: no server knows of it.</summary>
    public static bool IsPractice => Player.GetCurrSpot() is { IsPractice: true };

    public abstract STAGE_TYPE Type { get; }

    // the fight
    public virtual BattleMode DamageRules => default;
    /// <summary>The layer of those against whom the player fights.</summary>
    public virtual int OpponentLayer => InGameMain.Inst.NPCLayerNumber;
    /// <summary>The skill that a hero has here in place of one of his own.</summary>
    public virtual int SkillHere(int skillID) => skillID;
    /// <summary>The heroes fight by themselves from the start, until the player steers his own.</summary>
    public virtual bool StartsByItself => Game.IsRepeatBattle;
    /// <summary>The battle is won when no key monster is left.</summary>
    public virtual bool EndsWithMonsters => true;
    /// <summary>With so many beaten it is won, whoever would still come; 0 without such a number.</summary>
    public virtual int Enough => 0;
    /// <summary>One of two heroes wins: the last who stands, or who has more life left when the time is up.
    /// The end shows him, whoever he is.</summary>
    public virtual bool HasWinner => false;
    /// <summary>The level of its monsters, unless its rooms say that.</summary>
    public virtual int? MonsterLevel => null;
    /// <summary>The one monster with whom it ends, whoever else stands.</summary>
    public virtual int? Boss => null;
    /// <summary>The life that all players together have to take from the boss.</summary>
    public virtual long? BossLife => null;
    /// <summary>The first battle at the beach, which can't be lost.</summary>
    public virtual bool IsLesson => false;

    /// <summary>Gets the player's character ready, and whoever comes with the mode. False: there is no fight.
    /// </summary>
    public virtual bool Prepare(PC player)
    {
        player.OnChangeHP += InGameUIHandler.Inst.ChangeHP;
        player.CreateAI(false, false);
        if (player.CharProp.CharClass != CHARACTERCLASS.NPC && Stage.CurrRoomIndex != 0)
        {
            player.CurLife = Stage.GamePlayerHP;
            player.GetSkillMgr().SetEnergyTable(Stage.GamePlayerEnergyTable);
        }
        else player.CurLife = player.CharProp.GetLife();
        return true;
    }

    // what is seen of it
    /// <summary>The template of its interface: an InGameUINormal or an InGameUIPVP.</summary>
    public virtual string Layout => "UI/Ingame/InGameUINormal";
    /// <summary>The camera looks between the two heroes, not ahead of the player's.</summary>
    public virtual bool LooksBetween => false;
    /// <summary>Monsters carry their life above their heads.</summary>
    public virtual bool HasMonsterBars => true;
    /// <summary>How far the numbers of damage fly from a monster.</summary>
    public virtual float NumberReach => 1;
    /// <summary>It pays stars for time, and for combos.</summary>
    public virtual bool HasStars => false;
    /// <summary>The region whose music is heard.</summary>
    public virtual THEME MusicRegion => Player.GetCurrentCityTheme();
    /// <summary>Where in its music a battle begins, 0 to 1; null where that goes on from the battle before.</summary>
    public virtual float? MusicFrom => null;
    /// <summary>How many rooms the player sees before him.</summary>
    public virtual int RoomCount(StageRoomMgr scene) => scene.StageRoomList.Count;
    /// <summary>The template of what it counts beside the usual: a StagePanel in the place of the rooms.</summary>
    public virtual string? Panel => null;

    // its end
    /// <summary>The seconds that it lasts at most; 0 without an end.</summary>
    public virtual float TimeLimit => 0;
    public virtual void OnTimeUp(PC player) { }
    /// <summary>The words of a defeat: a picture, and a text that may be missing.</summary>
    public virtual (string Title, int Text) Defeat => ("text_fail", CatchBreath);
    /// <summary>The class of its result, and its template's name.</summary>
    public abstract string Result { get; }
    /// <summary>Its result is also shown when the battle was lost.</summary>
    public virtual bool ShowsDefeat => false;
    /// <summary>The battle was lost, and no result tells of it.</summary>
    public virtual void OnDefeat() { }
    /// <summary>The question before the player leaves in the middle of it, which says what he loses.</summary>
    public virtual string AskLeave =>
        TakesTicket ? $"{Words.Of(LeaveBattle)}\n{Words.Of(TicketToo)}" : Words.Of(LeaveBattle);
    /// <summary>It has taken a ticket, which doesn't come back.</summary>
    protected virtual bool TakesTicket => false;
    /// <summary>The player leaves in the middle of it.</summary>
    public virtual void GiveUp() { }
    /// <summary>Tells the lobby what to open when the player comes back.</summary>
    public abstract void LeadBack();
    protected static void LeadTo(string page, string popup) =>
        (LobbyInfo.NextLobbyPage, LobbyInfo.NextLobbyPopup) = (page, popup);

    // getting up again
    public virtual int Revivals => (int)DataMgr.Inst.GetFormulaValue(FORMULA.STAGE_REVIVAL_LIMIT);
    /// <summary>The rubies that it takes, besides an advertisement.</summary>
    public virtual int RevivalPrice => 0;
    /// <summary>The stage as the server knows it.</summary>
    protected virtual int StageID => Player.GetCurrSpot()?.StageID ?? -1;

    /// <summary>Asks the server for a revival, and gives its answer.</summary>
    public virtual ResBase? Revive()
    {
        var answer = NetModule.Stage_ContinueGame(StageID);
        if (answer is { mResult: Protocol.ERR_ID.ERR_OK })
            (Stage.RevivalCount, Player.Ruby) = (answer.mRemainContinueCount, answer.mRemainRuby);
        return answer;
    }

    /// <summary>Prepares a battle without a server, and gives its place. Null for another mode's stage.</summary>
    public virtual string? Rehearse(string stage) => null;

    // the report
    /// <summary>Milliseconds.</summary>
    protected static int ClearTime => Stage.GetClearTimeForNetModule();
    protected static int BestCombo => Stage.MaxComboCount;
    protected static int Kills => Stage.TotalMonsterKillCount;
    /// <summary>The server says so when it has counted the battle already.</summary>
    public abstract int Counted { get; }
    /// <summary>Tells the server how the battle went, and gives its answer.</summary>
    public abstract ResBase? Tell(bool won);
    /// <summary>Notes the report, so that it isn't lost with the game.</summary>
    internal abstract void Note(bool won);
    /// <summary>Tells the server of a battle that was noted and never reported.</summary>
    internal abstract void HandIn();
}

/// <summary>A kind of battle with its message to the server.</summary>
public abstract class StageMode<TReport, TAnswer> : StageMode where TReport : class where TAnswer : ResBase, new()
{
    /// <summary>How the battle went; null when the server needn't know.</summary>
    protected abstract TReport? Report(bool won);
    protected abstract TAnswer? Send(TReport report);
    /// <summary>Stands for the answer when nobody was told.</summary>
    protected virtual TAnswer Practice() => new();

    TReport? Outcome(bool won) => IsPractice ? null : Report(won);

    public sealed override ResBase? Tell(bool won) => Outcome(won) is { } report ? Tell(report) : Practice();

    TAnswer? Tell(TReport report)
    {
        VictoryNote.Write(Type, report);
        var answer = Send(report);
        // a refusal may pass, as one for a clock that was wrong does: the next login tells it once more
        if (answer?.mResult == Protocol.ERR_ID.ERR_OK || answer?.mResult == Counted) VictoryNote.Delete(Type);
        return answer;
    }

    internal sealed override void Note(bool won) { if (Outcome(won) is { } report) VictoryNote.Write(Type, report); }

    internal sealed override void HandIn()
    {
        if (VictoryNote.Read<TReport>(Type, out int fighter) is not { } report) return;
        var session = NetModule.NET();
        int playing = session.mPCID;
        session.mPCID = fighter;
        if (Tell(report) is not (null or { mResult: Protocol.ERR_ID.ERR_INVALID_SESSIONKEY })) VictoryNote.Delete(Type);
        session.mPCID = playing;
    }
}
