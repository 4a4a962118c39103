/*
 * Changes the presets of the current hero, each holding equipment, active and passive skills and a
 * mask. The three install handlers first look up the preset with a refusal code of their own, then
 * check the slot and what goes into it, and only then write. An id of 0 empties a place and skips
 * the checks on the item. Masks are handed on to MaskRules, which also dresses the character when
 * preset 0 changes.
 */
namespace Brightmere.Server.Rules;

/// <summary>What a character wears together: equipment, skills and a mask.</summary>
static class PresetRules
{
    public static void Add(RuleBook book)
    {
        book.Ask<Req_Preset_GetInfo, Res_Preset_GetInfo>(CS_PRESET_GET_INFO, (visit, _, reply) =>
        {
            reply.mPresetList = visit.Player.Hero.Presets;
            return ERR_OK;
        });
        book.Ask<Req_Preset_GetSubCharInfo, Res_Preset_GetSubCharInfo>(CS_PRESET_GET_SUBCHAR_INFO,
            (visit, _, reply) => { reply.mListChar.AddRange(visit.Player.OtherHeroes); return ERR_OK; });
        book.On<Req_Preset_InstallEquip, Res_Preset_InstallEquip>(CS_PRESET_INSTALL_EQUIP, Wear);
        book.On<Req_Preset_InstallMask, Res_Preset_InstallMask>(CS_PRESET_INSTALL_MASK, (visit, request, reply) =>
        {
            // Called only for its check, so the result is dropped. It has to come before
            // MaskRules.Wear, which indexes the presets without a test.
            visit.Player.Preset(request.mPresetID, ERR_PRESET_INSTALL_MASK_OVERFLOW_PRESET_SLOT);
            MaskRules.Wear(visit.Player.Hero, request.mMaskID, request.mPresetID,
                ERR_PRESET_INSTALL_MASK_NOT_EXIST_MASK);
            (reply.mPresetID, reply.mMaskID) = (request.mPresetID, request.mMaskID);
            return ERR_OK;
        });
        book.On<Req_Preset_InstallSkill, Res_Preset_InstallSkill>(CS_PRESET_INSTALL_SKILL, Choose);
    }

    static int Wear(Visit visit, Req_Preset_InstallEquip request, Res_Preset_InstallEquip reply)
    {
        var preset = visit.Player.Preset(request.mPresetID, ERR_PRESET_INSTALL_EQUIP_OVERFLOW_PRESET_SLOT);
        // The slot is an index into the array below, so its length is the bound.
        if (request.mSlotID >= preset.mEquipItem.Length) return ERR_PRESET_INSTALL_EQUIP_NOT_MATCH_SLOT;
        if (request.mEquipItemIdx != 0)
        {
            if (visit.Player.Gear.Find(request.mEquipItemIdx) is not { } piece)
                return ERR_PRESET_INSTALL_EQUIP_NOT_EXIST_EQUIPMENT;
            if (visit.Data.GetEquipItemData(piece.mID) is not { } row) return ERR_PRESET_INSTALL_EQUIP_NOT_EXIST_EXCEL;
            // The number of the part that a piece is made for is also its slot, so a piece fits in
            // exactly one.
            if ((int)row.MinorParts != request.mSlotID) return ERR_PRESET_INSTALL_EQUIP_NOT_MATCH_SLOT;
            // Only putting something on counts for the goals, not taking it off, and the star
            // grade goes along so that goals can ask for it.
            visit.Player.Did(OBJECTTYPE.WEAR_EQUIP, 1, new About(OBJARGUMENT.STARGRADE, row.StarGrade));
        }
        reply.mPresetID = request.mPresetID;
        reply.mSlotID = request.mSlotID;
        reply.mEquipItemIdx = request.mEquipItemIdx;
        // Read before the next line overwrites it. It is 0 if the slot was empty.
        reply.mUninstall_EquipItemIdx = preset.mEquipItem[request.mSlotID];
        preset.mEquipItem[request.mSlotID] = request.mEquipItemIdx;
        return ERR_OK;
    }

    /// <summary>The client sends each slot of a kind, changed or not; an empty one is always fine.
    /// A skill has one place.</summary>
    static int Choose(Visit visit, Req_Preset_InstallSkill request, Res_Preset_InstallSkill reply)
    {
        var player = visit.Player;
        var preset = player.Preset(request.mPresetID, ERR_PRESET_INSTALL_SKILL_OVERFLOW_PRESET_SLOT);
        // Type 1 means active; any other value is handled as passive.
        bool isActive = request.mSkillType == 1;
        // This is the preset's own array, not a copy, so writing to slots changes the preset.
        int[] slots = isActive ? preset.mActiveSkillID : preset.mPassiveSkillID;
        if (request.mSlotID >= slots.Length) return ERR_PRESET_INSTALL_SKILL_OVERFLOW_PRESET_SLOT;
        if (request.mSkillID != 0)
        {
            // Owning the skill isn't enough: it also has to be of the kind that the slots are for,
            // which the next two checks see to.
            if (!player.Hero.Owns(request.mSkillID)) return ERR_PRESET_INSTALL_SKILL_NOT_EXIST_SKILL;
            if (isActive && !visit.Data.IsActiveSkillData(request.mSkillID))
                return ERR_PRESET_INSTALL_SKILL_NOT_EXIST_ACTIVE_EXCEL;
            if (!isActive && !visit.Data.IsPassiveSkillData(request.mSkillID))
                return ERR_PRESET_INSTALL_SKILL_NOT_EXIST_PASSIVE_EXCEL;
            // Slot 1 is the second active slot and has to be opened first. The test is inside the
            // branch for a real skill, so the slot can be emptied even while closed.
            if (isActive && request.mSlotID == 1 && !player.OpensSecondSkill)
                return ERR_PRESET_INSTALL_SKILL_OVERFLOW_PRESET_SLOT;
            // Takes the skill out of its former place before it is set. With 7 and 9 in the slots,
            // putting 7 into slot 1 first gives 0 and 9, then 0 and 7: the skill moves, and 9 is
            // not swapped back. Done after the write, the loop would wipe the new entry as well.
            for (int i = 0; i < slots.Length; i++) if (slots[i] == request.mSkillID) slots[i] = 0;
        }
        slots[request.mSlotID] = request.mSkillID;
        reply.mPresetID = request.mPresetID;
        reply.mSkillType = request.mSkillType;
        reply.mSlotID = request.mSlotID;
        reply.mSkillID = request.mSkillID;
        return ERR_OK;
    }
}
