using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.ContentBuilder;

/// <summary>What each table's fields point to, and what the game takes for granted.</summary>
public sealed partial class ContentCheck
{
    void Items()
    {
        var equipment = data._equipItemDataTable;
        Texts(equipment, row => [row.StringIndex]);
        Points(equipment, row => [row.ReforgeIndex], data._reforgeDataTable);
        Points(equipment, row => [row.SetIndex], data._setDataTable);
        Points(equipment, row => [row.MeteorPowderIndex], data._materialItemDataTable);
        Must(equipment, row => row.ItemType == ITEMTYPE.EQUIPMENT
            && GlobalFunction.GetItemType(row.Index) == ITEMTYPE.EQUIPMENT,
            "its id and kind must be those of equipment");
        Must(equipment, row => row.StarLevel == row.StarGrade, "the star digit of the id must be the star grade");
        Must(equipment, row => row.StarGrade >= row.StarGrade_Max || equipment.ByIndex(row.Index + 1000) != null,
            "the next star grade has no row");
        Must(equipment, row => row.EnhanceLV_Max > 0 && row.MainAbility_Value_Min <= row.MainAbility_Value_Max,
            "its level or the range of its main ability is wrong");

        Texts(data._materialItemDataTable, row => [row.StringIndex]);
        Points(data._materialItemDataTable, row => row.StructUNLOCKMASK.Select(mask => mask.UnlockMaskIndex),
            data._maskDataTable);
        Texts(data._goodsItemDataTable, row => [row.StringIndex]);
        Points(data._goodsItemDataTable, row => [row.ShopIndex], data._shopDataTable);
        Texts(data._spiritItemDataTable, row => [row.StringIndex]);
        Texts(data._chestItemDataTable, row => [row.StringIndex]);
        Must(data._materialItemDataTable, row => GlobalFunction.GetItemType(row.Index) == ITEMTYPE.MATERIAL,
            "its id must be that of a material");
        Must(data._goodsItemDataTable, row => GlobalFunction.GetItemType(row.Index) == ITEMTYPE.GOODS,
            "its id must be that of goods");
        Must(data._spiritItemDataTable, row => GlobalFunction.GetItemType(row.Index) == ITEMTYPE.SPIRIT,
            "its id must be that of a spirit");
        Must(data._maskDataTable, row => GlobalFunction.GetItemType(row.Index) == ITEMTYPE.MASK,
            "its id must be that of a mask");
        Must(data._chestItemDataTable, row => GlobalFunction.GetItemType(row.Index) == ITEMTYPE.CHEST,
            "its id must be that of a chest");

        Texts(data._maskDataTable, row => [row.StringIndex]);
        Points(data._maskDataTable, row => [row.MaterialIndex], data._materialItemDataTable);
        Points(data._maskDataTable, row => [row.CostumeIndex, .. row.GetCostumeIndex], data._costumeDataTable);
        Must(data._maskDataTable, row => Ids.Level(row.Index) >= row.EnhanceLV_Max
            || data.GetMaskItemData(row.Index + 1) != null, "the next level has no row");
        Texts(data._costumeDataTable, row => [row.StringIndex]);
        Points(data._costumeDataTable, row => [row.MaterialIndex], data._materialItemDataTable);
        Must(data._costumeDataTable, row => row.ResourceName != "", "a costume without a resource has no body");

        Texts(data._setDataTable, row => [row.StringIndex]);
        // a slot names a piece without its level, which begins with 1
        Points(data._setDataTable, row => row.StructSLOT.Select(slot => slot.Slot_EquipmentIndex + 1), equipment);
        Points(data._itemPocketDataTable, row => row.StructITEMGROUP.Select(item => item.ItemIndex),
            IsItem, "any table of items");
        Must(data._itemPocketDataTable, row => row.StructITEMGROUP.Any(item => item.Rate > 0),
            "nothing can be drawn from it");
        Must(data._itemPocketDataTable, row => row.NumberOfItem_Min <= row.NumberOfItem_Max
            && row.StructITEMGROUP.All(item => item.Amount_Min <= item.Amount_Max), "a range is upside down");
        Points(data._reforgeDataTable, row => [row.MeteorPowderIndex], data._materialItemDataTable);
        Must(data._reforgeDataTable, row => row.Level >= row.Max_Level || data.GetReforgeData(row.Index + 1) != null,
            "the next step has no row");
        foreach (var type in PlayerClasses)
            if (data.GetRandomOptionDatatoRandom(type) == null) problems.Add($"RandomOption: {type} can roll nothing");
    }

    static readonly CHARACTERCLASS[] PlayerClasses =
        [CHARACTERCLASS.LAMBAST, CHARACTERCLASS.PHAEDRA, CHARACTERCLASS.REAPER];

    void Characters()
    {
        Texts(data._pcDataTable, row => [row.StringIndex]);
        Points(data._pcDataTable, row => [row.StartSpotIndex], data._spotDataTable);
        Points(data._pcDataTable, row => row.StructDEFAULTEQUIP.Select(equip => equip.DefaultEquipIndex),
            data._equipItemDataTable);
        Points(data._pcDataTable, row => row.DefaultPassiveSkill_Index, data._passiveSkillDataTable);
        Points(data._pcDataTable, row => [.. row.DefaultActiveSkillIndex, row.Dash_Skill_Index,
            row.BackDash_Skill_Index, row.RushAttack_Skill_Index],
            data._activeSkillDataTable);
        Points(data._pcDataTable,
            row => [.. row.GroundCombo_Skill_Index, .. row.AirborneCombo_Skill_Index, .. row.MountCombo_Skill_Index],
            data._activeSkillDataTable);
        Points(data._pcDataTable, row => [.. row.RangeCombo_Skill_Index, .. row.AirCombo_Skill_Index],
            data._activeSkillDataTable);
        Points(data._pcDataTable,
            row => [row.SwipeUpGround_Skill_Index, row.SwipeUpAirborne_Skill_Index, row.SwipeUpAir_Skill_Index],
            data._activeSkillDataTable);
        Points(data._pcDataTable,
            row => [row.SwipeDownGround_Skill_Index, row.SwipeDownAirborne_Skill_Index, row.SwipeDownAir_Skill_Index],
            data._activeSkillDataTable);
        foreach (var type in PlayerClasses)
            if (data.GetPCData(type) == null) problems.Add($"PC: {type} has no row");

        Texts(data._npcDataTable, row => [row.StringIndex]);
        Points(data._npcDataTable, row => row.PassiveSkillIndex, data._passiveSkillDataTable);
        Must(data._npcDataTable, row => row is { Life: > 0, AttackSpeed: > 0, Level: > 0 }
            && row.AttackMin <= row.AttackMax, "life, level and attack speed must be above 0, and its attack a range");
        Texts(data._botDataTable, row => [row.StringIndex]);
        Points(data._botDataTable, row => [row.MaskIndex], data._maskDataTable);
        Points(data._botDataTable, row => [row.SpecialSkillIndex], data._activeSkillDataTable);
        if (data._botDataTable.Count == 0) problems.Add("BOT: there must be an opponent to draw");
        Texts(data._faceDataTable, row => [row.StringIndex]);
        Texts(data._abilityDataTable, row => [row.StringIndex]);
        Must(data._abilityDataTable, row => Enum.IsDefined((ABILITY)row.Index), "its id is no ability");

        var levels = data._expDataTable;
        Points(levels, row => row.StructCLASSSTATGROUP.Select(type => type.GetSkill), IsSkill, "any table of skills");
        Must(levels, row => row.StructCLASSSTATGROUP.Select(type => type.CharacterClass).SequenceEqual(PlayerClasses),
            "the classes must stand in the order LAMBAST, PHAEDRA, REAPER");
        Must(levels, row =>
            row.StructCLASSSTATGROUP.All(type => type is { Life: > 0, Attack: > 0, MoveSpeed: > 0, AttackSpeed: > 0 }),
            "life, attack and speeds must be above 0");
        for (int i = 0; i < levels.Count; i++)
            if (levels[i].Index != i + 1
                || (i == 0 ? levels[i].Accumulate_EXP != 0 : levels[i].Accumulate_EXP <= levels[i - 1].Accumulate_EXP))
                problems.Add($"Exp {levels[i].Index}: levels must begin with 1 at 0 experience and rise");
        if (levels.Count <= GlobalConst.CharMaxLevel)
            problems.Add(
                $"Exp: after the highest level, {GlobalConst.CharMaxLevel}, there must be one that nobody reaches");

        var active = data._activeSkillDataTable;
        if (active.ByIndex(DamageCalculator.PlainHit) == null)
            problems.Add($"ActiveSkill: {DamageCalculator.PlainHit}, the skill of hits without one, is missing");
        Texts(active, row => row.DisplayUI ? [row.StringIndex] : []);
        Texts(active, row => row.StructENHANCEINFO.Select(info => info.EnhanceInfoStringIndex), needed: false);
        Points(active, row => [row.SpiritIndex], data._spiritItemDataTable);
        Points(active, row => [row.SkillObjectIndex], data._skillObjectDataTable);
        Points(active, row => [row.NextSkill_Index, row.AlternativeSkillInFury, row.AlternativeSkillInPVP], active);
        Points(active, row => [row.PassiveSkill_Index], data._passiveSkillDataTable);
        Must(active, row => !row.DisplayUI || row.UpgradeLevel >= row.UpgradeMaxLv
            || active.ByIndex(row.Index + 1) != null, "the next level has no row");
        Must(active, row => Enum.IsDefined(row.Element_Type), "its element is unknown");
        Points(data._skillObjectDataTable, row => [row.PassiveSkill_Index], data._passiveSkillDataTable);
        Points(data._skillObjectDataTable, row => [row.Next_SkillObject_Index], data._skillObjectDataTable);
        var passive = data._passiveSkillDataTable;
        Texts(passive, row => row.DisplayUI ? [row.StringIndex] : []);
        Texts(passive, row => [row.OnHeadTagIndex], needed: false);
        Points(passive, row => [row.SpiritIndex], data._spiritItemDataTable);
        Must(passive, row => !row.DisplayUI || row.UpgradeLevel >= row.UpgradeMaxLv
            || passive.ByIndex(row.Index + 1) != null, "the next level has no row");
    }

    void World()
    {
        Texts(data._spotDataTable, row => [row.StringIndex, row.ThemeStringIndex]);
        Points(data._spotDataTable, row => [row.MainStageIndex], data._stageDataTable);
        Must(data._spotDataTable, row => row.SpotType == SPOTTYPE.CITY || row.MainStageIndex != 0, "it has no stage");
        if (data.GetSpotData(GlobalConst.LeradSpotID) == null)
            problems.Add($"Spot: {GlobalConst.LeradSpotID}, where everyone begins, is missing");
        for (var city = THEME.LERAD; city <= THEME.DIVINTAS; city++)
            if (data.GetCitySpotData(city) == null) problems.Add($"Spot: the city {city} is missing");

        var stages = data._stageDataTable;
        Texts(stages, row => [row.StringIndex]);
        Points(stages, row => row.FirstClearReward_1Star_SpotIndex, data._spotDataTable);
        Points(stages, row => [row.Open_SearchRegion_Index], data._searchDataTable);
        Points(stages, row => row.StructDROP.Select(drop => drop.Drop_PocketIndex), data._itemPocketDataTable);
        Points(stages, row => [.. row.StructFREEGH.Select(free => free.FreeGH_PocketIndex),
            .. row.StructRUBYGH.Select(ruby => ruby.RubyGH_PocketIndex)],
            data._itemPocketDataTable);
        Rewards(stages, row => [(row.RewardType, row.ComboReward_ItemIndex)]);
        Must(stages, row => row is { HowManyRoom: > 0, BackGroundScene_Name: not "", Template_Name: not "" },
            "a stage needs a scene, a template and rooms");
        Rewards(data._stageStarRewardDataTable,
            row => row.RewardIndex.Where(id => id != 0).Select(id => (row.RewardType, id)));
        Texts(data._cityNPCDataTable, row => [row.StringIndex]);
        Texts(data._loadingTipDataTable, row => [row.StringIndex_top, row.StringIndex_bottom], needed: false);

        Texts(data._arenaDataTable, row => [row.StringIndex]);
        Points(data._arenaDataTable, row => [row.StageIndex], stages);
        Rewards(data._arenaDataTable, row => [(row.RewardType, row.RewardIndex)]);
        for (var type = PVPTYPE.PERSONAL; type < PVPTYPE.Max; type++)
            if (type != PVPTYPE.GUILD && data.GetArenaData(type) == null) problems.Add($"Arena: {type} has no row");
        Texts(data._infiniteTowerDataTable, row => [row.StringIndex]);
        Points(data._infiniteTowerDataTable, row => [row.Next_Stage_Index], data._infiniteTowerDataTable);
        Points(data._infiniteTowerDataTable, row => [row.ClearRewardItem_Index], IsItem, "any table of items");
        Texts(data._dungeonDataTable, row => [row.StringIndex]);
        Rewards(data._dungeonDataTable, row => [(row.ClearReward_Type, row.ClearRewardItem_Index)]);
        Must(data._infiniteTowerDataTable,
            row => row is { HowManyRoom: > 0, BackGroundScene_Name: not "", Template_Name: not "" },
            "a floor needs a scene, a template and rooms");
        Must(data._dungeonDataTable,
            row => row is { HowManyRoom: > 0, BackGroundScene_Name: not "", Template_Name: not "" },
            "a dungeon needs a scene, a template and rooms");

        Points(data._corpsBattleDataTable, row => [row.BossIndex], data._npcDataTable);
        Points(data._corpsBattleDataTable, row => [row.StageIndex_Corps, row.StageIndex_Boss], stages);
        Points(data._corpsBattleDataTable,
            row => [row.CorpsRw_4La, row.CorpsRw_4Ph, row.CorpsRw_4Re, row.BossRw_4La, row.BossRw_4Ph, row.BossRw_4Re],
            data._itemPocketDataTable);
        Must(data._corpsBattleDataTable, row => data.GetCorpsBattleRankData(row.Rank) != null,
            "its rank has no row in the table CorpsBattleRank");
        Texts(data._corpsBattleRankDataTable, row => [row.StringIndex]);
        Texts(data._worldBossDataTable, row => [row.StringIndex]);
        Points(data._worldBossDataTable, row => [row.NPCIndex], data._npcDataTable);
        Must(data._worldBossDataTable, row => row.BossHP > 0, "it has no life");
        Rewards(data._worldBossRewardDataTable,
            row => [(row.StructREWARDGROUP.reward_type, row.StructREWARDGROUP.reward_index)]);
        Points(data._mineDataTable, row => [row.Material_Index], data._materialItemDataTable);
        Points(data._chestRewardDataTable,
            row => [row.Reward_4La, row.Reward_4Ph, row.Reward_4Re], data._itemPocketDataTable);
        Points(data._searchDataTable, row => [row.Item4Lambast, row.Item4Phaedra, row.Item4Reaper], id => IsItem(id)
            || data.GetItemPocketData(id) != null, "any table of items or pockets");
        Points(data._merchantDataTable, row => row.StructPRODUCTGROUP.Select(product => product.ItemIndex),
            IsItem, "any table of items");
        Points(data._merchantDataTable, row => row.StructPRODUCTGROUP.Select(product => product.SetIndex),
            data._setDataTable);
    }

    void Shop()
    {
        Texts(data._shopDataTable, row => [row.StringIndex]);
        Texts(data._shopDataTable, row => [row.NoticeStringIndex], needed: false);
        Points(data._shopDataTable, row => [row.EventGachaTicket], data._goodsItemDataTable);
        Must(data._shopDataTable, row => row.SellingType switch
        {
            SELLINGTYPE.RANDOMBOX or SELLINGTYPE.FREERANDOMBOX or SELLINGTYPE.EVENTRANDOMBOX =>
                data.GetRandomBoxDataBy(row.Index_Min, row.Index_Max).Count > 0,
            SELLINGTYPE.RANDOMBOARD => data._shopRandomBoardDataTable.Exists(
                prize => row.Index_Min <= prize.Index && prize.Index <= row.Index_Max),
            SELLINGTYPE.NONE => false,
            _ => data.GetShopPackageData(row.Index_Min) != null || data.GetShopSubscriptionData(row.Index_Min) != null
        }, "Index_Min and Index_Max name nothing that can be sold");
        Must(data._shopPackageDataTable,
            row => row.StructPRODUCTGROUP.All(product => IsProduct(product.ProductType, product.Index)),
            "a product doesn't exist");
        Must(data._shopRandomBoardDataTable,
            row => IsProduct(row.ProductType, row.ProductIndex), "the prize doesn't exist");
        Must(data._shopRandomBoxDataTable,
            row => IsProduct(row.ProductType, row.ProductIndex), "the prize doesn't exist");
        Points(data._shopSubscriptionDataTable, row => [row.first_item, row.daily_item], IsItem, "any table of items");
        Texts(data._vipDataTable, row => [row.StringIndex]);
        Points(data._vipDataTable,
            row => row.StructREWARDGROUP.Where(reward => reward.Reward_Type == VIPREWARD.PC_FRAME).Select(reward =>
                reward.Reward_Index), data._faceDataTable);
    }

    void Progress()
    {
        var quests = data._questDataTable;
        Texts(quests, row => [row.StringIndex]);
        Texts(quests, row => [row.NpcOfferer_StringIndex, row.NPCRewarder_StringIndex], needed: false);
        Points(quests, row => row.StructPREVQUEST.Select(quest => quest.PrevQuestIndex), quests);
        Points(quests, row => [row.PrevStageIndex,
            .. row.StructOBJECTIVE.Select(objective => objective.ObjectiveStageIndex)], data._stageDataTable);
        Points(quests, row => [row.WhereisSpotIndex, .. row.StructOPENSPOT.Select(spot => spot.AcceptOpenSpot)],
            data._spotDataTable);
        Points(quests, row => row.StructOBJECTIVE.Select(objective => objective.ObjectiveSpotIndex),
            data._spotDataTable);
        Points(quests, row => [row.WhoisNPCOfferer, row.WhoisNPCRewarder], data._cityNPCDataTable);
        Points(quests, row => [row.QuestRewardIndex], data._questRewardDataTable);
        Must(quests, row => row.QuestRewardIndex != 0
            && row.StructOBJECTIVE.Any(objective => objective.ObjectiveStageIndex != 0),
            "a quest needs an objective and a reward");
        var pay = data._questRewardDataTable;
        Points(pay, row => row.StructREWARDITEM.Select(item => item.Reward_ItemIndex), IsItem, "any table of items");
        Points(pay, row => row.StructREWARDFORLAMBAST.Select(item => item.Reward_ItemIndexForLambast),
            IsItem, "any table of items");
        Points(pay, row => row.StructREWARDFORPHAEDRA.Select(item => item.Reward_ItemIndexForPhaedra),
            IsItem, "any table of items");
        Points(pay, row => row.StructREWARDFORREAPER.Select(item => item.Reward_ItemIndexForReaper),
            IsItem, "any table of items");
        Points(pay, row => [row.Reward_SkillIndexForLambast, row.Reward_SkillIndexForPheadra,
            row.Reward_SkillIndexForReaper], IsSkill, "any table of skills");

        Texts(data._missionDataTable, row => [row.StringIndex]);
        Rewards(data._missionDataTable,
            row => [(row.StructREWARDGROUP.Reward_Type, row.StructREWARDGROUP.Reward_Index)]);
        Must(data._missionDataTable, row => row.GoalCount > 0, "its goal must be above 0");
        Texts(data._achievementDataTable, row => [row.StringIndex, (int)row.Category]);
        Rewards(data._achievementDataTable,
            row => row.StructREWARDGROUP.Select(reward => (reward.Reward_Type, reward.Reward_Index)));
        Must(data._achievementDataTable, row => row.GoalCount > 0, "its goal must be above 0");
        Texts(data._eventDataTable, row => [row.StringIndex]);
        Rewards(data._eventDataTable, row => row.StructREWARDGROUP.SelectMany(reward =>
            reward.RewardIndex.Where(id => id != 0).Select(id => (reward.RewardType, id))));
        Points(data._eventDataTable, row => [row.NextIndex], data._eventDataTable);
        Texts(data._pushDataTable, row => [row.TitleStringIndex, row.MsgShortStringIndex, row.messagelongStringIndex,
            row.TickerStringIndex], needed: false);
        Texts(data._tutorialDataTable, row => [row.Tutorial_String_Index], needed: false);
        // -1 ends all lessons that are obligatory
        Points(data._tutorialDataTable, row => [Math.Max(0, row.Next_Tutorial_Index)], data._tutorialDataTable);
        Rewards(data._tutorialDataTable,
            row => row.Reward_Item_Index.Where(id => id != 0).Select(id => (row.Reward_Type, id)));
        Points(data._tutorialPCDataTable, row => row.StructDEFAULTEQUIP.Select(equip => equip.EquipIndex),
            data._equipItemDataTable);
        Points(data._tutorialPCDataTable, row => [row.MaskIndex], data._maskDataTable);
        Points(data._tutorialPCDataTable, row => row.ActiveSkillIndex, data._activeSkillDataTable);
        Texts(data._inviteRewardDataTable, row => [row.Reward_StringIndex, row.PostTitle_StringIndex], needed: false);
        Rewards(data._inviteRewardDataTable, row => [(row.Reward_Type, row.Reward_Index)]);
    }
}
