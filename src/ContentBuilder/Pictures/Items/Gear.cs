using SkiaSharp;

namespace Brightmere.ContentBuilder.Pictures;

/// <summary>A picture for each piece of each set of equipment, "equip_sword_kitchen".</summary>
static class Gear
{
    static readonly (string Name, Item Item)[] pieces =
    [
        ("sword", Item.Sword), ("lance", Item.Spear), ("scythe", Item.Scythe), ("helm", Item.Helm),
        ("circlet", Item.Circlet), ("hood", Item.Hood), ("cuirass", Item.Cuirass), ("jacket", Item.Jacket),
        ("coat", Item.Coat), ("tassets", Item.Tassets), ("skirt", Item.Skirt), ("breeches", Item.Breeches),
        ("sabatons", Item.Sabatons), ("boots", Item.Boots), ("treads", Item.Treads),
        ("necklace", Item.Necklace), ("earring", Item.Earring), ("ring", Item.Ring),
    ];

    public static void Make(SpriteBook book)
    {
        // What belongs into each empty place, pressed into the ground.
        Item[] slots =
            [Item.Sword, Item.Helm, Item.Cuirass, Item.Tassets, Item.Boots, Item.Necklace, Item.Earring, Item.Ring];
        for (int i = 0; i < slots.Length; i++)
        {
            var item = slots[i];
            book.Add($"icon_item_0{i + 1}", 72, 72, c =>
            {
                using var flat = SKColorFilter.CreateColorMatrix([
                    0.10f, 0.14f, 0.05f, 0, 0.14f, 0.11f, 0.16f, 0.06f, 0, 0.18f, 0.15f, 0.20f,
                    0.08f, 0, 0.29f, 0, 0, 0, 0.75f, 0
                ]);
                using var layer = new SKPaint { ColorFilter = flat };
                c.SaveLayer(layer);
                c.Scale(72 / 128f);
                ItemIcons.Draw(c, item, 1, 3);
                c.Restore();
            }, 2);
        }
        foreach (var set in GearSet.All)
        {
            var look = new ItemLook(set);
            foreach (var (name, item) in pieces)
                book.Add($"equip_{name}_{set.Name}", 72, 72, c =>
                {
                    c.Scale(72 / 128f);
                    ItemIcons.Draw(c, item, look);
                }, 2);
        }
    }
}
