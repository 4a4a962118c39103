using System.IO.Compression;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Told how far a patch is: a text and a value from 0 to 1, and -1 once at the end.</summary>
public delegate void DelegatePatchProcess(string str, float addSlideValue);

/// <summary>
/// Brings the device up to the patch server's content: it asks the player, downloads what is new or changed, looks at
/// every file's digest before it is used, and unpacks it. Nothing may be written outside of the download folder. The
/// built content needs no patch, so nobody starts it.
/// </summary>
public sealed class PatchMgr : ComponentSingleton<PatchMgr>
{
    const string _pathFileListName = "AssetList.json",
        _pathGameDataVersionName = "gamedata_version.json", TriedKey = "patch_try";
    const int Tried = 999, Tries = 3;
    const int NoNetwork = 100011, NoSpace = 100006, AskMobile = 100005, AskLocal = 100026, Busy = 100103,
        Downloading = 100007, Unpacking = 100106;

    DelegatePatchProcess? _delePatchProcess;
    DefaultDelegate? _delePatchEnd;
    bool _isNextProcess, _isSuccessDownloadFile;
    string _downloadTargetFolder = "";

    static string Words(int text) => DataMgr.Inst.GetStringNameData(text) ?? "";

    public void StartPatch(object? parentUI, DelegatePatchProcess progress, DefaultDelegate? end)
    {
        Log.Info("##[Info] StartPatch");
        UIThrobber.Inst.ShowThrobber(Words(Busy));
        (_delePatchProcess, _delePatchEnd) = (progress, end);
        _downloadTargetFolder = GlobalConst.DataFolderPath + "/contentpacks/";
        if (isOnNetworkReachability()) StartRoutine(processPatch());
        else UISimpleMsgBox.Inst.Show(NoNetwork, MODAL_TYPE.OK, onConfirmQuit);
    }

    public void EndPatch() => StopAllRoutines();

    public static bool isOnNetworkReachability() => Device.Current.Network != NetworkReachability.NotReachable;
    static void onConfirmQuit(MSGBOX_RESULT result) => GameLoop.Quit();

    void resultStartDownload(MSGBOX_RESULT result)
    {
        if (result == MSGBOX_RESULT.YES) _isNextProcess = true;
        else GameLoop.Quit();
    }

    IEnumerator<Wait> processPatch()
    {
        yield return Wait.Frame;
        getCurPackVersion(out int version);
        var list = new WebRequest(GlobalConst.PatchURL + _pathFileListName);
        yield return StartRoutine(list.Finished());
        if (list.Error is { } noList)
            Log.Warning(
                $"##[Warning]the download had an error : {noList} \nURL : {GlobalConst.PatchURL}{_pathFileListName}");
        else
        {
            List<PatchFileInfo>? latest = null, present = null;
            int latestVersion = 0;
            processLoadPatchList(list.Text, ref latestVersion, ref latest);
            Log.Info($"##[info] cur abver - {version} : lastest abver - {latestVersion}");
            processLoadLocalPatchList(_downloadTargetFolder + _pathFileListName, ref present);
            var news = latest?.FindAll(entry => present?.Exists(
                old => (old.URL, old.VERSION, old.FL) == (entry.URL, entry.VERSION, entry.FL)) != true) ?? [];
            long size = news.Sum(entry => entry.FL);
            if (size > 0)
            {
                UIThrobber.Inst.HideThrobber();
                Ask(size);
                while (!_isNextProcess) yield return Wait.Frame;
                Preferences.SetInt(TriedKey, Tried);
                yield return Wait.Frame;
                yield return StartRoutine(Bring(news, list.Text));
            }
        }
        processReadContentPackList(_downloadTargetFolder + GlobalConst.ContentPackListName,
            ref ContentPackMgr.Inst.ListPackInfo);
        if (Preferences.GetInt(TriedKey) == Tried) TellServer();
        yield return StartRoutine(UpdateData());
        _delePatchProcess?.Invoke("", -1);
        (var end, _delePatchEnd) = (_delePatchEnd, null);
        end?.Invoke();
    }

    void Ask(long size)
    {
        string text = Math.Max(size / 1048576.0, 0.1).ToString("0.0", Game.Words.Numbers);
        _isNextProcess = false;
        var network = Device.Current.Network;
        int question = network == NetworkReachability.ReachableViaLocalAreaNetwork ? AskLocal : AskMobile;
        if (FreeSpace() < size)
            UISimpleMsgBox.Inst.Show(Text.Format(Words(NoSpace), text), MODAL_TYPE.OK, onConfirmQuit);
        else if (network == NetworkReachability.NotReachable)
            UISimpleMsgBox.Inst.Show(NoNetwork, MODAL_TYPE.OK, onConfirmQuit);
        else UISimpleMsgBox.Inst.Show(Text.Format(Words(question), text), MODAL_TYPE.YESNO, resultStartDownload);
    }

    long FreeSpace()
    {
        try { return new DriveInfo(Path.GetFullPath(_downloadTargetFolder)).AvailableFreeSpace; }
        catch (Exception e) when (e is IOException or ArgumentException or UnauthorizedAccessException)
        {
            return long.MaxValue;
        }
    }

    /// <summary>Downloads the archives and unpacks those that arrived whole. The list is kept only when all
    /// of them did.</summary>
    IEnumerator<Wait> Bring(List<PatchFileInfo> news, string listText)
    {
        var arrived = new List<(PatchFileInfo Entry, string Archive, string Folder)>();
        double start = Clock.RealTime;
        for (int i = 0; i < news.Count; i++)
        {
            var entry = news[i];
            string? archive = FileHelpers.FileBelow(_downloadTargetFolder, entry.Name),
                folder = FileHelpers.FileBelow(_downloadTargetFolder, entry.URL + "/");
            if (archive is null || folder is null)
            {
                Log.Error($"##[Error] A patch wants to write outside of its folder : {entry.URL} {entry.Name}");
                continue;
            }
            string text = Text.Format(Words(Downloading), i + 1, news.Count);
            yield return StartRoutine(downloadFiles(text, GlobalConst.PatchURL + entry.Name,
                archive, entry.MD51, entry.MD52));
            if (_isSuccessDownloadFile) arrived.Add((entry, archive, folder));
        }
        Log.Info($"##[info] it takes time to finish to patch : {Clock.RealTime - start}");
        foreach (var entry in news.Except(arrived.Select(a => a.Entry)))
            Log.Info($"##[error] failed to download url : {entry.URL}");
        UIThrobber.Inst.ShowThrobber("");
        yield return Wait.Frame;
        bool all = arrived.Count == news.Count;
        for (int i = 0; i < arrived.Count; i++)
        {
            _delePatchProcess?.Invoke(Text.Format(Words(Unpacking), $"({i + 1}/{arrived.Count})"),
                (i + 1f) / arrived.Count);
            yield return Wait.Frame;
            all &= extractFile(arrived[i].Archive, arrived[i].Folder);
        }
        if (all && saveAssetListJson(listText)) TellServer();
    }

    static void TellServer()
    {
        if (NetModule.General_CompleteFileDownload("", 0) is { mResult: 0 }) Preferences.Delete(TriedKey);
    }

    /// <summary>Fetches newer game data and texts.</summary>
    IEnumerator<Wait> UpdateData()
    {
        var request = new WebRequest(GlobalConst.PatchURL + _pathGameDataVersionName);
        yield return StartRoutine(request.Finished());
        if (request.Error is { } error) Log.Warning(
            $"##[Warning]the download had an error : {error} \nURL : {GlobalConst.PatchURL}{_pathGameDataVersionName}");
        else if (PatchList.Parse(request.Text) is { } latest)
        {
            if (GlobalFunction.GetGameDataVersion() < latest.Number("gamedata_version"))
                yield return Fetch("GameData.bytes", latest.Text("gamedata_md5"));
            if (GlobalFunction.GetStringDataVersion() < latest.Number("stringdata_version"))
                yield return Fetch("StringData.bytes", latest.Text("stringdata_md5"));
        }

        Routine? Fetch(string file, string digest) => StartRoutine(
            downloadFiles(Text.Format(Words(Downloading), 1, 1), GlobalConst.PatchURL + file,
                _downloadTargetFolder + "content/resources/gamedata/" + file, digest, ""));
    }

    /// <summary>Downloads a file, trying anew when it is damaged. It takes its place only with the
    /// right digest.</summary>
    IEnumerator<Wait> downloadFiles(string text, string url, string path, string md51, string md52)
    {
        _isSuccessDownloadFile = false;
        for (int i = 0; i < Tries && !_isSuccessDownloadFile; i++)
        {
            _delePatchProcess?.Invoke(text, 0);
            var request = new WebRequest(url, isDownload: true);
            while (!request.IsDone)
            {
                _delePatchProcess?.Invoke(text, request.Progress);
                yield return Wait.Frame;
            }
            if (request.Error is { } error) Log.Error($"##[Error] the download had an error: {error} URL : {url}");
            else _isSuccessDownloadFile = writeToContentPackFile(request.Bytes, path, md51, md52);
        }
        if (_isSuccessDownloadFile) Log.Info($"##[info] complete to download : {url}");
    }

    static bool writeToContentPackFile(byte[] bytes, string path, string md51, string md52)
    {
        string trial = path + ".new";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(trial, bytes);
            bool valid = Util.CheckValidFileWithMD5(trial, md51, md52);
            if (valid) File.Move(trial, path, overwrite: true); else File.Delete(trial);
            return valid;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException)
        {
            CrashReportToolWrapper.LogHandledException(e);
            return false;
        }
    }

    /// <summary>Unpacks an archive into a folder and deletes it. One whose files would land elsewhere isn't
    /// unpacked at all.</summary>
    static bool extractFile(string archive, string folder)
    {
        try
        {
            using (var zip = ZipFile.OpenRead(archive))
            {
                if (zip.Entries.Any(entry => FileHelpers.FileBelow(folder, entry.FullName) is null))
                    throw new InvalidDataException($"{archive} wants to write outside of its folder.");
                Directory.CreateDirectory(folder);
                zip.ExtractToDirectory(folder, overwriteFiles: true);
            }
            File.Delete(archive);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            CrashReportToolWrapper.LogHandledException(e);
            return false;
        }
    }

    bool saveAssetListJson(string text)
    {
        string path = _downloadTargetFolder + _pathFileListName;
        try { File.WriteAllText(path, text); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            CrashReportToolWrapper.LogHandledException(e);
            return false;
        }
        Log.Info($"##[Info] create {path}");
        return true;
    }

    /// <summary>The text of a list on this device; "" when it isn't there or can't be read.</summary>
    static string ReadList(string path)
    {
        try { return File.Exists(path) ? File.ReadAllText(path) : ""; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            CrashReportToolWrapper.LogHandledException(e);
            return "";
        }
    }

    /// <summary>The version of the last complete patch, or of the build.</summary>
    void getCurPackVersion(out int version)
    {
        version = PatchList.Parse(ReadList(_downloadTargetFolder + _pathFileListName)) is { } list
            ? (int)list.Number("ver")
            : CurrentContentPackVersion.ContentPackVersion;
        Log.Info($"##[info] getCurABVersion {version}");
    }

    static void processLoadPatchList(string text, ref int version, ref List<PatchFileInfo>? list)
    {
        if (PatchList.Parse(text) is not { } json) return;
        version = (int)json.Number("ver");
        if (json.Entries() is { } entries)
            list = [.. entries.Select(e => new PatchFileInfo
            {
                URL = e.Text("URL"), Name = e.Text("NAME"), VERSION = (int)e.Number("VERSION"),
                FL = e.Number("FL"), MD51 = e.Text("MD51"),
                MD52 = e.Text("MD52")
            })];
    }

    static void processLoadLocalPatchList(string path, ref List<PatchFileInfo>? list)
    {
        Log.Info($"##[info] processLoadLocalPatchList - {path}");
        int version = 0;
        processLoadPatchList(ReadList(path), ref version, ref list);
    }

    static void processReadContentPackList(string path, ref List<ContentPackInfo> list)
    {
        if (!File.Exists(path)) return;
        if (PatchList.Parse(ReadList(path)) is not { } json) Log.Info("loadContentPackList Fail");
        else if (json.Entries() is not { } entries) Log.Info("loadContentPackList Array Fail");
        else
            list = [.. entries.Select(e => new ContentPackInfo
            {
                Path = e.Text("AB"), SizeData = e.Number("FL"), Hash = e.Text("HASH"),
                Dependencies = (e["DABs"] as System.Text.Json.Nodes.JsonArray)?.Select(name => name?.ToString() ?? "")
                    .ToList()
            })];
    }
}
