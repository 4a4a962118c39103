using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>All skills that the hero can ever have: what they do, how they grow,
/// and which of them he takes into battle.</summary>
public sealed partial class UIPopupSkill : BasePopup
{
    const int LevelledUp = 112627;

    UIDraggableRecyclePanel _dragPanelSkill = null!;
    Toggle _toggleActive = null!, _togglePassive = null!;
    UIEquipSkill _equipSkill = null!;
    Node _goSuccess = null!;
    Label _lblSuccess = null!;
    ExUIEffect _materialEffect = null!;
    readonly List<ActiveSkill_Client> _activeSkillClients = [];
    readonly List<PassiveSkill_Client> _passiveSkillClients = [];
    SKILLTYPE _selectSkillType = SKILLTYPE.SPECIAL;
    bool _Enhanceing;

    /// <summary>The skill in view; 0 for none.</summary>
    public int _selectSkillIndex;

    /// <summary>A skill is growing: nothing else can be done meanwhile.</summary>
    public bool Enhanceing => _Enhanceing;
    public SKILLTYPE SelectSkillType => _selectSkillType;

    static UserInfo Player => GameMgr.Inst.UserInfo;
    bool IsActiveTab => _selectSkillType == SKILLTYPE.SPECIAL;
    int Count => IsActiveTab ? _activeSkillClients.Count : _passiveSkillClients.Count;

    public override bool Init(object[] paramList)
    {
        base.Init(paramList);
        _lblSuccess.Text = Words.Of(LevelledUp);
        _Enhanceing = false;
        Player.RequestSkillList();
        _materialEffect.Stop();
        SkillAvailabilityCheck();
        refreshSkills();
        Open(SKILLTYPE.SPECIAL);
        return true;
    }

    protected override bool Refresh()
    {
        Player.RequestSkillList();
        refreshSkills();
        ShowSkill();
        _dragPanelSkill.Refresh();
        return true;
    }

    /// <summary>A slot that names a skill which the player doesn't have takes the class's own.</summary>
    static void SkillAvailabilityCheck()
    {
        if (Player.ActiveCharacterSlot?.Data is not { } row) return;
        Check(Player.GetSelectedActiveSkillArray(), row.DefaultActiveSkillIndex, Player.IsObtainActiveSkill);
        Check(Player.GetSelectedSupportSkillArray(), row.DefaultPassiveSkill_Index, Player.IsObtainPassiveSkill);

        static void Check(int[] slots, int[] own, Func<int, bool> isOwned)
        {
            for (int i = 0; i < slots.Length; i++)
                if (slots[i] != 0 && !isOwned(slots[i])) slots[i] = own.ElementAtOrDefault(i);
        }
    }

    // ---- the lists

    /// <summary>Owned skills at their level, all others at their first, in the order in which the hero
    /// learns them.</summary>
    void refreshSkills()
    {
        var (who, data) = (Player.ActiveCharacterClass, DataMgr.Inst);
        Fill(_activeSkillClients, Player.GetActiveSkillList(), data.GetAllActiveSkillData(who, SKILLTYPE.SPECIAL, true),
            one => one.Data.Index, row => row.Index, row => new() { Data = row });
        Fill(_passiveSkillClients, Player.GetSupportSkill(), data.GetAllPassiveSkillData(who, SKILLTYPE.SUPPORT, true),
            one => one.Data.Index, row => row.Index, row => new() { Data = row });
    }

    static void Fill<T, TRow>(List<T> list, List<T> owned, List<TRow> rows, Func<T, int> id,
        Func<TRow, int> rowID, Func<TRow, T> asClient)
    {
        list.Clear();
        foreach (var skill in owned)
            if (rows.FindIndex(row => Ids.Family(rowID(row)) == Ids.Family(id(skill))) is >= 0 and var at)
            {
                rows.RemoveAt(at);
                list.Add(skill);
            }
        list.AddRange(rows.Select(asClient));
        var sorted = list.OrderBy(skill => acquiredSkillLevel(id(skill))).ToList();
        list.Clear();
        list.AddRange(sorted);
    }

    static int acquiredSkillLevel(int skillID) =>
        DataMgr.Inst.GetExpDataByGetSkill(Player.ActiveCharacterClass, skillID)?.Index ?? 1;

    SkillView? ViewAt(int index) => (uint)index >= Count ? null
        : IsActiveTab ? SkillView.Of(_activeSkillClients[index].Data) : SkillView.Of(_passiveSkillClients[index].Data);

    void OnClickToggle_Active() => Open(SKILLTYPE.SPECIAL);
    void OnClickToggle_Pasive() => Open(SKILLTYPE.SUPPORT);

    void Open(SKILLTYPE kind)
    {
        if (!_Enhanceing)
        {
            _equipSkill.Close();
            (_selectSkillType, _selectSkillIndex) = (kind, 0);
            RefreshUI();
        }
        (_toggleActive.Value, _togglePassive.Value) = (IsActiveTab, !IsActiveTab);
    }

    void RefreshUI()
    {
        ShowSkill();
        _dragPanelSkill.RemoveAll();
        _dragPanelSkill.Init(Count, FillRow, null);
    }

    void FillRow(UIListItem item, int index)
    {
        var cell = item.Target;
        if (cell == null) return;
        cell.SetActive(false);
        if (cell.GetComponent<UIGameSkillSimpleInfo>() is not { } row || (uint)index >= Count) return;
        cell.SetActive(IsActiveTab ? row.Init(_activeSkillClients[index], this, _selectSkillIndex)
            : row.Init(_passiveSkillClients[index], this, _selectSkillIndex));
    }

    /// <summary>A row was tapped.</summary>
    public void RefreshSkillList(int id, bool isActive)
    {
        (_selectSkillIndex, _selectSkillType) = (id, isActive ? SKILLTYPE.SPECIAL : SKILLTYPE.SUPPORT);
        ShowSkill();
        _dragPanelSkill.Refresh();
    }

    // ---- the loadout

    /// <summary>Shows the slots, and the chosen skill's row above them.</summary>
    public void OnClickEquip()
    {
        if (_Enhanceing) return;
        _equipSkill.Node.SetActive(true);
        _equipSkill.Init(this);
        SwapToTop();
        ShowSkill();
    }

    void SwapToTop()
    {
        _dragPanelSkill.UpdatePosition();
        _dragPanelSkill.ViewItemByIndex(
            Enumerable.Range(0, Count).FirstOrDefault(place => ViewAt(place)!.Id == _selectSkillIndex));
        _dragPanelSkill.ChangePos(_selectSkillIndex);
    }

    /// <summary>The slots are gone: the rows stand in their order again, and the skill can grow.</summary>
    internal void OnSlotsClosed()
    {
        _dragPanelSkill.UpdatePosition();
        ShowSkill();
    }

    public void confirmEquipSkill()
    {
        SwapToTop();
        _dragPanelSkill.Refresh();
    }

    /// <summary>Takes the skill in view out of the loadout.</summary>
    public void OnClickLift(SKILLTYPE type)
    {
        const int slotIsFree = 112622;
        int[] slots = SkillView.SlotsOf(type);
        if (Array.IndexOf(slots, _selectSkillIndex) is >= 0 and var slot)
        {
            byte kind = (byte)(type == SKILLTYPE.SPECIAL ? 1 : 0);
            if (!NetModule.CheckResult(NetModule.Preset_InstallSkill(kind, (byte)slot, 0,
                Player.UsingPresetInfo!.mPresetID)))
                return;
            slots[slot] = 0;
            if (type == SKILLTYPE.SUPPORT) Player.AddSelectedSupportSkill(slots);
            GameUIMgr.Inst.ShowMessageBox(Words.Format(slotIsFree, _lblName.Text), MODAL_TYPE.OK, null, false);
        }
        _dragPanelSkill.Refresh();
    }

    public override void OnClick_Exit()
    {
        if (_Enhanceing) return;
        if (_equipSkill.Node.ActiveSelf) _equipSkill.OnClick_Cancel(); else base.OnClick_Exit();
    }

    public override void OnClosePopup()
    {
        _goSuccess.SetActive(false);
        _equipSkill.Close();
        _Enhanceing = false;
        StopAllRoutines();
        UIBadgeMgr.Inst.ClearNewSkilll();
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityMenu), "onRefreshCharacter");
        LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "onRefreshNewBadge");
        base.OnClosePopup();
    }
}
