using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

// Notifications. The account keeps the player's wishes for devices that can announce something
// while the game is closed.
public sealed partial class UIPopupSet
{
    const int AlarmsOn = 111339, AlarmsOff = 111340, NightAlarmsOn = 111343, NightAlarmsOff = 111344;

    Toggle _togglePushAll = null!, _togglePushNotice = null!, _togglePushSearchResult = null!,
        _togglePushCorpsBattleShare = null!, _togglePushNight = null!;
    Node _goPushNight = null!;

    void initPush()
    {
        _goPushNight.SetActive(DataMgr.Inst.LanguageCode == DeviceLanguage.Korean);
        getPushSettingByNetModule();
    }

    void getPushSettingByNetModule()
    {
        if (NetModule.GetPushSetting(new()) is not { mResult: 0 } wish) return;
        _togglePushAll.SetQuietly(wish.mPushAll != 0);
        _togglePushNotice.SetQuietly(wish.mNotice != 0);
        _togglePushSearchResult.SetQuietly(wish.mSearch != 0);
        _togglePushCorpsBattleShare.SetQuietly(wish.mCorpsBattle != 0);
        _togglePushNight.SetQuietly(wish.mNightPush != 0);
        ShowPushLocks();
    }

    /// <summary>Without any notifications there is nothing to choose among them.</summary>
    void ShowPushLocks()
    {
        foreach (var kind in new[]
        {
            _togglePushNotice, _togglePushSearchResult, _togglePushCorpsBattleShare, _togglePushNight
        })
            kind.Interactive = _togglePushAll.Value;
    }

    void sendPushSettingToServer()
    {
        static byte Wish(Toggle toggle) => toggle.Value ? (byte)1 : (byte)0;
        ShowPushLocks();
        var reply = NetModule.SetPushSetting(new()
        {
            mPushAll = Wish(_togglePushAll), mNotice = Wish(_togglePushNotice), mSearch = Wish(_togglePushSearchResult),
            mCorpsBattle = Wish(_togglePushCorpsBattleShare), mNightPush = Wish(_togglePushNight)
        });
        if (!NetModule.CheckResult(reply)) getPushSettingByNetModule();
    }

    void OnToggle_PushNotice()
    {
        sendPushSettingToServer();
        showSystemMessage(_togglePushNotice.Value);
    }

    void OnToggle_PushUseNight()
    {
        sendPushSettingToServer();
        showSystemMessageByNight(_togglePushNight.Value);
    }

    /// <summary>Korean law wants the date of such a consent to be told.</summary>
    static void showSystemMessage(bool isOn) => TellConsent(isOn ? AlarmsOn : AlarmsOff);
    static void showSystemMessageByNight(bool isOn) => TellConsent(isOn ? NightAlarmsOn : NightAlarmsOff);
    static void TellConsent(int text)
    {
        if (DataMgr.Inst.LanguageCode == DeviceLanguage.Korean)
            GameUIMgr.Inst.SystemMessage(Words.Format(text,
                Clock.Now.ToString("yyyy/M/d", System.Globalization.CultureInfo.InvariantCulture)));
    }
}
