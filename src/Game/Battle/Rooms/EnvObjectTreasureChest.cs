namespace Brightmere.Game;

public sealed class EnvObjectTreasureChest : EnvObjectStill;
