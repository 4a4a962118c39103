using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Protocol;

namespace Brightmere.Game;

/// <summary>Signs the player in with the games service of his device.</summary>
public sealed class SocialInfo : Singleton<SocialInfo>
{
    /// <summary>The service itself; tests put their own here.</summary>
    public static IGamesService Service { get; set; } = new LocalGamesService();

    /// <summary>0 while the question is open, 1 signed in, -1 refused or signed out.</summary>
    public int IsLoginGamesService;
    /// <summary>The text that was last loaded, or is to be saved.</summary>
    string m_loadedData = "";
    /// <summary>1 while a text is on its way, then 0, or -2 when that failed.</summary>
    short m_isProcessingToSavedGame;
    bool m_save;

    public void Initialize()
    {
        Log.Info("## SocailInfo - Initialize");
        Service.Initialize();
    }

    public IEnumerator<Wait> Login()
    {
        Log.Info("## SocailInfo - Login");
        IsLoginGamesService = 0;
        if (IsLoggedin)
        {
            Log.Info("## Social login is already authenticated");
            IsLoginGamesService = 1;
        }
        else Service.Authenticate(success => IsLoginGamesService = success ? 1 : -1);
        while (IsLoginGamesService == 0) yield return Wait.Frame;
        Log.Info($"## social login is : {IsLoginGamesService}");
    }

    public void Logout()
    {
        Log.Info("## SocailInfo - Logout");
        IsLoginGamesService = -1;
        Service.SignOut();
    }

    public bool IsLoggedin => Service.IsAuthenticated;
    public string LoginID => IsLoggedin ? Service.PlayerID : "";
    /// <summary>Proves to the game server that the id is the player's own; it travels as the login's
    /// session key.</summary>
    public string LoginToken => IsLoggedin ? Service.Token : "";
    public string Name => Service.PlayerName;

    string SaveName => Service.PlayerID + "_DATA";

    /// <summary>Keeps one text for the player at the service.</summary>
    public void SaveToCloud(string inData, DelegateBool? callback)
    {
        (m_loadedData, m_save, m_isProcessingToSavedGame) = (inData, true, 1);
        Service.Save(SaveName, inData, "Saved at " + DateTime.Now, success => Finish(success, callback));
    }

    public void LoadFromCloud(Action<string>? callback)
    {
        (m_save, m_isProcessingToSavedGame) = (false, 1);
        Service.Load(SaveName, text =>
        {
            m_loadedData = text ?? "";
            Finish(text is not null, null);
            callback?.Invoke(m_loadedData);
        });
    }

    void Finish(bool success, DelegateBool? callback)
    {
        m_isProcessingToSavedGame = success ? (short)0 : (short)-2;
        Log.Info($"## {(m_save ? "save" : "load")} : {success}");
        callback?.Invoke(success);
    }

    public void ReportScore(string boardID, long score) =>
        Service.ReportScore(boardID, score, success => Log.Info($"## score : {success}"));
    public void ReportProgress(string achievementID, double progress) =>
        Service.ReportProgress(achievementID, progress, success => Log.Info($"## progress : {success}"));
    public void ShowLeaderboardUI() => Service.ShowLeaderboard();
    public void ShowAchievementUI() => Service.ShowAchievements();
}

/// <summary>What the game needs of a games service.</summary>
public interface IGamesService
{
    bool IsAuthenticated { get; }
    string PlayerID { get; }
    string PlayerName { get; }
    /// <summary>The secret that goes with the id.</summary>
    string Token { get; }
    void Initialize();
    void Authenticate(Action<bool> done);
    void SignOut();
    void Save(string name, string text, string description, Action<bool> done);
    /// <summary>Gives null when there is nothing.</summary>
    void Load(string name, Action<string?> done);
    void ReportScore(string board, long score, Action<bool> done);
    void ReportProgress(string achievement, double progress, Action<bool> done);
    void ShowLeaderboard();
    void ShowAchievements();
}

/// <summary>A desktop has no games service: this one knows a single player, whom it recognises by what it keeps among
/// the settings. Each server gets a token of its own, which opens nothing elsewhere.</summary>
public sealed class LocalGamesService : IGamesService
{
    internal const string TokenKey = "local_games_token";
    const string SignedInKey = "local_games_signed_in";

    public bool IsAuthenticated => Preferences.GetInt(Servers.Key(SignedInKey)) == 1;
    public string Token => Preferences.GetString(Servers.Key(TokenKey));
    public string PlayerID => GamesAccount.IdOf(Token);
    public string PlayerName => Environment.UserName;
    public void Initialize() { }

    public void Authenticate(Action<bool> done)
    {
        if (Token == "") Preferences.SetString(Servers.Key(TokenKey), GamesAccount.NewToken());
        Preferences.SetInt(Servers.Key(SignedInKey), 1);
        done(true);
    }

    public void SignOut() => Preferences.Delete(Servers.Key(SignedInKey));
    public void Save(string name, string text, string description, Action<bool> done)
    {
        Preferences.SetString(name, text);
        done(true);
    }
    public void Load(string name, Action<string?> done) =>
        done(Preferences.Has(name) ? Preferences.GetString(name) : null);
    public void ReportScore(string board, long score, Action<bool> done) => done(false);
    public void ReportProgress(string achievement, double progress, Action<bool> done) => done(false);
    public void ShowLeaderboard() => Log.Info("There are no rankings on this device.");
    public void ShowAchievements() => Log.Info("There are no achievements on this device.");
}
