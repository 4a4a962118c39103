using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The shared rules that look at the player's money, progress and bag,
/// and the texts and icons that follow from them.</summary>
public static class GameRules
{
    const int Ruby = 102251, Gold = 102252, Topaz = 102255, FriendshipPoints = 102253, Feathers = 120002,
        GuildPoints = 102254, NotEnough = 105029, NoRoom = 111240, AlmostFull = 100210, AskWaste = 100200;

    /// <summary>A kind of money: how much there is, how much there can be, and the text of its name.</summary>
    readonly record struct Goods(int Balance, int Max, int NameID)
    {
        public string Name => DataMgr.Inst.GetStringNameData(NameID) ?? "";
        public bool IsFull(int added) => (long)Balance + added >= Max;
    }

    static UserInfo Player => GameMgr.Inst.UserInfo;

    static Goods? GoodsOf(REWARDTYPE kind) => kind switch
    {
        REWARDTYPE.RUBY => new(Player.Ruby, GlobalConst.RUBY_MAX, Ruby),
        REWARDTYPE.GOLD => new(Player.Gold, GlobalConst.GOLD_MAX, Gold),
        REWARDTYPE.TOPAZ => new(Player.Topaz, GlobalConst.TOPAZ_MAX, Topaz),
        REWARDTYPE.FRIENDSHIPPOINT => new(Player.FriendPoint, GlobalConst.FRIENDSHIPPOINT_MAX, FriendshipPoints),
        REWARDTYPE.ACTIONPOINT => new(Player.Stamina, GlobalConst.ACTIONPOINT_MAX, Feathers),
        REWARDTYPE.EVENT_MONEY => new(Player.EventMoney, GlobalConst.EVENT_MONEY_MAX, Ids.EventMoney),
        _ => null
    };

    static Goods? GoodsOf(CURRENCY kind) => kind switch
    {
        CURRENCY.RUBY => GoodsOf(REWARDTYPE.RUBY),
        CURRENCY.GOLD => GoodsOf(REWARDTYPE.GOLD),
        CURRENCY.TOPAZ => GoodsOf(REWARDTYPE.TOPAZ),
        CURRENCY.FRIENDSHIPPOINT => GoodsOf(REWARDTYPE.FRIENDSHIPPOINT),
        CURRENCY.EVENT_MONEY => GoodsOf(REWARDTYPE.EVENT_MONEY),
        _ => null
    };

    static string? Name(int text) => DataMgr.Inst.GetStringNameData(text);
    static void ShowBox(int text, string name) =>
        GameUIMgr.Inst.Refuse(Text.Format(Name(text), name));

    /// <summary>Money that arrives among items, by the last digit of its id.</summary>
    static readonly REWARDTYPE[] moneyItems =
        [REWARDTYPE.GOLD, REWARDTYPE.RUBY, REWARDTYPE.ACTIONPOINT, REWARDTYPE.TOPAZ, REWARDTYPE.EVENT_MONEY];

    extension(GlobalFunction)
    {
        public static string GetStringByGoods(CURRENCY currencyType) =>
            currencyType == CURRENCY.GUILDPOINT ? Name(GuildPoints) ?? "" : GoodsOf(currencyType)?.Name ?? "";
        public static string GetStringByGoods(REWARDTYPE rewardType) => GoodsOf(rewardType)?.Name ?? "";
        public static int GetMaxAmountByGoods(REWARDTYPE rewardType) => GoodsOf(rewardType)?.Max ?? 0;

        /// <summary>How much of it the player has; null for what isn't counted.</summary>
        public static int? GetAmountByGoods(CURRENCY currencyType) => GoodsOf(currencyType)?.Balance;

        public static bool CanPay(CURRENCY currency, int price) =>
            currency != CURRENCY.GUILDPOINT && (GoodsOf(currency) is not { } goods || goods.Balance >= price);

        /// <summary>The player can pay; if not, he is told.</summary>
        public static bool CheckGoodsInSufficient(CURRENCY currency, int price)
        {
            if (GlobalFunction.CanPay(currency, price)) return true;
            if (currency == CURRENCY.RUBY) GameUIMgr.Inst.ShowMsgBoxRubyInSufficient();
            else if (currency == CURRENCY.GOLD) GameUIMgr.Inst.ShowMsgBoxGoldInSufficient();
            else ShowBox(NotEnough, GlobalFunction.GetStringByGoods(currency));
            return false;
        }

        /// <summary>A reward would fill up its kind of money: the player is told and the reward had better wait.
        /// Near the limit he is warned.</summary>
        public static bool CheckFullGoodsByTakeReward(REWARDTYPE rewardType, int addAmount)
        {
            if (GoodsOf(rewardType) is not { } goods) return false;
            if (goods.IsFull(addAmount))
            {
                ShowBox(NoRoom, goods.Name);
                return true;
            }
            if (goods.Max * 0.9f < goods.Balance)
                GameUIMgr.Inst.SystemMessage(Text.Format(Name(AlmostFull), goods.Name, Words.Amount(goods.Max)));
            return false;
        }

        public static bool CheckFullGoodsByTakeReward(CURRENCY currency, int addAmount)
        {
            if (GoodsOf(currency) is not { } goods || !goods.IsFull(addAmount)) return false;
            ShowBox(NoRoom, goods.Name);
            return true;
        }

        /// <summary>Asks whether to go on although one of these kinds is full already. False when none is;
        /// then nobody is asked.</summary>
        public static bool CheckFullGoodsByContentAction(DelegateMsgBoxResult onDelegateMsgBoxResult,
            params REWARDTYPE[] types)
        {
            foreach (var type in types)
                if (GoodsOf(type) is { } goods && goods.IsFull(0))
                {
                    GameUIMgr.Inst.ShowMessageBox(Text.Format(Name(AskWaste), goods.Name), MODAL_TYPE.YESNO,
                        onDelegateMsgBoxResult, false);
                    return true;
                }
            return false;
        }

        /// <summary>A part of the game opens when the stage that its tuning value names is cleared;
        /// 0 is open. What one hero has opened is open to all of the account, as the device notes.</summary>
        public static bool IsLockContent(FORMULA formula)
        {
            if (Ids.SpotOf(DataMgr.Inst.GetFormulaValue(formula)) is not (not 0 and var spot)) return false;
            string key = PrefsMgr.Inst.getUserName($"_opened_{formula}");
            if (!Player.GetSpotClearStateByIndex(spot)) return !PrefsMgr.Inst.getPrefsBool(key, false);
            PrefsMgr.Inst.setPrefsBool(key, true);
            return false;
        }

        /// <summary>A text that names the battle which opens a part of the game.</summary>
        public static string TextOfLock(int text, FORMULA formula) =>
            DataMgr.Inst.GetSpotData(Ids.SpotOf(DataMgr.Inst.GetFormulaValue(formula))) is { } battle
                ? Words.Format(text, battle.StageNo1, battle.StageNo2) : "";

        /// <summary>2 to 10 letters and digits of any script; accents don't count,
        /// single Korean jamo aren't allowed.</summary>
        public static bool IsNickName(string nickName) =>
            NickName.Count(nickName) is >= NickName.Shortest and <= NickName.Longest;

        public static string ChangeAbilityToString(ABILITY ability, float value) =>
            DataMgr.Inst.GetAbilityData(ability)?.numbertype switch
            {
                NUMBERTYPE.PERCENT => (value * 100).ToString("#,0.0", Words.Numbers),
                NUMBERTYPE.INT => value.ToString("#,0", Words.Numbers),
                _ => "0"
            };

        /// <summary>The value as its text has it, so that differences fit what the player reads.</summary>
        public static float RoundAbility(ABILITY ability, float value) =>
            DataMgr.Inst.GetAbilityData(ability)?.numbertype == NUMBERTYPE.PERCENT
                ? MathF.Round(value * 1000, MidpointRounding.AwayFromZero) / 1000
                : MathF.Round(value, MidpointRounding.AwayFromZero);

        /// <summary>The difference to another value, in brackets and in the colour of a gain or a loss;
        /// empty for none.</summary>
        public static string ChangeAbilityToStringWithCompare(ABILITY ability, float value, float compValue)
        {
            if (value == compValue) return "";
            string difference = GlobalFunction.ChangeAbilityToString(ability, value - compValue);
            return $"({ColorOf(value, compValue)}{(value > compValue ? "+" : "")}{difference}[-])";
        }

        public static string ChangeTextColorWithCompare(float value, float compValue, bool percentValue)
        {
            string text = percentValue ? Words.Percent(value, 1) : value.ToString("#,0", Words.Numbers);
            return value == compValue ? text : ColorOf(value, compValue) + text + "[-]";
        }

        public static string GetSubAbilColor(ABILITY abilType, int starGrade, float value)
        {
            if (DataMgr.Inst.GetRandomOptionDataByType(abilType, starGrade) is not { } option) return "[000000]";
            bool good = value <= option.Ability_MaxValue * 0.8f + option.Ability_MinValue * 0.2f;
            return good ? GameUIMgr.Inst.GetTextColorByGoodFixedSubAbil() : GameUIMgr.Inst.GetTextColorByFixedSubAbil();
        }

        /// <summary>Shows what a pocket can hold. The caller keeps the icons for the next time.</summary>
        public static void ShowAcquireItemList(int maxCnt, Node parent, ref List<UIGameItemSimpleIconInfo>? list,
            ItemPocketData.ITEMGROUP[]? itemgroup)
        {
            if (itemgroup is null) return;
            list ??= [];
            int shown = 0;
            foreach (var item in itemgroup)
            {
                if (shown >= maxCnt || item.ItemType == ITEMTYPE.NONE) break;
                if (item.ItemIndex == 0 && item.ItemType != ITEMTYPE.EVENT_MONEY) continue;
                if (Icon(list, shown, parent) is not { } icon) break;
                bool fits = icon.InitByItemType(item.ItemType, item.ItemIndex, item.Amount_Min, false, true);
                icon.OnClickItemIcon = fits ? OpenTooltip : null;
                icon.Node.SetActive(fits);
                if (fits) shown++;
            }
            HideFrom(list, shown);
        }

        /// <summary>Shows one reward, on the caller's icon once there is one.</summary>
        public static void ShowRewardItem(Node parent, ref UIGameItemSimpleIconInfo? icon, REWARDTYPE rewardType,
            int count, long itemIdx, int itemID)
        {
            if (icon == null) icon = ResourceMgr.Inst.LoadUIGameItemSimpleIconInfo(parent);
            if (icon == null) return;
            icon.Node.SetActive(true);
            icon.InitByRewardType(rewardType, count, itemIdx, itemID, false, true, true);
            icon.OnClickItemIcon = (_, _) => GameUIMgr.Inst.OpenSimpleEquipItemTooltip(itemIdx, itemID);
        }

        /// <summary>Puts a reward into the bag and shows what was gained by it, after the icons that the caller has
        /// filled himself.</summary>
        public static void ShowRewardItemList(int maxCnt, Node parent, ref List<UIGameItemSimpleIconInfo>? list,
            int prevItemCount, long itemVersion,
            List<ItemInfo_Equip> resEquipList, List<ItemInfo> resEtcList, List<int> resMaskList, int gold, int ruby)
        {
            var gained = Player.GetItemMgr().GetItemInfoListByDeductMyInven(resEtcList);
            Player.GetItemMgr().AddListItem(itemVersion, resEquipList, resEtcList, resMaskList);

            var icons = list ??= [];
            int next = prevItemCount;
            foreach (var item in resEquipList) Show(REWARDTYPE.ITEM, item.mCnt, item.mIdx, item.mID);
            foreach (var item in gained)
                if (item.mID - Ids.Gold is >= 0 and <= 4 and var money) Show(moneyItems[money], item.mCnt, 0, 0);
                else Show(REWARDTYPE.ITEM, item.mCnt, item.mIdx, item.mID);
            if (gold != 0) Show(REWARDTYPE.GOLD, gold, 0, 0);
            if (ruby != 0) Show(REWARDTYPE.RUBY, ruby, 0, 0);
            HideFrom(icons, next);

            void Show(REWARDTYPE type, int count, long itemIdx, int itemID)
            {
                if (next >= maxCnt || Icon(icons, next, parent) is not { } icon) return;
                icon.Node.SetActive(true);
                icon.InitByRewardType(type, count, itemIdx, itemID, false, true, true);
                icon.OnClickItemIcon = type == REWARDTYPE.ITEM ? OpenTooltip : null;
                next++;
            }
        }
    }

    static string ColorOf(float value, float compValue) =>
        value < compValue ? GameUIMgr.Inst.GetTextColorByBadAbil() : GameUIMgr.Inst.GetTextColorByGoodAbil();

    static void OpenTooltip(long itemIdx, int itemID) => GameUIMgr.Inst.OpenSimpleEquipItemTooltip(itemIdx, itemID);

    /// <summary>The icon at a position, made when the list ends before it.</summary>
    static UIGameItemSimpleIconInfo? Icon(List<UIGameItemSimpleIconInfo> icons, int position, Node parent)
    {
        while (icons.Count <= position)
        {
            if (ResourceMgr.Inst.LoadUIGameItemSimpleIconInfo(parent) is not { } made) return null;
            icons.Add(made);
        }
        return icons[position];
    }

    static void HideFrom(List<UIGameItemSimpleIconInfo> icons, int first)
    {
        for (int i = first; i < icons.Count; i++) icons[i].Node.SetActive(false);
    }
}
