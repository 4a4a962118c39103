using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A skill in the list of the skill screen: whether it is known, chosen and placed,
/// and what can be done with it.</summary>
public sealed class UIGameSkillSimpleInfo : UIScrollListBase
{
    /// <summary>The skill's id, by which the list finds its cell.</summary>
    public int _index;

    Node _goSelect = null!, _goLock = null!, _goNew = null!, _goElement = null!, _goEquipped = null!;
    Label _lblObtainLevel = null!, _lblName = null!, _lblElement = null!, _lblLevel = null!;
    Sprite _sprElement = null!, _sprIcon = null!;
    Button _btnEquip = null!, _btnLift = null!;
    UIPopupSkill? _parent;
    SkillView _skill = null!;
    bool _isSelect;

    public bool Init(ActiveSkill_Client client, UIPopupSkill parent, int selectskillindex) =>
        Draw(SkillView.Of(client.Data), parent, selectskillindex);

    public bool Init(PassiveSkill_Client client, UIPopupSkill parent, int selectskillindex)
    {
        // a slot may still name a lower level than the player has reached
        var player = GameMgr.Inst.UserInfo;
        player.AddSelectedSupportSkill(player.GetSelectedSupportSkillArray());
        return Draw(SkillView.Of(client.Data), parent, selectskillindex);
    }

    bool Draw(SkillView skill, UIPopupSkill parent, int selected)
    {
        _skill = skill;
        _parent = parent;
        _index = skill.Id;
        _isSelect = skill.Id == selected;
        _lblName.Text = Words.Of(skill.Name);
        _lblLevel.Text = Words.Level(skill.Level);
        GameUIMgr.Inst.SetItemIcon(skill.Atlas, skill.Picture, _sprIcon);
        _goElement.SetActive(skill.Element is not null);
        if (skill.Element is { } element)
        {
            _lblElement.Text = Words.Of((int)element);
            GameUIMgr.Inst.SetImageByElementType(element, _sprElement);
        }
        _goNew.SetActive(UIBadgeMgr.Inst.CheckNewSkillId(skill.Id));
        ShowState();
        return true;
    }

    void ShowState()
    {
        bool owned = _skill.IsOwned, placed = _skill.IsPlaced;
        _goSelect.SetActive(_isSelect);
        _goLock.SetActive(!owned);
        _lblObtainLevel.Show(!owned);
        _goEquipped.SetActive(owned && placed);
        _btnEquip.Show(owned && _isSelect && !placed);
        _btnLift.Show(owned && _isSelect && placed);
        if (owned) return;
        var who = GameMgr.Inst.UserInfo.ActiveCharacterClass;
        _lblObtainLevel.Text = Words.Level(DataMgr.Inst.GetExpDataByGetSkill(who, _skill.Id)?.Index ?? 0);
    }

    public bool IsEquipActiveSkill(int id) => GameMgr.Inst.UserInfo.IsSelectedActiveSkill(id);
    public bool IsEquipPassiveSkill(int id) => GameMgr.Inst.UserInfo.IsSelectSupportSkill(id);

    void Onclick()
    {
        if (_parent == null || _parent.Enhanceing) return;
        _goSelect.SetActive(true);
        _parent.RefreshSkillList(_skill.Id, _skill.IsActive);
    }

    void OnClickEquip() { if (_parent != null && !_parent.Enhanceing) _parent.OnClickEquip(); }

    void OnClickLift()
    {
        if (_parent == null || _parent.Enhanceing) return;
        _parent.OnClickLift(_skill.Kind);
        ShowState();
    }
}
