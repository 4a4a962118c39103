using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Settles the language and the servers, and goes on to the title.</summary>
public sealed class GameLaunchTool : Component
{
    string _titleSceneName = "Title";

    protected override void OnStart() => StartRoutine(Launch());

    IEnumerator<Wait> Launch()
    {
        yield return Wait.Frame;
        DataMgr.Inst.LoadStringDataFromResources(null);
        while (!Servers.Ready) yield return Wait.Frame;
        if (DataMgr.Inst.LanguageCode == DeviceLanguage.Unknown)
        {
            GeoInfo.Server = "http://" + Servers.Web;
            var country = new GeoInfo();
            // with nobody to ask, the system's own language counts
            if (Servers.Web != "") yield return StartRoutine(country.RequestGeoInfo());
            else country.Read("{}");
            DataMgr.Inst.LanguageCode = country.GetSystemLanguageCodeByCountryCode();
            string known = country.GetCountryCode();
            DataMgr.Inst.CountryCode = known != "" ? known : GeoInfo.CountryOf(Device.Current.Locale);
        }
        (NetModule.NoticeServerIP, NetModule.ServerIP, NetModule.ServerPort) =
            (Servers.Web, Servers.Host, Servers.Port);
        GlobalConst.PatchURL = $"http://{Servers.Host}:9900/Patch/Android/dev/";
        Scenes.Load(_titleSceneName);
    }

    void onFailedToGetServerInfo(int result) => GameLoop.Quit();
}
