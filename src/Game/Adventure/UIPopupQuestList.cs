using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The quests that the player has taken, what the chosen one asks for and pays, and the way to it. Above them
/// stands who waits to go on with the story.</summary>
public sealed class UIPopupQuestList : BasePopup
{
    const int MostItems = 4, NothingToDo = 107014, SomebodyWaits = 107015;

    UIDraggableRecyclePanel _draggablePanel = null!;
    Label _lblQuestTitle = null!, _lblQuestContent = null!, _lblRemainTime = null!, _lblRewardGold = null!,
        _lblRewardRuby = null!, _lblRewardExp = null!;
    Label _lblRewardSkillName = null!;
    Grid _gridRewardGoods = null!, _goParentRewardItem = null!;
    Node _goGold = null!, _goRuby = null!, _goExp = null!, _goRewardSkillInfo = null!;
    UIGameSkillIconInfo _rewardSkill = null!;
    readonly List<UIGameItemSimpleIconInfo?> _listRewardItem = [];
    QuestInfo_Client? _currQuestInfoClient;
    List<QuestInfo_Client> _myQuestList = [];
    int _selectedIndex = -1;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        var quests = Player.GetQuestListIng();
        if (quests.Count == 0)
        {
            AskForWork();
            return false;
        }
        _myQuestList = [.. Offers(story: true),
            .. quests.OrderByDescending(quest => quest.IsNew).ThenBy(quest => quest.Data?.Index)];
        _selectedIndex = 0;
        _draggablePanel.Init(_myQuestList.Count, callback_changeContentEvent, null);
        _lblRemainTime.Text = "";
        onClickQuestSimpleInfo(0);
        return true;
    }

    protected override bool Refresh()
    {
        int? chosen = _currQuestInfoClient?.Data?.Index;
        if (!Init([])) return false;
        if (_myQuestList.FindIndex(quest => quest.Data?.Index == chosen) is > 0 and var place)
            onClickQuestSimpleInfo(place);
        return true;
    }

    /// <summary>Leads to whoever has a quest to give, those of the story first.</summary>
    static void AskForWork()
    {
        if (Offers(story: true).Concat(Offers(story: false)).FirstOrDefault()?.Data is not { } offer)
            GameUIMgr.Inst.Refuse(NothingToDo);
        else
            GameUIMgr.Inst.ShowMessageBox(WhoWaits(offer), MODAL_TYPE.YESNO,
                GameUIMgr.OnYes(() => GoTo(offer.WhereisSpotIndex)), false);
    }

    static IEnumerable<QuestInfo_Client> Offers(bool story) => Player.GetQuestListAcceptWithIng()
        .Where(quest => quest is { Info: null, Data: { } row } && row.QuestGrade == QUESTGRADE.MAIN == story);

    static string WhoWaits(QuestData offer) =>
        Words.Format(SomebodyWaits, Words.Of(DataMgr.Inst.GetCityNPCData(offer.WhoisNPCOfferer)?.StringIndex ?? 0));

    /// <summary>Opens the map of a place, also when that of another region or hour is open.</summary>
    static void GoTo(int spot)
    {
        Player.SetCurrSpot(spot);
        bool onMap = LobbyInfo.CurrLobbyPage == nameof(UIFieldMapMenu);
        LobbyMgr.Inst.ShowFieldMap();
        var row = DataMgr.Inst.GetSpotData(spot)!;
        if (onMap) LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "changeMap", row);
        LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "showCurrentPlace");
    }

    void callback_changeContentEvent(UIListItem item, int index)
    {
        item.Target!.SetActive(false);
        if (index < 0 || index >= _myQuestList.Count || item.Target.GetComponent<UIScrollQuestTitle>() is not { } row)
            return;
        if (row.Init(Node, _myQuestList[index], index == _selectedIndex)) item.Target.SetActive(true);
    }

    void onClickQuestSimpleInfo(int index)
    {
        _selectedIndex = index;
        var quest = _myQuestList[index];
        _currQuestInfoClient = quest;
        if (!showQuestInfo(quest)) _currQuestInfoClient = null;
        _draggablePanel.Refresh();
    }

    bool showQuestInfo(QuestInfo_Client? quest)
    {
        if (quest?.Data is not { } row) return false;
        _lblQuestTitle.Text = Words.Of(row.StringIndex);
        _lblQuestContent.Text = quest.Info is null ? WhoWaits(row) : QuestTeller.Say(row.StringIndex);
        bool timed = quest.Info is { mRemainOpenTime: > 0 };
        _lblRemainTime.Show(timed);
        CancelCalls(nameof(invokeTimeCountDown));
        if (timed) CallRepeating(nameof(invokeTimeCountDown), 0, 1);

        var pay = DataMgr.Inst.GetQuestRewardData(row.QuestRewardIndex) ?? new();
        ShowMoney(_goGold, _lblRewardGold, pay.Reward_Money);
        ShowMoney(_goRuby, _lblRewardRuby, pay.Reward_Ruby);
        ShowMoney(_goExp, _lblRewardExp, pay.Reward_Exp);
        _gridRewardGoods.Reposition();

        var (skill, items) = pay.OfClass(Player.ActiveCharacterClass);
        _goRewardSkillInfo.SetActive(skill != 0);
        if (skill != 0)
        {
            _rewardSkill.InitSkill(Node, skill, false, false);
            _lblRewardSkillName.Text = Words.Of(skill);
        }
        int shown = 0;
        foreach (var (item, amount) in items)
            if (item > 0 && amount > 0) showItemIcon(shown++, REWARDTYPE.ITEM, amount, item);
        foreach (var gift in pay.StructREWARDITEM)
            if (shown < MostItems && gift is { Reward_ItemIndex: not 0, Reward_Amount_Item: not 0 })
                showItemIcon(shown++, REWARDTYPE.ITEM, gift.Reward_Amount_Item, gift.Reward_ItemIndex);
        for (int i = shown; i < _listRewardItem.Count; i++) _listRewardItem[i].Show(false);
        _goParentRewardItem.Reposition();
        return true;
    }

    /// <summary>A kind of money that a quest pays; without any its group is hidden.</summary>
    internal static void ShowMoney(Node group, Label label, int amount)
    {
        group.SetActive(amount > 0);
        label.Text = Words.Amount(amount);
    }

    void showItemIcon(int position, REWARDTYPE type, int count, int itemID)
    {
        while (_listRewardItem.Count <= position) _listRewardItem.Add(null);
        var icon = _listRewardItem[position];
        GlobalFunction.ShowRewardItem(_goParentRewardItem.Node, ref icon, type, count, 0, itemID);
        _listRewardItem[position] = icon;
    }

    void invokeTimeCountDown()
    {
        if (_currQuestInfoClient is { } quest) _lblRemainTime.Text = UIScrollQuestTitle.TimeLeft(quest);
    }

    protected override void OnDisable() => CancelCalls(nameof(invokeTimeCountDown));

    /// <summary>Leads to who offers the quest, to the first battle that it still needs, or to the one that opens the
    /// way there.</summary>
    void OnClick_GotoQuestSpot()
    {
        if (_currQuestInfoClient is not { Data: { } row } quest) return;
        OnClick_Exit();
        if (quest.Info is not { } info) { GoTo(row.WhereisSpotIndex); return; }
        var next = Array.Find(row.StructOBJECTIVE,
            goal => goal.ObjectiveStageIndex != 0 && !info.mClearStageID.Contains(goal.ObjectiveStageIndex));
        if (next.ObjectiveStageIndex == 0) return;
        if (Player.FindSpot(next.ObjectiveSpotIndex) is { Info: null, Data: var closed }
            && Player.IsMainSpot(closed.SpotType) && UISpot.BattleBefore(closed) is { } before)
            Enter(before.Index, null, before.MainStageIndex);
        else Enter(next.ObjectiveSpotIndex, quest, next.ObjectiveStageIndex);
    }

    static void Enter(int spot, QuestInfo_Client? quest, int stage)
    {
        GoTo(spot);
        LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "onRefreshUI");
        LobbyMgr.Inst.Enter(nameof(UIPopupStartStage), [Player.GetCurrSpot()!, quest!, stage]);
    }

    public override void OnClick_Exit()
    {
        foreach (var quest in _myQuestList) quest.IsNew = false;
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityMenu), "checkSideMenuBadge");
        LobbyMgr.Inst.CloseUIPopup(this);
    }
}
