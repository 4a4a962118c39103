namespace Brightmere.Server.Rules;

/// <summary>Chests that open in slots while the player is away.</summary>
static class ChestRules
{
    const int Slots = 2;

    public static void Add(RuleBook book)
    {
        book.Ask<Res_Chestbox_ViewStatusInfo>(CS_CHESTBOX_VIEW_STATUS_INFO, (visit, reply) =>
        {
            var coffer = CofferOf(visit);
            reply.mMaxChestBoxSlot = (byte)SlotCount(visit);
            reply.mChestItemList.AddRange(coffer.Held.Where(held => held.Value > 0)
                .Select(held => Stock(coffer, held.Key)));
            reply.mAssignChestboxList.AddRange(coffer.Slots.Select(slot => Describe(visit, slot)));
        });
        book.On<Req_Chestbox_Assign, Res_Chestbox_Assign>(CS_CHESTBOX_ASSIGN, (visit, request, reply) =>
        {
            var (coffer, chest) = (CofferOf(visit), request.mChestboxItemID);
            if (visit.Data.GetChestItemData(chest) is null) return ERR_CHESTBOX_ASSIGN_NOT_EXIST_CHESTITEM_ID;
            if (coffer.Held.GetValueOrDefault(chest) < 1) return ERR_CHESTBOX_ASSIGN_NO_CHESTITEM;
            if (request.mChestboxSlotID >= SlotCount(visit)) return ERR_CHESTBOX_ASSIGN_OVERFLOW;
            if (coffer.Slots.Exists(other => other.Number == request.mChestboxSlotID))
                return ERR_CHESTBOX_ASSIGN_ALREADY_ASSIGN_SLOT;
            var slot = new Coffer.Slot
            {
                Number = request.mChestboxSlotID, Chest = chest,
                Ready = visit.Now.AddSeconds(visit.Data.GetFormulaValue(FORMULA.CHEST_NORMAL_OPENTIME))
            };
            coffer.Slots.Add(slot);
            coffer.Held[chest]--;
            (reply.mChestboxItem, reply.mChestboxInfo) = (Stock(coffer, chest), Describe(visit, slot));
            return ERR_OK;
        });
        // watching an advertisement opens the lock
        book.On<Req_Chestbox_CompleteImmediately, Res_Chestbox_CompleteImmediately>(
            CS_CHESTBOX_COMPLETE_IMMEDIATELY, (visit, request, reply) =>
        {
            if (CofferOf(visit).Slots.Find(slot => slot.Number == request.mChestboxSlotID) is not { } slot)
                return ERR_CHESTBOX_COMPLETE_IMMEDIATELY_NOT_EXIST_ASSIGN;
            if (slot.Ready <= visit.Now) return ERR_CHESTBOX_COMPLETE_IMMEDIATELY_ALREADY_COMPLETE_TIME;
            visit.Player.WatchAdvert(ERR_CHESTBOX_COMPLETE_IMMEDIATELY_NOT_ENOUGH_RUBY);
            slot.Ready = visit.Now;
            (reply.mRemainRuby, reply.mChestboxInfo) = (visit.Player.Purse.Ruby, Describe(visit, slot));
            return ERR_OK;
        });
        book.On<Req_Chestbox_Open, Res_Chestbox_Open>(CS_CHESTBOX_OPEN, Open);
    }

    static Coffer CofferOf(Visit visit) => visit.World.Get<Coffer>(visit.Account);
    static int SlotCount(Visit visit) => visit.Player.Privilege(VIPREWARD.CHEST_NUMBEROFSLOT, Slots);
    static ChestboxItem Stock(Coffer coffer, int chest) =>
        new() { mItemID = chest, mItemCount = (short)Math.Min(short.MaxValue, coffer.Held.GetValueOrDefault(chest)) };
    static ChestboxInfo Describe(Visit visit, Coffer.Slot slot) =>
        new()
        {
            mSlotNo = slot.Number, mChestboxItemID = slot.Chest,
            mRemainTime = Math.Max(0, (int)Math.Ceiling((slot.Ready - visit.Now).TotalSeconds))
        };

    static int Open(Visit visit, Req_Chestbox_Open request, Res_Chestbox_Open reply)
    {
        var (player, coffer) = (visit.Player, CofferOf(visit));
        if (coffer.Slots.Find(slot => slot.Number == request.mChestboxSlotID) is not { } slot)
            return ERR_CHESTBOX_OPEN_NOT_EXIST_ASSIGN;
        if (slot.Ready > visit.Now) return ERR_CHESTBOX_OPEN_NOT_COMPLETE_TIME;
        if (player.IsBagFull) return ERR_CHESTBOX_OPEN_FULL_INVEN;
        var grade = visit.Data.GetChestItemData(slot.Chest)!.ChestGrade;
        int finds = PocketAt(player.HighestLevel), gear = PocketAt(player.Level);
        coffer.Slots.Remove(slot);
        var (gold, ruby) = (player.Purse.Gold, player.Purse.Ruby);
        var gains = new Gains(player);
        gains.Pocket(finds, gear);
        gains.Fill(reply);
        player.Did(OBJECTTYPE.OPEN_CHEST);
        reply.mEmptySlot = slot.Number;
        reply.mRemainGold = player.Purse.Gold;
        reply.mRemainRuby = player.Purse.Ruby;
        reply.mAddGold = player.Purse.Gold - gold;
        reply.mAddRuby = player.Purse.Ruby - ruby;
        return ERR_OK;

        int PocketAt(int level) => visit.Data._chestRewardDataTable.Find(
            row => row.ChestGrade == grade && row.Level_Min <= level && level <= row.Level_Max) is { } content
            ? new[] { content.Reward_4La, content.Reward_4Ph, content.Reward_4Re }[player.Class.Place()]
            : throw new Refusal(ERR_CHESTBOX_OPEN_NOT_EXIST_POCKETINFO);
    }
}
