namespace Brightmere.Game;

/// <summary>Runs a battle. It only keeps whether the battle is paused yet.</summary>
public partial class InGameMain : ComponentSingleton<InGameMain>
{
    public bool IsPaused { get; set; }
}
