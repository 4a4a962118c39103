namespace Brightmere.Game;

/// <summary>The tabs of the bag and of all screens that choose from it.</summary>
public enum InventoryTabType { None, Weapon, Armor, Accessory, Consumable, Max }
