using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>A place for a skill. A tap puts the skill into it that is chosen on the skill screen.</summary>
public sealed class UISkillSlot : Component
{
    const string EmptyActive = "icon_bg2", EmptyPassive = "icon_bg3";

    SKILLTYPE _skillType = SKILLTYPE.SPECIAL, _selectSkillType;
    Node _goArrow = null!;
    Node? _goLock;
    Sprite _sprIcon = null!;
    UIEquipSkill _parents = null!;
    int _slotNum;
    bool _isLock;

    /// <summary>The skill that it holds until the player says otherwise; 0 for none.</summary>
    public int _skillIndex;

    public void Init(SKILLTYPE SelectSkillType, UIEquipSkill parents, int slotnum)
    {
        (_selectSkillType, _parents, _slotNum) = (SelectSkillType, parents, slotnum);
        _isLock = _skillType == SKILLTYPE.SPECIAL && slotnum == 1
            && DataMgr.Inst.GetFormulaValue(FORMULA.OPEN_ACTIVESKILLSLOT2ND) > GameMgr.Inst.UserInfo.GetLevel();
        _skillIndex = SkillView.SlotsOf(_skillType).ElementAtOrDefault(slotnum);
        _goLock.Show(_isLock);
        _goArrow.SetActive(!_isLock && _skillType == _selectSkillType);
        SetIcon();
    }

    public void SetIcon()
    {
        bool active = _skillType == SKILLTYPE.SPECIAL;
        var (atlas, picture) = active
            ? DataMgr.Inst.GetActiveSkillData(_skillIndex) is { } skill ? (skill.AtlasName, skill.ResourceName)
            : ("icon", EmptyActive)
            : DataMgr.Inst.GetPassiveSkillData(_skillIndex) is { } support ? (support.AtlasName, support.ResourceName)
            : ("icon", EmptyPassive);
        GameUIMgr.Inst.SetItemIcon(atlas, picture, _sprIcon);
    }

    void OnClick() => OnClickSlot(_parents.Selected);

    public void OnClickSlot(int skillIndex)
    {
        if (_isLock || _skillType != _selectSkillType) return;
        _parents.CheckSkillSlot(skillIndex, _skillType);
        _skillIndex = skillIndex;
        SetIcon();
        _parents.AllowOk();
        AudioMgr.Inst.PlayOnScreen("equip");
    }
}
