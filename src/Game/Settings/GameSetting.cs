using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>What the player has set about the device.</summary>
public sealed class GameSetting
{
    internal const string SleepKey = "Set_SleepTimeout", VibrateKey = "Set_Vibrate";
    public bool IsVibrate = GlobalFunction.GetPrefsBool(VibrateKey, true);

    public GameSetting() => SleepTimeout();

    /// <summary>Keeps the screen on, or lets the system decide, as the player has chosen.</summary>
    public void SleepTimeout() => Device.Current.KeepAwake(GlobalFunction.GetPrefsBool(SleepKey, true));

    /// <summary>Shows whether the device vibrates. One that can't leaves nothing to choose.</summary>
    internal static void ShowVibration(Toggle choice)
    {
        choice.Interactive = Device.Current.CanVibrate;
        choice.SetQuietly(Device.Current.CanVibrate && GlobalFunction.GetPrefsBool(VibrateKey, true));
    }

    // nothing is announced while the game doesn't run
    public void PushRegister(PUSHTYPE pushType, object? obj) { }
    public void PushUnRegister(PUSHTYPE pushType) { }
    public void PushUnRegister(int pushId) { }
    public void PushUnRegisterByAll() { }
    public void PushUnRegisterByNotice() { }
    public void GetPushSettingInfo() { }
    public bool checkPushSettingInfo(PUSHTYPE pushType) => true;
}
