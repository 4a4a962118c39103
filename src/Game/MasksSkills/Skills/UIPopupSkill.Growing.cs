using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

// The skill in view, and how spirits and gold raise it.
public sealed partial class UIPopupSkill
{
    const int NotEnough = 112612, NoData = 112628;
    const float SuccessTime = 1;

    Sprite _sprIcon = null!, _sprElement = null!, _sprMaterial = null!;
    Label _lblName = null!, _lblLevel = null!, _lblElement = null!, _lblDesc = null!;
    Label _lblMaterialName = null!, _lblMaterialCount = null!, _lblPrice = null!;
    Node _goElement = null!, _goEnhanceBlock = null!;
    UISkillSubAblityInfo[] _subAbility = [];

    static ItemMgr Bag => Player.GetItemMgr();

    void ShowSkill()
    {
        if (_selectSkillIndex == 0) _selectSkillIndex = ViewAt(0)?.Id ?? 0;
        if (Find(_selectSkillIndex) is not { } skill) return;
        GameUIMgr.Inst.SetItemIcon(skill.Atlas, skill.Picture, _sprIcon);
        _lblName.Text = Words.Of(skill.Name);
        _lblLevel.Text = Words.Level(skill.Level);
        if (skill.IsActive) SetActiveSkillInfo(skill); else SetPassiveSkillInfo(skill);
        // a slot that is being filled would still name the old level
        _goEnhanceBlock.SetActive(!skill.IsOwned || skill.IsAtTop || _equipSkill.Node.ActiveSelf);
        ShowPrice(skill);
    }

    SkillView? Find(int id)
    {
        for (int i = 0; i < Count; i++) if (ViewAt(i) is { } skill && skill.Id == id) return skill;
        return null;
    }

    void SetActiveSkillInfo(SkillView skill)
    {
        var row = DataMgr.Inst.GetActiveSkillData(skill.Id)!;
        object?[] values = [.. row.StructENHANCEINFO.TakeWhile(info => info.EnhanceInfoStringIndex != 0)
            .Select(info => info.EnhanceInfoValue)];
        _lblDesc.Text = Text.Format(DataMgr.Inst.GetStringDescData(skill.Name) ?? "", values);
        _goElement.SetActive(true);
        _lblElement.Text = Words.Of((int)row.Element_Type);
        GameUIMgr.Inst.SetImageByElementType(row.Element_Type, _sprElement);
        for (int i = 0; i < _subAbility.Length; i++) _subAbility[i].InitActiveSkill(skill.Id, i, skill.IsAtTop);
    }

    void SetPassiveSkillInfo(SkillView skill)
    {
        var row = DataMgr.Inst.GetPassiveSkillData(skill.Id)!;
        object?[] values = [.. row.StructABILITYGROUP.TakeWhile(ability => ability.Ability_Type != 0)
            .Select(ability => GlobalFunction.ChangeAbilityToString(ability.Ability_Type,
                ability.Ability_Arg?.FirstOrDefault() ?? 0))];
        _lblDesc.Text = Text.Format(DataMgr.Inst.GetStringDescData(skill.Name) ?? "",
            values.Length > 0 ? values : [Words.Of(NoData)]);
        _goElement.SetActive(false);
        for (int i = 0; i < _subAbility.Length; i++)
            if (i < row.StructABILITYGROUP.Length) _subAbility[i].InitPassiveSkill(row, i, skill.IsAtTop);
            else _subAbility[i].Node.SetActive(false);
    }

    void ShowPrice(SkillView skill)
    {
        if (DataMgr.Inst.GetSpiritItemData(skill.Spirit) is not { } spirit)
        {
            Log.Error("spirititemdata is null");
            return;
        }
        _lblMaterialName.Text = Words.Of(spirit.StringIndex);
        GameUIMgr.Inst.SetItemIcon(spirit.AtlasName, spirit.ResourceName, _sprMaterial);
        _lblPrice.Text = skill.IsAtTop ? "-" : Words.Amount(skill.Gold);
        int held = Bag.GetItemCount(ITEMTYPE.SPIRIT, skill.Spirit);
        _lblMaterialCount.Text = skill.IsAtTop ? $"{held}/{Words.Max}"
            : held < skill.Spirits ? $"[ff0000]{held}[-]/{skill.Spirits}" : $"{held}/{skill.Spirits}";
    }

    void Onclick_SkillEnhance()
    {
        if (_goEnhanceBlock.ActiveSelf || _Enhanceing || Find(_selectSkillIndex) is not { } skill) return;
        long stack = 0;
        int held = Bag.GetItemCount(ITEMTYPE.SPIRIT, skill.Spirit);
        if (held < skill.Spirits || Player.Gold < skill.Gold)
        {
            GameUIMgr.Inst.ShowMsgBoxMaterial(NotEnough, skill.Spirit, held, skill.Spirits,
                Player.Gold, skill.Gold, MODAL_TYPE.OK, null);
            return;
        }
        Bag.GetSpiritItemCountBy(skill.Spirit, ref stack);
        if (stack == 0) { Log.Error("spititItem is null"); return; }
        var reply = NetModule.Skill_Upgrade(skill.Id, stack);
        if (!NetModule.CheckResult(reply)) return;

        _Enhanceing = true;
        if (Array.IndexOf(skill.Slots, skill.Id) is >= 0 and var slot) skill.Slots[slot] = reply!.mSkillID;
        _materialEffect.Play(() => StartRoutine(ShowSuccess()));
        Player.Gold = reply!.mGameMoney;
        Bag.ConsumeMaterial(stack, reply.mMaterialCnt, true);
        _selectSkillIndex = reply.mSkillID;
        Player.RequestSkillList();
        refreshSkills();
        ShowSkill();
        _dragPanelSkill.Refresh();
    }

    IEnumerator<Wait> ShowSuccess()
    {
        _goSuccess.SetActive(true);
        yield return Wait.Seconds(SuccessTime);
        _goSuccess.SetActive(false);
        _Enhanceing = false;
    }
}
