using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The player before the echo that he is about to fight. After a short count the duel begins.</summary>
public sealed class UIArenaSingleReady : BasePopup
{
    const int RankAndPoints = 102172, WinBrings = 102176;
    const long Nobody = -1, Bot = 0;

    ManneguinChar _myCharacter = null!, _enemyCharacter = null!;
    Label ownLine = null!, ownName = null!, enemyLine = null!, enemyName = null!;
    Label _expectedWinScore = null!, _lblCountDown = null!;
    /// <summary>The way out, after the duel couldn't be started.</summary>
    Node leave = null!;

    int _maxCountDown = 5, _countDown;
    float _countDownInterval = .4f;
    long _browsingUserIdx = Nobody;
    RankingInfo _myRankingInfo = null!;
    int _plusEventFactor = 1;
    float _multiplyEventFactor;
    bool _isOnClick_StartFight;

    static GameMgr Game => GameMgr.Inst;

    public override bool Init(object[] paramList)
    {
        if (paramList is not [RankingInfo own, null or PVPPresetInfo, int plus, float multiply]) return false;
        (_isFakePage, _isFilledOnce, _isIgnoreBackKey) = (false, true, true);
        _isOnClick_StartFight = false;
        (_myRankingInfo, _browsingUserIdx) = (own, Nobody);
        leave.SetActive(false);
        _myCharacter.InitByPreset(Game.UserInfo.Loadout);
        (ownLine.Text, ownName.Text) = (Words.Format(RankAndPoints, own.mRanking, own.mPVPPoint), own.mNickname);
        updateSearchingInfo(paramList[1] as PVPPresetInfo, plus, multiply);
        _countDown = _maxCountDown;
        _lblCountDown.Text = $"{_countDown}";
        CancelCalls(nameof(invokeCountDown));
        CallRepeating(nameof(invokeCountDown), _countDownInterval, _countDownInterval);
        return true;
    }

    /// <summary>Without an opponent from the server one is made up.</summary>
    void updateSearchingInfo(PVPPresetInfo? enemy, int plus, float multiply)
    {
        (_plusEventFactor, _multiplyEventFactor) = (plus, multiply);
        if (enemy is null) setEnemyInfoAsBOT(); else setEnemyInfo(enemy);
    }

    void setEnemyInfo(PVPPresetInfo enemy)
    {
        (Game.PVPEnemyCharInfo, Game.IsPVPEnemyBOT) = (enemy.mPVPUserInfo, false);
        Meet(enemy.mPVPUserInfo, enemy.mPVPRanking, enemy.mPVPPoint);
    }

    void setEnemyInfoAsBOT()
    {
        var data = DataMgr.Inst;
        if (data.GetRandomBOTData() is not { } bot || data.GetPCData(bot.CharacterClass) is not { } hero)
        {
            _enemyCharacter.Show(false);
            return;
        }
        Challenge(bot);
        int rank = Draw(bot.RankingMin, bot.RankingMax);
        // two can't have one place
        if (rank == _myRankingInfo.mRanking) rank += rank > 1 ? -1 : 1;
        string name = Words.Of(bot.StringIndex);
        Meet(new() { mUserIdx = Bot, mCharID = hero.Index, mMaskID = bot.MaskIndex, mUserName = name }, rank,
            Draw(bot.PVPScoreMin, bot.PVPScoreMax));
    }

    /// <summary>Lets the next duel be one against somebody who is made up.</summary>
    internal static void Challenge(BOTData bot)
    {
        Game.PVPBotCharInfo = new()
        {
            Nickname = Words.Of(bot.StringIndex), CharClass = bot.CharacterClass, Level = bot.BotLv,
            MaskIndex = bot.MaskIndex, SpecialSkillIndex = bot.SpecialSkillIndex
        };
        Game.IsPVPEnemyBOT = true;
    }

    /// <summary>From the first to below the last; the first when there is no other.</summary>
    static int Draw(int first, int last) => RandomNumber.Inst.Next(first, Math.Max(first, last - 1));

    void Meet(OtherUserPresetInfo enemy, int rank, int points)
    {
        _browsingUserIdx = enemy.mUserIdx;
        _enemyCharacter.InitByPreset(enemy);
        (enemyLine.Text, enemyName.Text) = (Words.Format(RankAndPoints, rank, points), enemy.mUserName);
        int mine = _myRankingInfo.mPVPPoint;
        UpdateExpectedWinScore(mine, points);
        // who is made up counts as an equal
        Game.PVPStake = ArenaScore.OfDefeat(mine, enemy.mUserIdx == Bot ? mine : points, DataMgr.Inst);
    }

    /// <summary>Shows what a victory is worth: the more, the less likely it is.</summary>
    public void UpdateExpectedWinScore(int myEloRating, int enemyEloRating) => _expectedWinScore.Text =
        Words.Format(WinBrings, ArenaScore.OfVictory(myEloRating, enemyEloRating, DataMgr.Inst, _plusEventFactor,
            _multiplyEventFactor));

    void invokeCountDown()
    {
        if (_countDown > 1) { _lblCountDown.Text = $"{--_countDown}"; return; }
        CancelCalls(nameof(invokeCountDown));
        OnClick_StartFight();
    }

    void OnClick_StartFight()
    {
        if (_browsingUserIdx == Nobody) { Log.Error("#Empty enemy info at start pvp"); AllowLeaving(); return; }
        if (_isOnClick_StartFight) return;
        CancelCalls(nameof(invokeCountDown));
        _isOnClick_StartFight = true;
        var start = NetModule.PVP_StartBattle(_browsingUserIdx);
        if (CheckResult(start))
        {
            (Game.StageType, Game.BattleSesssionKey) = (STAGE_TYPE.PVP_PERSONAL, start!.mPVPSessionKey);
            StartRoutine(Enter());
            return;
        }
        _isOnClick_StartFight = false;
        AllowLeaving();
    }

    void AllowLeaving()
    {
        _isIgnoreBackKey = false;
        leave.SetActive(true);
    }

    IEnumerator<Wait> Enter()
    {
        yield return Wait.Frame;
        if (DataMgr.Inst.GetStageData(DataMgr.Inst.GetArenaData(PVPTYPE.PERSONAL)?.StageIndex ?? 0) is { } ring)
            Loading.Inst.LoadStage(ring.BackGroundScene_Name, ring.Template_Name, true, OPERATIONPOINT.Max, 0, 0);
        _isOnClick_StartFight = false;
    }

    /// <summary>The answer to the question for another opponent.</summary>
    void rebrowse(bool ok)
    {
        if (ok) LobbyMgr.Inst.OpenUIPopup(nameof(UIArenaSearching), [PVPTYPE.PERSONAL, true]);
    }

    protected override void OnDisable() => CancelCalls(nameof(invokeCountDown));
}
