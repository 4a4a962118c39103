/*
 * Keeps two parallel sets of six amounts and item ids, one for the first grant and one for the
 * daily grant, and passes the whole first set to the codec before the daily set.
 */
namespace Brightmere.GameData;

/// <summary>What a subscription grants at first and each day.</summary>
public sealed class ShopSubscriptionData : DataRecord
{
    public int first_ruby, first_gold, first_topaz, first_actionpoint, first_item, first_item_amount,
        daily_ruby, daily_gold, daily_topaz;
    public int daily_actionpoint, daily_item, daily_item_amount;

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref first_ruby).Field(ref first_gold).Field(ref first_topaz)
            .Field(ref first_actionpoint).Field(ref first_item).Field(ref first_item_amount).Field(ref daily_ruby)
            .Field(ref daily_gold).Field(ref daily_topaz)
            .Field(ref daily_actionpoint).Field(ref daily_item).Field(ref daily_item_amount);
}
