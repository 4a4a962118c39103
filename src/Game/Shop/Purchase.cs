using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The question before goods are bought: it says so when the hero has no more use for them.</summary>
static class Purchase
{
    const int AskAllTheSame = 112311, AlreadyHighest = 112312;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    /// <summary>What is bought, and how many at once.</summary>
    public static string Named(string name, int count) => count > 1 ? $"{name} × {Words.Amount(count)}" : name;

    public static void Ask(CURRENCY currency, string name, int price, IEnumerable<int> items,
        DelegateMsgBoxResult answer)
    {
        if (items.Select(FullyGrown).FirstOrDefault(grown => grown is not null) is { } grown)
            GameUIMgr.Inst.ShowMsgBoxCurrency(currency, Words.Format(AskAllTheSame, grown, name), price, answer);
        else GameUIMgr.Inst.ShowMsgBoxBuyItem(currency, name, price, answer);
    }

    /// <summary>A line below a prize that the hero has no more use for; empty when he has.</summary>
    public static string NoteOn(int item) => FullyGrown(item) is null ? "" : "\n[C3CCE4]" + Words.Of(AlreadyHighest);

    /// <summary>The mask or skill that these shards or spirits would raise, if it is as high as it goes.</summary>
    static string? FullyGrown(int item) =>
        Player.GetItemMgr().GetMaskItemList().Find(mask => !mask.IsLock && mask.ItemData.MaterialIndex == item
            && mask.EnhanceLevel >= mask.EnhanceMaxLevel)?.Name
            ?? Player.GetActiveSkillList().Select(skill => SkillView.Of(skill.Data))
                .Concat(Player.GetSupportSkill().Select(skill => SkillView.Of(skill.Data)))
                .Where(skill => skill.Spirit == item && skill.IsAtTop).Select(skill => Words.Of(skill.Name))
                .FirstOrDefault();
}
