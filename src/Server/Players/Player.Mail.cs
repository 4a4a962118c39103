namespace Brightmere.Server;

/// <summary>The texts that mails of the game itself name.</summary>
static class MailText
{
    const int AgdaBrine = 1, Pockets = 2, StillwaterRing = 3, TheHaul = 4, MinnaButton = 5, NanTarry = 6;
    public const int FriendGift = 311_001, Attendance = 311_002, ArenaJoin = 311_003,
        BossJoin = 311_004, BossVictory = 311_005, BossRank = 311_006, Subscription = 311_007, GrowthPack = 311_008,
        Mended = 311_009, Warband = 311_010, ArenaSeason = 311_011;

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

    /// <summary>Puts a letter into the account's box. When it is full, the least of all makes room,
    /// be it the new one. The made-up players get none.</summary>
    public void Receive(Letter letter, int days = 30)
    {
        if (Identity.IsBot) return;
        var box = Mailbox;
        int start = World.Common<Town>().Starts;
        box.Letters.RemoveAll(old => old.Expires <= Now && old.Missed != 0 && old.Missed != start);
        foreach (var old in box.Letters) old.Missed = old.Expires > Now ? 0 : start;
        if (box.Letters.Count >= MostLetters)
        {
            var least = box.Letters.MinBy(Worth)!;
            if (Worth(least) > Worth(letter)) return;
            box.Letters.Remove(least);
        }
        letter.Index = ++box.LastIndex;
        letter.Expires = Now.AddDays(days);
        box.Letters.Add(letter);

        // whoever writes or waves a lot takes no gift of the game away
        static int Worth(Letter letter) => !letter.IsNew ? 0 : letter.Gift == GiftKind.None ? 1
            : letter.List == Letter.Friendship ? 2 : 3;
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
