using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The thanks for a quest that is done, and then what it pays. Some quests end with a film, which comes before
/// both, and again until the thanks are taken.</summary>
public sealed class UIPopupQuestClear : BasePopup
{
    const int MostItems = 6;
    const float GrowthSeconds = 2;
    /// <summary>Seconds for which the pay stays at least: a second tap still means the first button.</summary>
    const float Glance = .25f;

    Node _goQuestDesc = null!, _goQuestReward = null!, _goGold = null!, _goRuby = null!, _goSkill = null!;
    QuestTeller _teller = null!;
    Label _lblQuestTitle = null!, _lblQuestContent = null!, _lblRewardGold = null!,
        _lblRewardRuby = null!, _lblRewardSkillName = null!;
    UIControlExpGrowth _uiControlExpGrowth = null!;
    Grid _gridRewardGoods = null!, _gridRewardItemIcon = null!;
    UIGameSkillIconInfo _rewardSkill = null!;
    List<UIGameItemSimpleIconInfo>? _listRewardItem;
    QuestData? _questData;
    /// <summary>Levels were gained, and not all of them are celebrated yet.</summary>
    bool _isLevelUp;
    /// <summary>The server didn't pay. The player may go on, and is asked again when he next comes
    /// to the map.</summary>
    bool _isRefused;
    double _paidAt = double.MinValue;
    int _addedNewSkill;
    MoviePlayer? _tale;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    /// <summary>Takes the quest's id.</summary>
    public override bool Init(object[] paramList)
    {
        (_isFakePage, _isFilledOnce) = (false, true);
        if (DataMgr.Inst.GetQuestData((int)paramList[0]) is not { } row) return false;
        (_questData, _isLevelUp, _isRefused) = (row, false, false);
        _goQuestDesc.SetActive(true);
        _goQuestReward.SetActive(false);
        _teller.Show(row.WhoisNPCRewarder);
        _lblQuestTitle.Text = Words.Of(row.StringIndex);
        _lblQuestContent.Text = QuestTeller.Say(row.NPCRewarder_StringIndex);
        _goSkill.SetActive(false);
        string tale = $"tales/{row.Index}/film";
        if (Resources.Has<Film>(tale)) _tale = MoviePlayer.Open(Node.Parent!, tale, EndTale);
        return true;
    }

    void EndTale()
    {
        if (_tale != null) Destroy(_tale.Node);
        _tale = null;
    }

    void OnClick_Comfirm()
    {
        if (_questData is not { } quest || _goQuestReward.ActiveSelf || _tale != null) return;
        var reply = NetModule.Quest_Reward(quest.Index);
        _isRefused = !NetModule.CheckResult(reply);
        if (_isRefused) return;
        _paidAt = Clock.RealTime;
        _goQuestDesc.SetActive(false);
        _goQuestReward.SetActive(true);
        ShowGrowth(reply!);

        var pay = DataMgr.Inst.GetQuestRewardData(quest.QuestRewardIndex);
        UIPopupQuestList.ShowMoney(_goRuby, _lblRewardRuby, pay?.Reward_Ruby ?? 0);
        UIPopupQuestList.ShowMoney(_goGold, _lblRewardGold, pay?.Reward_Money ?? 0);
        Player.TakeMoney(reply!);
        foreach (var skill in reply!.mNewSkill)
            if (skill is { mNewSkillID: not 0, mGetPos: 0 }) ShowSkill(skill.mNewSkillID);
        GlobalFunction.ShowRewardItemList(MostItems, _gridRewardItemIcon.Node, ref _listRewardItem,
            ShowChests(pay), reply.mItemVersion, reply.mListAddItem_Equip, reply.mListAddItem, reply.mNewMask, 0, 0);
        _gridRewardItemIcon.Reposition();

        Player.UpdateQuestStatus(quest.Index, QuestInfo.Finished);
        Player.UpdateMyQuestList();
        _gridRewardGoods.Reposition();
        LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "onRefreshUI");
    }

    /// <summary>Chests go to their own place, and the reply doesn't name them. Gives how many icons they take.
    /// </summary>
    int ShowChests(QuestRewardData? pay)
    {
        if (pay is null) return 0;
        _listRewardItem ??= [];
        int shown = 0;
        foreach (var (item, amount) in pay.StructREWARDITEM.Select(gift => (gift.Reward_ItemIndex,
            gift.Reward_Amount_Item)).Concat(pay.OfClass(Player.ActiveCharacterClass).Items))
        {
            if (item == 0 || amount == 0 || GlobalFunction.GetItemType(item) != ITEMTYPE.CHEST) continue;
            var icon = _listRewardItem.ElementAtOrDefault(shown);
            GlobalFunction.ShowRewardItem(_gridRewardItemIcon.Node, ref icon, REWARDTYPE.ITEM, amount, 0, item);
            if (icon == null) break;
            if (shown++ == _listRewardItem.Count) _listRewardItem.Add(icon);
        }
        return shown;
    }

    void ShowGrowth(Res_Quest_Reward reply)
    {
        int oldLevel = Player.GetLevel(), oldExp = Player.GetExp();
        Player.SetExp(reply.mExp);
        int level = Player.GetLevel();
        _isLevelUp = level > oldLevel;
        _uiControlExpGrowth.ShowExp(oldLevel, level, oldExp, reply.mExp - oldExp, GrowthSeconds, LevelUPFin,
            reply.mNewSkill, _isLevelUp ? LevelUPFin : null);
        EquipNewSkill(reply.mNewSkill.Find(skill => skill.mGetPos == level)?.mNewSkillID ?? 0);
    }

    void ShowSkill(int skill)
    {
        Player.SkillAdd(skill);
        _addedNewSkill = skill;
        UIBadgeMgr.Inst.AddNewSkillID(skill);
        _goSkill.SetActive(true);
        _rewardSkill.InitSkill(Node, skill, false, false);
        _lblRewardSkillName.Text = Words.Of(skill);
    }

    public void LevelUPFin() => _isLevelUp = false;

    /// <summary>Puts a skill into the first free place of the loadout in use.</summary>
    public void EquipNewSkill(int skillId)
    {
        if (skillId == 0) return;
        UIBadgeMgr.Inst.AddNewSkillID(skillId);
        Player.WearNewSkill(skillId, Player.GetLevel());
    }

    /// <summary>Nobody leaves without the pay. While levels are celebrated it leads on to the next;
    /// then it closes.</summary>
    public override void OnClick_Exit()
    {
        if (_tale != null || Clock.RealTime < _paidAt + Glance) return;
        if (!_goQuestReward.ActiveSelf && !_isRefused) { OnClick_Comfirm(); return; }
        if (_isLevelUp)
        {
            _isLevelUp = false;
            _uiControlExpGrowth.skipExpGrowth(OnClick_Exit);
            return;
        }
        LobbyMgr.Inst.CloseUIPopup(this);
        if (!_isRefused) LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "onConfirmQuestClear");
    }
}
