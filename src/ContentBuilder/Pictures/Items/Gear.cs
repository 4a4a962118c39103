namespace Brightmere.ContentBuilder.Pictures;

/// <summary>A picture for each piece of each set of equipment, "equip_sword_kitchen".</summary>
static class Gear
{
    static readonly (string Name, Item Item)[] pieces =
    [
        ("sword", Item.Sword), ("lance", Item.Spear), ("scythe", Item.Scythe), ("helm", Item.Helm), ("circlet", Item.Circlet), ("hood", Item.Hood),
        ("cuirass", Item.Cuirass), ("jacket", Item.Jacket), ("coat", Item.Coat), ("tassets", Item.Tassets), ("skirt", Item.Skirt), ("breeches", Item.Breeches),
        ("sabatons", Item.Sabatons), ("boots", Item.Boots), ("treads", Item.Treads), ("necklace", Item.Necklace), ("earring", Item.Earring), ("ring", Item.Ring),
    ];

    public static void Make(SpriteBook book)
    {
        foreach (var set in GearSet.All)
        {
            var look = new ItemLook(set);
            foreach (var (name, item) in pieces)
                book.Add($"equip_{name}_{set.Name}", 72, 72, c => { c.Scale(72 / 128f); ItemIcons.Draw(c, item, look); }, 2);
        }
    }
}
