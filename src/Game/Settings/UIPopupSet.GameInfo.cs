using System.Runtime.InteropServices;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Widgets;

namespace Brightmere.Game;

// The account and all about the game itself.
public sealed partial class UIPopupSet
{
    const int Homepage = 111319;

    /// <summary>Where players get help, what happens with their data, and where they meet;
    /// an empty one isn't there.</summary>
    public static string SupportAddress = "help@brightmere.example",
        PrivacyPage = "https://brightmere.example/privacy", CommunityPage = "";

    UICredit _uiCredit = null!;
    Node _goPlatformLogin = null!, _goPlatformLogout = null!, _goPrivacyStatement = null!, _goCommunity = null!;
    Label _lblGameVersion = null!, _lblCSCode = null!, _lblHomepage = null!;
    bool m_isProcessingSocialLogin;

    void ShowGameInfo()
    {
        m_isProcessingSocialLogin = false;
        (_lblGameVersion.Text, _lblHomepage.TextId) = (GlobalFunction.GetVersionString(), Homepage);
        ShowLink(SocialInfo.Inst.IsLoggedin);
        _goPrivacyStatement.SetActive(
            DataMgr.Inst.LanguageCode is not (DeviceLanguage.ChineseSimplified or DeviceLanguage.ChineseTraditional));
        _goCommunity.SetActive(CommunityPage != "");
        _uiCredit.Node.SetActive(false);
    }

    void ShowLink(bool linked)
    {
        _lblCSCode.Text = linked ? GamesAccount.SupportCode(Player.MyVID) : "";
        _goPlatformLogin.SetActive(!linked);
        _goPlatformLogout.SetActive(linked);
    }

    void OnClick_Login()
    {
        if (m_isProcessingSocialLogin) return;
        m_isProcessingSocialLogin = true;
        Log.Info("##[Info] link the account");
        StartRoutine(processSocialLogin());
    }

    /// <summary>Links the account to the games service, so that any device can open it.</summary>
    IEnumerator<Wait> processSocialLogin()
    {
        yield return StartRoutine(SocialInfo.Inst.Login());
        m_isProcessingSocialLogin = false;
        if (!SocialInfo.Inst.IsLoggedin) yield break;
        var link = Logins.Link(Player.MyVID);
        if (!NetModule.CheckResult(link)) { SocialInfo.Inst.Logout(); yield break; }
        Player.MyUID = link!.mUID;
        Logins.Keep(Logins.GamesKey, Player.MyVID);
        Logins.KeepSignedIn(true);
        ShowLink(true);
    }

    void OnClick_Logout()
    {
        var link = NetModule.General_Change_Platform_UID(Player.MyVID, "");
        if (!NetModule.CheckResult(link)) return;
        SocialInfo.Inst.Logout();
        (Player.MyVID, Player.MyUID) = (link!.mVID, "");
        Logins.Keep(Logins.GuestKey, Player.MyVID);
        Logins.KeepSignedIn(false);
        ShowLink(false);
    }

    void OnClick_Ask()
    {
        string line = new('-', 36);
        string body = $"Input Your Message !! \n\n\n{line}"
            + $"Device Model : {Device.Current.Model}\nDevice OS : {RuntimeInformation.OSDescription}\n{line}";
        string subject = EscapeURL("BugReport/Questions !!");
        GameUIMgr.Inst.OpenLink($"mailto:{SupportAddress}?subject={subject}&body={EscapeURL(body)}");
    }

    /// <summary>Mail programs read a plus as a plus, so blanks are written in full.</summary>
    static string EscapeURL(string url) => Uri.EscapeDataString(url);

    void OnClick_PrivacyStatement() => GameUIMgr.Inst.OpenLink(PrivacyPage);
    void OnClick_Community() => GameUIMgr.Inst.OpenLink(CommunityPage);
    void OnClick_Credit() => _uiCredit.Node.SetActive(true);
    void OnClick_ExitCredit() => _uiCredit.Node.SetActive(false);
    void OnClick_ShowLanguagePanel() => LobbyMgr.Inst.Enter(nameof(UIPopupSelectLanguage), []);
}
