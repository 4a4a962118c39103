using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Marks an object that takes part in navigation.</summary>
public sealed class UINaviObj : Component;
