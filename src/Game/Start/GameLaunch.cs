using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Launches the game once each time that the first scene has been shown.</summary>
public sealed class GameLaunch : Singleton<GameLaunch>
{
    GameLaunchTool? _launchTool;

    public void Ready()
    {
        if (_launchTool == null) _launchTool = new Node("GameLaunchTool").AddComponent<GameLaunchTool>();
    }
    public void Finish() => _launchTool = null;
}
