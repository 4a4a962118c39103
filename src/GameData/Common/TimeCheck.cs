/*
 * Init stores a name and the current real time, and ShowElapsedTime logs the difference to now
 * without resetting the start.
 */
namespace Brightmere.GameData;

/// <summary>Measures and logs how long something took.</summary>
public sealed class TimeCheck
{
    string _moduleName = "";
    double _startTime;

    public void Init(string moduleName) => (_moduleName, _startTime) = (moduleName, GameHost.RealTime());
    public void ShowElapsedTime() =>
        GameHost.Info($"##[info] ModuleName({_moduleName}) Elapsedtime : {GameHost.RealTime() - _startTime}");
}
