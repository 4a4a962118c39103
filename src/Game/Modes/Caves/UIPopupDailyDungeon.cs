using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The tide caves of the week. Each can be looked at, but only today's is above the water.</summary>
public sealed class UIPopupDailyDungeon : BattleOffer
{
    const int NoTicket = 130111, UnderWater = 130112;
    const string ChosenLevel = "SelectedDailyDungeonLevel_";

    Toggle[] _weekToggles = [];
    UIDailyDungeonSimpleInfo[] _dungeonInfo = [];
    Sprite _sprDungeon = null!;
    Label _lblTitle = null!, _lblTickets = null!;
    Button _btnStart = null!;
    DAYTYPE _today, _selectedWeekType;
    int _selectedLevel = 1, _clearedDungeonID;
    /// <summary>When another cave rises out of the water.</summary>
    double _nextTide;

    /// <summary>The server counts from Sunday, 1.</summary>
    public static DAYTYPE DayOf(byte serverDay) => serverDay is > 1 and <= 7 ? (DAYTYPE)(serverDay - 2) : DAYTYPE.SUN;

    /// <summary>Takes a cave whose depth is chosen, or 0 for the last choice.</summary>
    public override bool Init(object[] paramList)
    {
        var info = NetModule.WeekDungeon_GetMyInfo();
        if (!CheckResult(info)) return false;
        _clearedDungeonID = info!.mPlayedDungeonID;
        Player.DailyDungeonTicketCount = info.mRemainTicket;
        _lblTickets.Text = $"{info.mRemainTicket}";
        (_today, _nextTide) = (DayOf(info.mOpenDungeonType), Clock.RealTime + info.mNextOpenRemainTime);
        OnSelectedWeekTab(_today, paramList.Length > 0 ? (int)paramList[0] : 0);
        return true;
    }

    protected override bool Refresh()
    {
        var day = _selectedWeekType;
        if (!Init([])) return false;
        if (day != _today) OnSelectedWeekTab(day, 0);
        return true;
    }

    void OnSelectedWeekTab(DAYTYPE day, int dungeonID)
    {
        _selectedWeekType = day;
        for (int i = 0; i < _weekToggles.Length; i++) _weekToggles[i].Value = i == (int)day;
        int level = dungeonID == 0 ? Preferences.GetInt(Servers.Key(ChosenLevel + day), DeepestFor(day))
            : DataMgr.Inst.GetDungeonData(dungeonID)?.Level ?? 1;
        for (int i = 0; i < _dungeonInfo.Length; i++)
            _dungeonInfo[i].Init(day, i + 1, _clearedDungeonID, delegate_SelectLevel);
        Show(level);
        _btnStart.Interactive = day == _today && Player.DailyDungeonTicketCount > 0;
    }

    /// <summary>How deep the hero can go without being told that he is too weak.</summary>
    int DeepestFor(DAYTYPE day)
    {
        int level = 1;
        while (level < _dungeonInfo.Length && DataMgr.Inst.GetDungeonData(day, level + 1) is { } cave
            && !IsTooWeakFor(cave.RecommendedAttack_Min, cave.RecommendedArmor_Min)) level++;
        return level;
    }

    void delegate_SelectLevel(int level)
    {
        Preferences.SetInt(Servers.Key(ChosenLevel + _selectedWeekType), level);
        Show(level);
    }

    void Show(int level)
    {
        _selectedLevel = level;
        if (DataMgr.Inst.GetDungeonData(_selectedWeekType, level) is not { } cave) return;
        GameUIMgr.Inst.SetItemIcon(cave.AtlasName, cave.ResourceName, _sprDungeon);
        _lblTitle.Text = Words.Of(cave.StringIndex);
        if (level <= _dungeonInfo.Length) _dungeonInfo[level - 1].SelectForced();
        ShowPower(cave.RecommendedAttack_Min, cave.RecommendedAttack_Max,
            cave.RecommendedArmor_Min, cave.RecommendedArmor_Max);
    }

    void OnClick_Monday() => OnSelectedWeekTab(DAYTYPE.MON, 0);
    void OnClick_Tuesday() => OnSelectedWeekTab(DAYTYPE.TUE, 0);
    void OnClick_Wednesday() => OnSelectedWeekTab(DAYTYPE.WED, 0);
    void OnClick_Thursday() => OnSelectedWeekTab(DAYTYPE.THU, 0);
    void OnClick_Friday() => OnSelectedWeekTab(DAYTYPE.FRI, 0);
    void OnClick_Saturday() => OnSelectedWeekTab(DAYTYPE.SAT, 0);
    void OnClick_Sunday() => OnSelectedWeekTab(DAYTYPE.SUN, 0);

    void OnClick_Start()
    {
        if (Clock.RealTime >= _nextTide) Init([]); // shows today's cave; the player starts there, if he likes
        else if (_selectedWeekType != _today) GameUIMgr.Inst.Refuse(UnderWater);
        else if (Player.DailyDungeonTicketCount <= 0) GameUIMgr.Inst.Refuse(NoTicket);
        else if (!Player.GetItemMgr().CheckInventoryFull()
            && DataMgr.Inst.GetDungeonData(_selectedWeekType, _selectedLevel) is { } cave) Begin(cave);
    }

    void Begin(DungeonData cave)
    {
        var start = NetModule.WeekDungeon_StartStage((byte)_selectedLevel);
        if (!CheckResult(start)) return;
        var game = GameMgr.Inst;
        (game.BattleSesssionKey, game.SpecialStageNextContinueNeedRuby) =
            (start!.mPlaySessionKey, start.mNextContinueNeedRuby);
        game.SpecialStageRevivalCount = start.mRemainContinueCount;
        (game.StageType, game.DailyDungeonGameStartLevel) = (STAGE_TYPE.DailyDungeon, _selectedLevel);
        Loading.Inst.LoadStage(cave.BackGroundScene_Name, cave.Template_Name, true, OPERATIONPOINT.Max, 0, 0);
    }

    public override void OnClick_Exit()
    {
        LobbyMgr.Inst.SendMessageToPopup(nameof(UIPopupAdventure), "onRefreshUI");
        base.OnClick_Exit();
    }
}
