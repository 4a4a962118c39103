using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A small icon of a skill with its level, as rewards show it.</summary>
public sealed class UIGameSkillIconInfo : UIScrollListBase
{
    Sprite _sprIcon = null!;
    Label? _lblLevel, _lblName, _lblElement, _lblEquip;
    Node? _goElement, _goEquipOther, _goBadge;
    Sprite? _sprSelect;
    bool _isActiveSkill = true;
    ActiveSkillData? _activeSkillData;
    PassiveSkillData? _passiveSkillData;
    Node? _parentUI;

    /// <summary>Shows a skill of either kind. The parent hears its taps.</summary>
    public bool InitSkill(Node? parentUI, int skillID, bool selected, bool shouldEquipOther) =>
        DataMgr.Inst.IsActiveSkillData(skillID)
            ? InitActiveSkill(parentUI, skillID, selected, shouldEquipOther)
            : InitPassiveSkill(parentUI, skillID, selected, shouldEquipOther);

    public bool InitActiveSkill(Node? parentUI, int skillID, bool selected, bool shouldEquipOther)
    {
        (_isActiveSkill, _parentUI, _activeSkillData) = (true, parentUI, DataMgr.Inst.GetActiveSkillData(skillID));
        return Draw(_activeSkillData?.ResourceName, skillID, selected, $"{_activeSkillData?.Element_Type}");
    }

    public bool InitPassiveSkill(Node? parentUI, int skillID, bool selected, bool shouldEquipOther)
    {
        (_isActiveSkill, _parentUI, _passiveSkillData) = (false, parentUI, DataMgr.Inst.GetPassiveSkillData(skillID));
        return Draw(_passiveSkillData?.ResourceName, skillID, selected, null);
    }

    bool Draw(string? picture, int skillID, bool selected, string? element)
    {
        _goEquipOther.Show(false);
        if (picture is null) { InitEmpty(_parentUI, false, false); return false; }
        _sprIcon.Art = picture;
        _lblLevel.Show(true);
        _lblLevel.Write(Words.Level(Ids.Level(skillID)));
        _lblName.Show(true);
        _lblName.Write(Words.Of(GetStringIndex()));
        _goElement.Show(element is not null);
        _lblElement.Show(element is not null);
        _lblElement.Write(element ?? "");
        _lblEquip.Show(false);
        _sprSelect.Show(selected);
        _goBadge.Show(false);
        return true;
    }

    public void InitEmpty(Node? parentUI, bool isBadge, bool shouldEquipOther)
    {
        _parentUI = parentUI;
        _sprIcon.Art = "";
        _lblLevel.Show(false);
        _lblEquip.Show(false);
        _lblName.Show(false);
        _goElement.Show(false);
        _lblElement.Show(false);
        _goBadge.Show(isBadge);
        _goEquipOther.Show(shouldEquipOther);
    }

    /// <summary>The text of the skill's name.</summary>
    public int GetStringIndex() =>
        (_isActiveSkill ? _activeSkillData?.StringIndex : _passiveSkillData?.StringIndex) ?? 0;

    void OnClick_Select()
    {
        if (_parentUI == null) return;
        if (ListItem is { } place)
            _parentUI.Send(_isActiveSkill ? "selectActiveSkillItem" : "selectPassiveSkillItem", place.Index);
        else if (_goEquipOther != null && _goEquipOther.ActiveSelf) _parentUI.Send("selectEquipOtherSkill");
    }
}
