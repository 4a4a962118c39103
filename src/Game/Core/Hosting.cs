using Brightmere.Effects;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Connects the data, the rules and the session, which know nothing of each other or of the engine,
/// with the running game.</summary>
public static class Hosting
{
    static Hosting()
    {
        (GameHost.Info, GameHost.Warning, GameHost.Error) = (Log.Info, Log.Warning, Log.Error);
        GameHost.ReadContent = path => Resources.Load<byte[]>(Path.ChangeExtension(path, null));
        (GameHost.GetPreference, GameHost.SetPreference) = (Preferences.GetString, Preferences.SetString);
        GameHost.RealTime = () => Clock.RealTime;
        EffectBook.All = Recipes.All;
        GameLoop.Resetting += Singletons.Reset;
        DataAssets.Register<CharFXCollection>();
        DataAssets.Register<AirborneCollection>();
        DataAssets.Register<AIData>();
        DataAssets.Register<MainCameraActionCollection>();
        DataAssets.Register<CinematicStuff>();
        DataAssets.Register<FXStuff>();
        DataAssets.Register<DeathMaterial>();
        DataAssets.Register<SkillFXComp>();
        DataAssets.Register<PassiveSkillFXComp>();
        DataAssets.Register<SkillObjectFXComp>();
        DataAssets.Register<SkillObjectCollection>();
        DataAssets.Register<UITextColorOption>();
        DataAssets.Register<Film>();
        Fonts.Language = () => GameLanguage.Of(DataMgr.Inst.LanguageCode)?.Font ?? "en";
        (Markup.Tones[Color.Parse("00FF00", null)], Markup.Tones[Color.Parse("FF0000", null)]) =
            (GameUIMgr.Gain, GameUIMgr.Loss);
        Texts.Source = id => DataMgr.Inst.GetStringNameData(id);
        NetModule.SetCharacterList = characters => GameMgr.Inst.UserInfo.SetCharacterList(characters);
        NetModule.ShowAlertDisconnectedMsgbox = () => GameUIMgr.Inst.ShowAlertDisconnectedMsgbox();
        NetModule.ShowServerErrorMessageBox =
            code => GameUIMgr.Inst.ShowServerErrorMessageBox(code, null, false, false);
        BaseItem_Client.UsingPreset = () => GameMgr.Inst.UserInfo.UsingPresetInfo;
        CharacterProperty.WorldBossFullHP = () => GameMgr.Inst.Mode.BossLife;
    }

    /// <summary>Before the first frame; a second call changes nothing.</summary>
    public static void Connect() { }

    static FileStream? claim;

    /// <summary>Keeps a player's settings for this game until it ends, however that happens.
    /// False when another one has them.</summary>
    public static bool Claim(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            claim = Server.Storage.Claim.Take(Path.Combine(folder, ".running"));
            return claim is not null;
        }
        // a folder that can't be written is no other game's
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return true; }
    }

    /// <summary>Opens the content and the player's settings. When these can't be written the answer is false;
    /// the game goes on and saves nothing. Only who has claimed them writes there.</summary>
    public static bool Connect(Options options, bool hasClaim)
    {
        foreach (string folder in options.Content) Resources.Mount(folder);
        GameHost.WritableFolder = options.Data;
        string settings = Path.Combine(options.Data, "preferences.json");
        try
        {
            if (hasClaim) Preferences.Try(options.Data);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{options.Data} can't be written, so nothing will be saved: {e.Message}");
            hasClaim = false;
        }
        Preferences.Open(settings, toRead: !hasClaim);
        return hasClaim;
    }
}
