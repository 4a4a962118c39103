using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The slots of the loadout that is worn, into which the player puts the chosen skill.</summary>
public sealed class UIEquipSkill : Component
{
    const int LeaveAsTheyWere = 112625;

    UISkillSlot[] _activeSkillSlot = [], _passiveSkillSlot = [];
    UIPopupSkill? _parent;
    Button? ok;

    /// <summary>The skill that a tap puts into a slot.</summary>
    public int Selected => _parent!._selectSkillIndex;

    public void Init(UIPopupSkill Main)
    {
        _parent = Main;
        RefreshSlot(DataMgr.Inst.IsActiveSkillData(Selected) ? SKILLTYPE.SPECIAL : SKILLTYPE.SUPPORT);
    }

    public void RefreshSlot(SKILLTYPE selectskilltype)
    {
        for (int i = 0; i < _activeSkillSlot.Length; i++) _activeSkillSlot[i].Init(selectskilltype, this, i);
        for (int i = 0; i < _passiveSkillSlot.Length; i++) _passiveSkillSlot[i].Init(selectskilltype, this, i);
        AllowOk();
    }

    /// <summary>Nothing is stored before the skill has a place.</summary>
    public void AllowOk() { if (ok != null) ok.Interactive = IsChanged; }

    UISkillSlot[] SlotsOf(SKILLTYPE type) => type == SKILLTYPE.SPECIAL ? _activeSkillSlot : _passiveSkillSlot;

    /// <summary>Empties the slot that holds a skill already, since each has one place. False when none does.</summary>
    public bool CheckSkillSlot(int index, SKILLTYPE type)
    {
        if (Array.Find(SlotsOf(type), slot => slot._skillIndex == index) is not { } taken) return false;
        taken._skillIndex = 0;
        taken.SetIcon();
        return true;
    }

    /// <summary>Stores each slot of a kind. What was stored before a failure stays.</summary>
    public bool SaveToServer(SKILLTYPE skillType)
    {
        var slots = SlotsOf(skillType);
        for (int i = 0; i < slots.Length; i++)
        {
            var reply = NetModule.Preset_InstallSkill((byte)(skillType == SKILLTYPE.SPECIAL ? 1 : 0),
                (byte)i, slots[i]._skillIndex,
                GameMgr.Inst.UserInfo.UsingPresetInfo?.mPresetID ?? 0);
            if (!NetModule.CheckResult(reply)) return false;
            SaveToPerset(reply!);
        }
        return true;
    }

    static void SaveToPerset(Res_Preset_InstallSkill reply)
    {
        if (GameMgr.Inst.UserInfo.PresetInfo?.mPresetList.Find(
            one => one.mPresetID == reply.mPresetID) is not { } preset)
            Log.Error("preset is null");
        else if (reply.mSkillType == 1) preset.mActiveSkillID[reply.mSlotID] = (int)reply.mSkillID;
        else if (reply.mSkillType == 0) preset.mPassiveSkillID[reply.mSlotID] = (int)reply.mSkillID;
    }

    void OnClick_Ok()
    {
        if (!SaveToServer(_parent!.SelectSkillType)) return;
        _parent.confirmEquipSkill();
        Close();
    }

    bool IsChanged => Differs(SKILLTYPE.SPECIAL) || Differs(SKILLTYPE.SUPPORT);
    bool Differs(SKILLTYPE type) => SlotsOf(type).Where((slot, place) =>
        slot._skillIndex != SkillView.SlotsOf(type).ElementAtOrDefault(place)).Any();

    public void OnClick_Cancel()
    {
        if (!IsChanged) { Close(); return; }
        GameUIMgr.Inst.ShowMessageBox(LeaveAsTheyWere, MODAL_TYPE.YESNO, result =>
        {
            // the chosen skill's row comes back above the slots that stay
            if (result == MSGBOX_RESULT.YES) Close(); else _parent!.confirmEquipSkill();
        }, false);
        _parent!.confirmEquipSkill();
    }

    /// <summary>Hides it, so that it arrives in motion the next time.</summary>
    public void Close()
    {
        Node.SetActive(false);
        if (Node.GetComponent<Tween>() is { } tween) tween.Restart();
        if (_parent != null) _parent.OnSlotsClosed();
    }
}
