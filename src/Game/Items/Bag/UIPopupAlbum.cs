using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>All sets of equipment that there are, by hero and stars.</summary>
public sealed class UIPopupAlbum : BasePopup
{
    UIDraggableRecyclePanel _dragPanelSetEquipList = null!;
    /// <summary>In the order of the classes.</summary>
    Toggle[] _charToggle = [];
    readonly Dictionary<CHARACTERCLASS, List<SetData>> _setEquipPerClassDic = [];
    List<SetData> _selectSetEquipList = [];
    CHARACTERCLASS _selectedCharClass = CHARACTERCLASS.LAMBAST;
    /// <summary>Stays as it was chosen at the last visit.</summary>
    byte _setlectGrade = 7;

    public override bool Init(object[] paramList)
    {
        _setEquipPerClassDic.Clear();
        for (var hero = CHARACTERCLASS.LAMBAST; hero <= CHARACTERCLASS.REAPER; hero++) _setEquipPerClassDic[hero] = [];
        foreach (var set in DataMgr.Inst.GetAlbumSetDataList())
            if (_setEquipPerClassDic.TryGetValue(set.CharacterClass, out var sets)) sets.Add(set);
        _selectedCharClass = GameMgr.Inst.UserInfo.ActiveCharacterClass;
        InitSetListByCharClass();
        return true;
    }

    void InitSetListByCharClass() => CrashReportToolWrapper.Guarded(() =>
    {
        _dragPanelSetEquipList.RemoveAll();
        if (!_setEquipPerClassDic.TryGetValue(_selectedCharClass, out var sets)) return;
        _selectSetEquipList = sets.FindAll(set => set.StarGrade == _setlectGrade);
        _selectSetEquipList.Reverse();
        _dragPanelSetEquipList.Init(_selectSetEquipList.Count, delegate_InitSet, null);
        for (int i = 0; i < _charToggle.Length; i++)
            _charToggle[i].Value = i == _selectedCharClass - CHARACTERCLASS.LAMBAST;
    });

    void delegate_InitSet(UIListItem cell, int index) => CrashReportToolWrapper.Guarded(() =>
    {
        cell.Target!.SetActive(false);
        if (cell.Target.GetComponent<UIScrollAlbumEquipList>() is not { } row
            || (uint)index >= _selectSetEquipList.Count)
            return;
        row.Init(_selectSetEquipList[index]);
        cell.Target.SetActive(true);
    });

    public void OnClick_Toggle_2Star() => ShowStars(2);
    public void OnClick_Toggle_3Star() => ShowStars(3);
    public void OnClick_Toggle_4Star() => ShowStars(4);
    public void OnClick_Toggle_5Star() => ShowStars(5);
    public void OnClick_Toggle_6Star() => ShowStars(6);
    public void OnClick_Toggle_7Star() => ShowStars(7);

    void ShowStars(byte stars)
    {
        _setlectGrade = stars;
        InitSetListByCharClass();
    }

    public void OnClick_ToggleLambast() => ShowClass(CHARACTERCLASS.LAMBAST);
    public void OnClick_TogglePhaedra() => ShowClass(CHARACTERCLASS.PHAEDRA);
    public void OnClick_ToggleReaper() => ShowClass(CHARACTERCLASS.REAPER);

    void ShowClass(CHARACTERCLASS hero)
    {
        if (_selectedCharClass == hero) return;
        _selectedCharClass = hero;
        InitSetListByCharClass();
    }

    public override void OnClick_Exit()
    {
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityMenu), "onRefreshCharacter");
        base.OnClick_Exit();
    }
}
