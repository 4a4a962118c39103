/*
 * Answers the mask messages and holds the two operations that change what a hero has or wears.
 * Wear is the way masks get into presets: the use message calls it for preset 0, and PresetRules
 * calls it for whichever preset the player names. Grow swaps a mask for the row after it, paid
 * with material and gold, and brings along the costumes of the new row.
 */
namespace Brightmere.Server.Rules;

/// <summary>Masks: owning, wearing and growing them.</summary>
static class MaskRules
{
    public static void Add(RuleBook book)
    {
        book.Ask<Res_Mask_GetList>(CS_MASK_GET_LIST, (visit, reply) => reply.mMaskList = visit.Player.Hero.Masks);
        book.On<Req_Mask_Use, ResBase>(CS_MASK_USE,
            (visit, request, _) =>
            {
                // Preset 0 is fixed here, so Wear changes the character's own mask along with the
                // preset.
                Wear(visit.Player.Hero, request.mMaskID, 0, ERR_MASK_USE_NOT_EXIST_MASK);
                return ERR_OK;
            });
        // a mask looks one way only
        book.Ask<Req_Mask_ChangeSkin, ResBase>(CS_MASK_CHANGE_SKIN, (_, _, _) => ERR_MASK_USE_NOT_EXIST_MASK);
        book.Ask<Res_Mask_GetIllustatedBook>(CS_MASK_GET_ILLUSTRATED_BOOK, (visit, reply) =>
            reply.mIllustList.AddRange(visit.World.Player(visit.Account).Heroes.SelectMany(hero => hero.Hero.Masks)
                .Select(mask => new MaskIllustInfo
                {
                    mMaskID = mask, mMaxStarGrade = (byte)GlobalFunction.GetItemStarLevel(mask)
                })));
        book.Ask<Req_Mask_GetMaskPieceList, Res_Mask_GetMaskPieceList>(CS_MASK_GET_MASKPIECE_LIST, (visit, _, reply) =>
        {
            reply.item_list = visit.Player.Bag.Stacks.FindAll(
                stack => visit.Data.GetMaterialItemData(stack.mID)?.ItemType == ITEMTYPE.MASKPIECE);
            return ERR_OK;
        });
        book.On<Req_Mask_Upgrade, Res_Mask_Upgrade>(CS_MASK_UPGRADE, Grow);
    }

    /// <summary>Puts a mask into a preset; what the first preset wears, the character wears. 0 goes without.</summary>
    public static void Wear(State.Hero hero, int mask, int preset, int refusal)
    {
        // The check stands before both writes, so a refused mask leaves preset and hero as they
        // were. The caller passes the refusal code because each message reports its own.
        if (mask != 0 && !hero.Masks.Contains(mask)) throw new Refusal(refusal);
        hero.Presets[preset].mMaskID = mask;
        if (preset == 0) hero.Mask = mask;
    }

    static int Grow(Visit visit, Req_Mask_Upgrade request, Res_Mask_Upgrade reply)
    {
        var player = visit.Player;
        if (!player.Hero.Masks.Contains(request.mMaskID)) return ERR_MASK_UPGRADE_NOT_EXIST_MASK;
        if (visit.Data.GetMaskItemData(request.mMaskID) is not { } now) return ERR_MASK_UPGRADE_NOT_EXIST_MASK_INFO;
        // Levels of a mask are neighbouring rows, so the next one is found at Index + 1. The level
        // test comes first, since the row after a fully grown mask may belong to another mask.
        if (Ids.Level(now.Index) >= now.EnhanceLV_Max || visit.Data.GetMaskItemData(now.Index + 1) is not { } next)
            return ERR_MASK_UPGRADE_MAX_LEVEL_UP;
        // Material and gold are taken before the mask is replaced. No result is tested here, so a
        // refusal has to leave by exception for the mask to stay as it is.
        var shards = player.Use(request.mSpriteItemIdx, now.MaterialIndex, now.NoOfMaterial,
            ERR_MASK_UPGRADE_NOT_EXIST_SPRITE,
            ERR_MASK_UPGRADE_NOT_EXIST_SPRITE, ERR_MASK_UPGRADE_NOT_ENOUGH_SPRITE);
        player.Pay(CURRENCY.GOLD, now.CostOfMaskUp, ERR_MASK_UPGRADE_NOT_EXIST_GOLD);
        player.Hero.ReplaceMask(now.Index, next.Index);
        // A 0 names no costume, and one already owned isn't entered twice.
        foreach (int costume in next.GetCostumeIndex)
            if (costume != 0 && !player.Hero.Costumes.Contains(costume)) player.Hero.Costumes.Add(costume);
        (reply.mOldMaskID, reply.mNewMaskID, reply.mSpriteItemIdx) = (now.Index, next.Index, shards.mIdx);
        (reply.mRemainSpriteItemCount, reply.mRemainGameMoney) = (shards.mCnt, player.Purse.Gold);
        return ERR_OK;
    }
}
