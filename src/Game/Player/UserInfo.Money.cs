using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

// Money, tickets and the VIP rank.
public sealed partial class UserInfo
{
    Res_General_GetMoneyInfo? _moneyInfo;
    Res_General_GetVIPInfo? _vipInfo;
    int _stamina, _ticketCropsBattle, _worldBossTicket;
    VIPData? _curVIPData;

    public int Ruby
    {
        get => _moneyInfo?.mRuby ?? 0;
        set { if (_moneyInfo is not null) _moneyInfo.mRuby = value; OnRuby?.Invoke(); }
    }
    public int Gold
    {
        get => _moneyInfo?.mGameMoney ?? 0;
        set { if (_moneyInfo is not null) _moneyInfo.mGameMoney = value; OnGold?.Invoke(); }
    }
    public int FriendPoint
    {
        get => _moneyInfo?.mFriendPoint ?? 0;
        set { if (_moneyInfo is not null) _moneyInfo.mFriendPoint = value; OnFriendPoint?.Invoke(); }
    }
    public int Topaz
    {
        get => _moneyInfo?.mTopaz ?? 0;
        set { if (_moneyInfo is not null) _moneyInfo.mTopaz = value; OnTopaz?.Invoke(); }
    }
    public int EventMoney
    {
        get => _moneyInfo?.mEventMoney ?? 0;
        set { if (_moneyInfo is not null) _moneyInfo.mEventMoney = value; OnEventMoney?.Invoke(); }
    }
    public int GachaTicketScrapCount
    {
        get => _moneyInfo?.mGachaTicket ?? 0;
        set { if (_moneyInfo is not null) _moneyInfo.mGachaTicket = value; }
    }

    public int Stamina { get => _stamina; set { _stamina = value; OnStamina?.Invoke(); } }
    public int TicketCropsBattle
    {
        get => _ticketCropsBattle;
        set { _ticketCropsBattle = value; OnCorpsBattleTicket?.Invoke(); }
    }
    public int WorldBossTicket
    {
        get => _worldBossTicket;
        set { _worldBossTicket = value; OnWorldBossTicket?.Invoke(); }
    }
    /// <summary>How often the gamble hammer can still be used today.</summary>
    public int RemainGambleCount { get; set; }
    public int PVPPoint { get; set; }
    public int DailyDungeonTicketCount { get; set; }
    public int InfiniteTowerTicketCount { get; set; }
    /// <summary>The floor that the player stands on, and its place.</summary>
    public int InfiniteTowerCurFloor { get; set; }
    public int InfiniteTowerPositionSpotID { get; set; }

    /// <summary>Who changes it calls <see cref="ApplyVIPRewardByVIPLevel"/> afterwards.</summary>
    public int VIPLevel
    {
        get => _vipInfo?.mVIPLevel ?? 0;
        set { if (_vipInfo is not null) _vipInfo.mVIPLevel = (short)value; }
    }
    public int VIPExp { get => _vipInfo?.mVIPExp ?? 0; set { if (_vipInfo is not null) _vipInfo.mVIPExp = value; } }
    /// <summary>The rank's name and its two sprites; empty without a rank.</summary>
    public string CurVIPString => _curVIPData is { } row ? Words.Of(row.StringIndex) : "";
    public string CurVIPImage => _curVIPData?.ResourceName1 ?? "";
    public string CurVIPNumImage => _curVIPData?.ResourceName2 ?? "";

    /// <summary>What the VIP rank raises: up to where stamina returns by itself, tower tickets,
    /// the best portrait frame, hammer uses a day.</summary>
    public int ActionPoint_AutoRecovery_Max, Infinite_Ticket_Limit, PC_Frame, GambleHammer_DailyLimit;

    /// <summary>Lets nobody hear of changes any more; a battle begins with it,
    /// so that no screen of the lobby stays behind.</summary>
    public void GoodsDelegeteClear() =>
        OnRuby = OnGold = OnFriendPoint = OnStamina = OnExp = OnTopaz = OnCorpsBattleTicket =
            OnWorldBossTicket = OnEventMoney = null;

    /// <summary>Sets the limits anew: the usual ones, then what each rank up to the player's grants,
    /// the higher in place of the lower.</summary>
    public void ApplyVIPRewardByVIPLevel()
    {
        var data = DataMgr.Inst;
        ActionPoint_AutoRecovery_Max = (int)data.GetFormulaValue(FORMULA.ACTIONPOINT_AUTORECOVERY_MAX);
        Infinite_Ticket_Limit = (int)data.GetFormulaValue(FORMULA.INFINITE_TICKET_LIMIT);
        PC_Frame = 0;
        GambleHammer_DailyLimit = (int)data.GetFormulaValue(FORMULA.GAMBLEHAMMER_DAILYLIMIT);

        bool newFrame = false, newStamina = false;
        _curVIPData = data.GetVIPData(VIPLevel);
        for (int level = 1; level <= VIPLevel; level++)
        {
            if (data.GetVIPData(level) is not { } row) continue;
            foreach (var reward in row.StructREWARDGROUP)
                switch (reward.Reward_Type)
                {
                    case VIPREWARD.ACTIONPOINT_AUTORECOVERY_MAX:
                        ActionPoint_AutoRecovery_Max = reward.Reward_Amount;
                        newStamina = true;
                        break;
                    case VIPREWARD.INFINITE_TICKET_LIMIT: Infinite_Ticket_Limit = reward.Reward_Amount; break;
                    case VIPREWARD.PC_FRAME: PC_Frame = reward.Reward_Index; newFrame = true; break;
                    case VIPREWARD.GAMBLEHAMMER_DAILYLIMIT: GambleHammer_DailyLimit = reward.Reward_Amount; break;
                }
        }
        if (!IsLobby()) return;
        if (newFrame) LobbyMgr.Inst.SendMessageToPage(nameof(UICity), "showCharacterInfoUI");
        if (newStamina) LobbyMgr.Inst.SendMessageToPage(nameof(UICityTopMenu), "onStamina");
    }
}
