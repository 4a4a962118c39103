/*
 * Runs the game's patching against a local web fixture: reading the list, fetching, checking,
 * unpacking and trying again. A test fills web.Files, publishes a list through Offer and calls
 * Patch, which drives PatchMgr to its end and returns the names fetched. Unpacked files land in
 * contentpacks under a temporary folder, which the constructor sets in Preferences before any
 * patch starts. The last test uses the same fixture to tell the player's country.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game.Tests;

public sealed class PatchTests : PlayerTest
{
    readonly string folder = Directory.CreateTempSubdirectory("patch").FullName;
    readonly WebFixture web = new();
    string Downloads => Path.Combine(folder, "contentpacks");

    public PatchTests()
    {
        Preferences.SetString("dataFolderPath", folder);
        GlobalConst.PatchURL = web.Address;
        // nobody answers: what the game server would be told waits
        NetModule.NET().setDirectConnect(true);
    }

    public override void Dispose()
    {
        base.Dispose();
        web.Dispose();
        Preferences.DeleteAll();
        Directory.Delete(folder, recursive: true);
    }

    static byte[] Zip(string name, string text)
    {
        using var stream = new MemoryStream();
        // A zip's directory is written when the archive is closed, so this using must end before
        // ToArray; otherwise the bytes would be an incomplete file.
        using (var zip = new ZipArchive(stream, ZipArchiveMode.Create))
        using (var entry = zip.CreateEntry(name).Open()) entry.Write(Encoding.UTF8.GetBytes(text));
        return stream.ToArray();
    }

    /// <summary>
    /// Length and MD5 come from the bytes given here, not from what the fixture sends, so a test
    /// can list one file and deliver another.
    /// </summary>
    static string Entry(string url, string name, byte[] file) => $$"""
        {"URL":"{{url}}","NAME":"{{name}}","VERSION":1,"FL":{{file.Length}},
        "MD51":"{{Convert.ToHexStringLower(MD5.HashData(file))}}","MD52":""}
        """;
    void Offer(params string[] entries) => web.Files["AssetList.json"] =
        _ => Encoding.UTF8.GetBytes($$"""{"ver":565,"list":[{{string.Join(",", entries)}}]}""");

    /// <summary>Runs a whole patch; the player agrees to all. Gives what was downloaded.</summary>
    string[] Patch()
    {
        web.Asked.Clear();
        bool ended = false;
        PatchMgr.Inst.StartPatch(null, (_, _) => { }, () => ended = true);
        Frames(20);
        RunUntil(() =>
        {
            // Sent again at each check until the patch ends, so the answer is there whenever the
            // question comes.
            if (!ended) PatchMgr.Inst.Node.Send("resultStartDownload", MSGBOX_RESULT.YES);
            return ended;
        }, "the patch's end");
        // The lists are fetched on every run and would hide whether any pack was, so they are left
        // out.
        return [.. web.Asked.Where(name => !name.EndsWith(".json"))];
    }

    string? Read(string file) =>
        File.Exists(Path.Combine(Downloads, file)) ? File.ReadAllText(Path.Combine(Downloads, file)) : null;

    [Fact]
    public void Files_are_used_only_when_they_arrived_whole_and_are_fetched_once()
    {
        byte[] good = Zip("moon.txt", "full"), shaky = Zip("tide.txt", "low");
        web.Files["good.zip"] = _ => good;
        // The argument is how often the file was asked for before: two requests get three wrong
        // bytes and the third gets the real file, hence three fetches in the result.
        web.Files["shaky.zip"] = before => before < 2 ? [1, 2, 3] : shaky;
        Offer(Entry("a/b", "good.zip", good), Entry("c", "shaky.zip", shaky));
        Assert.Equal(["good.zip", "shaky.zip", "shaky.zip", "shaky.zip"], Patch());
        Assert.Equal(("full", "low"), (Read("a/b/moon.txt"), Read("c/tide.txt")));
        Assert.Empty(Directory.GetFiles(Downloads, "*.zip*"));
        Assert.Empty(Patch());

        byte[] better = Zip("moon.txt", "new!!");
        web.Files["good.zip"] = _ => better;
        Offer(Entry("a/b", "good.zip", better), Entry("c", "shaky.zip", shaky));
        // Only the pack whose length and MD5 changed is fetched. VERSION is 1 in both lists, so it
        // can't be what gave the change away.
        Assert.Equal(["good.zip"], Patch());
        Assert.Equal("new!!", Read("a/b/moon.txt"));
    }

    [Fact]
    public void Damaged_and_hostile_files_leave_no_trace()
    {
        GameLoop.Strict = false;
        byte[] good = Zip("moon.txt", "full"), escaping = Zip("../../outside.txt", "gotcha");
        web.Files["damaged.zip"] = _ => [1, 2, 3];
        web.Files["escaping.zip"] = _ => escaping;
        web.Files["GameData.bytes"] = _ => [4, 5, 6];
        web.Files["gamedata_version.json"] = _ => Encoding.UTF8.GetBytes($$"""
            {"gamedata_version":9,"gamedata_md5":"{{new string('0', 32)}}","stringdata_version":0,"stringdata_md5":""}
            """);
        // The first entry has the hash of another file, so its bytes can't match. The second
        // matches but holds an entry that climbs out of its folder, and the last two climb out
        // through their URL or NAME.
        Offer(Entry("a", "damaged.zip", good), Entry("b", "escaping.zip", escaping), Entry("../..", "good.zip", good),
            Entry("c", "../good.zip", good));
        string[] asked = Patch();
        // A file that fails its check is fetched three times in all. The escaping archive arrives
        // as listed, so it is fetched once.
        Assert.Equal((3, 1, 3), (asked.Count(name => name == "damaged.zip"),
            asked.Count(name => name == "escaping.zip"), asked.Count(name => name == "GameData.bytes")));
        Assert.Equal(["escaping.zip"],
            Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Select(Path.GetFileName));
        // Unpacked in contentpacks/b, the entry would land in the test's folder, which the check
        // above covers; unpacked in contentpacks itself, it would land here, one level higher.
        Assert.False(File.Exists(Path.Combine(folder, "../outside.txt")));
        // an incomplete patch is tried again the next time
        Assert.Contains("damaged.zip", Patch());
    }

    [Fact]
    public void A_list_that_cant_be_kept_is_fetched_again_and_stops_nobody()
    {
        GameLoop.Strict = false;
        byte[] good = Zip("moon.txt", "full");
        web.Files["good.zip"] = _ => good;
        Offer(Entry("a", "good.zip", good));
        // A directory in the list's place keeps the file from being written. The pack is still
        // unpacked, but with no list kept the next run fetches it again.
        Directory.CreateDirectory(Path.Combine(Downloads, "AssetList.json"));
        Assert.Equal(["good.zip"], Patch());
        Assert.Equal("full", Read("a/moon.txt"));
        Assert.Equal(["good.zip"], Patch());
    }

    [Theory]
    [InlineData("KR", DeviceLanguage.Korean, "AS")]
    [InlineData("BR", DeviceLanguage.English, "SA")]
    [InlineData("kr", DeviceLanguage.English, "AS")]
    [InlineData("AQ", DeviceLanguage.English, "AN")]
    public void The_country_gives_the_first_language(string country, DeviceLanguage language, string continent)
    {
        web.Files["api/v1"] = _ =>
            Encoding.UTF8.GetBytes($$"""{"ip":"10.0.0.1","location":{"country":"{{country}}","lat":37.5},"isp":"x"}""");
        GeoInfo.Server = web.Address.TrimEnd('/');
        var geo = new GeoInfo();
        // Before any answer has come, the language is English.
        Assert.Equal(DeviceLanguage.English, geo.GetSystemLanguageCodeByCountryCode());
        var asking = GameMgr.Inst.GMStartRoutine(geo.RequestGeoInfo())!.Value;
        // The request runs as a routine over the frames, so the country can be read only once it
        // has ended.
        RunUntil(() => asking.Ended);
        // The country code comes back as it was sent. For "kr" the continent is still found, but
        // the language is English, whereas "KR" gives Korean.
        Assert.Equal((country, language, continent),
            (geo.GetCountryCode(), geo.GetSystemLanguageCodeByCountryCode(), geo.GetContinentCode()));
    }
}
