/*
 * Answers the skill list and raises a known skill by one level. The levels of a skill have
 * consecutive ids, so raising means putting id + 1 in the hero's list in place of id. Raise checks
 * ownership and the data tables first, then takes spirits and gold, and only then changes the hero
 * and fills the reply.
 */
namespace Brightmere.Server.Rules;

/// <summary>The skills that a character knows, and spirits that raise them.</summary>
static class SkillRules
{
    public static void Add(RuleBook book)
    {
        book.Ask<Res_Skill_GetList>(CS_SKILL_GET_LIST,
            (visit, reply) => reply.mListSkill.AddRange(
                visit.Player.Hero.Skills.Select(skill => new SkillInfo { mSkillID = skill })));
        book.On<Req_Skill_Upgrade, Res_Skill_Upgrade>(CS_SKILL_UPGRADE, Raise);
    }

    static int Raise(Visit visit, Req_Skill_Upgrade request, Res_Skill_Upgrade reply)
    {
        var (player, data) = (visit.Player, visit.Data);
        int skill = request.mSkillID;
        if (!player.Hero.Owns(skill)) return ERR_SKILL_UPGRADE_NOT_EXIST_SKILL;
        // Active data is looked up first, then passive. A skill in neither table leaves all five
        // values at 0, so the next check, 0 >= 0, turns it away before anything is taken.
        var (level, top, spirit, amount, gold) = data.GetActiveSkillData(skill) is { } active
            ? (active.UpgradeLevel, active.UpgradeMaxLv, active.Spirit,
                active.AmountSpiritForUpgrade, active.GoldForUpgrade)
            : data.GetPassiveSkillData(skill) is { } passive
                ? (passive.UpgradeLevel, passive.UpgradeMaxLv, passive.Spirit, passive.AmountSpiritForUpgrade,
                    passive.GoldForUpgrade) : default;
        // The level cap alone isn't enough: the id after this one must also exist in one of the
        // two tables, or the hero would end up with a skill that has no data.
        if (level >= top || !data.IsActiveSkillData(skill + 1) && !data.IsPassiveSkillData(skill + 1))
            return ERR_SKILL_UPGRADE_MAXIMUM_LEVEL;
        var spirits = player.Use(request.mMaterialIdx, spirit, amount, ERR_SKILL_UPGRADE_NOT_EXIST_MATERIAL,
            ERR_SKILL_UPGRADE_NOT_MATCH_MATERIAL, ERR_SKILL_UPGRADE_NOT_EXIST_MATERIAL);
        player.Pay(CURRENCY.GOLD, gold, ERR_SKILL_UPGRADE_NOT_ENOUGH_GAMEMONEY);
        player.Hero.ReplaceSkill(skill, skill + 1);
        // The deed carries the level reached, not the one left: from level 3 it reports 4.
        player.Did(OBJECTTYPE.UPGRADE_SKILL, 1, new About(OBJARGUMENT.UPGRADELEVEL, level + 1));
        reply.mSkillID = skill + 1;
        reply.mMaterialIdx = spirits.mIdx;
        reply.mMaterialID = spirits.mID;
        reply.mMaterialCnt = spirits.mCnt;
        (reply.mGameMoney, reply.mItemVersion) = (player.Purse.Gold, player.Bag.Version);
        return ERR_OK;
    }
}
