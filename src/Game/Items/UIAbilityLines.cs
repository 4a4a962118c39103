using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The lines of a comparison, which several popups share.</summary>
public sealed class UIAbilityLines : Component
{
    public UIGameAbilitySimpleInfo[] Lines = [];
}
