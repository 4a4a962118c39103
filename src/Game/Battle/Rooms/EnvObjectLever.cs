namespace Brightmere.Game;

public sealed class EnvObjectLever : EnvObjectStill;
