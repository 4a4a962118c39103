namespace Brightmere.Game;

/// <summary>Hands out depths, each below the last.</summary>
public sealed class UINaviDepthMgr : ComponentSingleton<UINaviDepthMgr>
{
    readonly int _startDepth = 1000, _term = 5;
    int _curDepth;

    public void Initialize() => _curDepth = _startDepth;
    public int GetDepth() => _curDepth -= _term;
}
