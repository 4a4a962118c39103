namespace Brightmere.Server;

/// <summary>The texts that mails of the game itself name.</summary>
static class MailText
{
    const int AgdaBrine = 1, Pockets = 2, StillwaterRing = 3, TheHaul = 4, MinnaButton = 5, NanTarry = 6;
    public const int FriendGift = 311_001, Attendance = 311_002, ArenaJoin = 311_003,
        BossJoin = 311_004, BossVictory = 311_005, BossRank = 311_006, Subscription = 311_007, GrowthPack = 311_008,
        Mended = 311_009, Warband = 311_010, ArenaSeason = 311_011, Guarding = 311_012, Scouting = 311_013,
        Unclaimed = 311_014;

    /// <summary>Who writes under such a title.</summary>
    public static int SenderOf(int title) => title switch
    {
        ArenaJoin or ArenaSeason => StillwaterRing,
        BossJoin or BossVictory or BossRank or Warband => TheHaul,
        Subscription => Pockets,
        GrowthPack => MinnaButton,
        Mended => NanTarry,
        _ => AgdaBrine
    };
}

public sealed partial class Player
{
    const int MostLetters = 300;

    /// <summary>Which rewards come by mail, and as what.</summary>
    static readonly (REWARDTYPE Reward, GiftKind Gift)[] gifts =
    [
        (REWARDTYPE.GOLD, GiftKind.Gold), (REWARDTYPE.RUBY, GiftKind.Ruby),
        (REWARDTYPE.FRIENDSHIPPOINT, GiftKind.FriendPoints), (REWARDTYPE.ACTIONPOINT, GiftKind.Stamina),
        (REWARDTYPE.TOPAZ, GiftKind.Topaz), (REWARDTYPE.EVENT_MONEY, GiftKind.EventMoney),
        (REWARDTYPE.ITEM, GiftKind.Item), (REWARDTYPE.GACHA, GiftKind.Box)
    ];

    public static REWARDTYPE RewardOf(GiftKind gift) => Array.Find(gifts, pair => pair.Gift == gift).Reward;

    public Mailbox Mailbox => World.Get<Mailbox>(Account);

    /// <summary>Puts a letter into the account's box. In a full one what has expired makes room, then gifts that were
    /// taken, and then letters that were read. When it holds nothing else, a player's letter takes the place of one by
    /// whoever has written most, and a friend's gift joins his last one. The made-up players read everything at once.
    /// </summary>
    public bool Receive(Letter letter, int days = 30)
    {
        if (Identity.IsBot) return true;
        var (box, start) = (Mailbox, World.Common<Town>().Starts);
        box.Letters.RemoveAll(old => old.Expires <= Now && old.Missed != 0 && old.Missed != start);
        foreach (var old in box.Letters) old.Missed = old.Expires > Now ? 0 : start;
        while (box.Letters.Count >= MostLetters && (box.Letters.Find(old => old.Expires <= Now)
            ?? box.Letters.Find(old => old.IsTaken) ?? box.Letters.Find(old => !old.IsNew)) is { } least)
            box.Letters.Remove(least);
        if (box.Letters.Count >= MostLetters)
        {
            if (letter.List == Letter.Received && !MakeRoom(letter.From)) return false;
            if (letter.List == Letter.Friendship
                && box.Letters.Find(old => old.List == letter.List && old.From == letter.From) is { } last)
            {
                box.Letters.Remove(last);
                letter.Amount += last.Amount;
            }
        }
        letter.Index = ++box.LastIndex;
        letter.Expires = Now.AddDays(days);
        box.Letters.Add(letter);
        return true;
    }

    /// <summary>Takes away the oldest letter of whoever has written most; false when the sender has written as many.
    /// </summary>
    bool MakeRoom(long sender)
    {
        var writers = Mailbox.Letters.Where(old => old.List == Letter.Received).ToLookup(old => old.From);
        return writers.MaxBy(writer => writer.Count()) is { } most && most.Count() > writers[sender].Count() + 1
            && Mailbox.Letters.Remove(most.First());
    }

    /// <summary>Sends a reward by mail, the way in which everything that isn't won in a battle arrives.</summary>
    public void SendReward(int title, REWARDTYPE type, int item, int amount, string arguments = "")
    {
        // each ticket opens a box of its own, whose card is turned over
        if (type == REWARDTYPE.ITEM && Data.GetGoodsItemData(item) is { GoodsType: GOODSTYPE.RANDOMBOXTICKET })
        {
            for (int i = 0; i < amount; i++) SendReward(title, REWARDTYPE.GACHA, item, 1, arguments);
            return;
        }
        // no letter carries this
        if (type == REWARDTYPE.VIPEXP) Purse.VipExperience += amount;
        var gift = Array.Find(gifts, pair => pair.Reward == type).Gift;
        if (gift == GiftKind.None) return;
        Receive(new()
        {
            List = gift == GiftKind.Box ? Letter.Boxes : Letter.Gifts, From = MailText.SenderOf(title),
            TitleText = title, Title = arguments, Gift = gift,
            Item = item, Amount = amount
        });
    }

    public int NewLetters => Mailbox.Letters.Count(letter => letter.IsNew && letter.Expires > Now);
}
