namespace Brightmere.Game;

public sealed class EnvObjectPedal : EnvObjectStill;
