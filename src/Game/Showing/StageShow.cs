using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Plays a battle alone, by the name of its rooms, with a hero of any class and level who needs no account.</summary>
public static class StageShow
{
    /// <summary>The hero: "--class Reaper --level 20". Level 0 is that of the monsters.</summary>
    public static CHARACTERCLASS Class { get; set; } = CHARACTERCLASS.LAMBAST;
    public static int Level { get; set; }
    /// <summary>Levels above the monsters, in place of equipment.</summary>
    public static int Boost { get; set; }

    public static void Register()
    {
        foreach (string path in Resources.List("StageRoom/")) Showcase.Add("stage/" + path["StageRoom/".Length..], _ => Open(path));
    }

    static void Open(string path)
    {
        string name = path["StageRoom/".Length..];
        var row = DataMgr.Inst._stageDataTable.Find(stage => stage.Template_Name == name);
        GameMgr.IsExist = true;
        Scenes.Load(row?.BackGroundScene_Name ?? "forest-1");
        var rooms = Resources.Load<Template>(path)!.Instantiate().GetComponent<StageRoomMgr>()!;
        Enter(Class, Level > 0 ? Level : Math.Clamp(rooms.GetCommonNPCLevel() + Boost, 1, 98), row?.Index ?? 0);
        var game = GameMgr.Inst;
        game.StageType = name switch
        {
            "arena" or "mine" => STAGE_TYPE.PVP_PERSONAL,
            _ when name.StartsWith("warband-") => name.EndsWith("-boss") ? STAGE_TYPE.CorpsBattleBoss : STAGE_TYPE.CorpsBattle,
            _ when name.StartsWith("dream-") => STAGE_TYPE.WorldBoss,
            _ when name.StartsWith("tower-") => STAGE_TYPE.InfiniteTower,
            _ => STAGE_TYPE.Normal
        };
        if (DataMgr.Inst._corpsBattleDataTable.Find(battle => battle.StageIndex_Corps == row?.Index || battle.StageIndex_Boss == row?.Index) is { } warband)
            game.CorpsBattleIndex = warband.Index;
        if (DataMgr.Inst._worldBossDataTable.Find(dream => dream.Template_Name == name) is { } boss)
            (game.WorldBossID, game.WorldBossFullHP, game.WorldBossHP) = (boss.Index, boss.BossHP, boss.BossHP);
        (game.IsPVPEnemyBOT, game.PVPBotCharInfo) = (true, new() { Nickname = "Echo", CharClass = CHARACTERCLASS.REAPER, Level = Math.Max(1, Level),
            SpecialSkillIndex = SkillsOf(CHARACTERCLASS.REAPER).First() });
    }

    static IEnumerable<int> SkillsOf(CHARACTERCLASS charClass) => DataMgr.Inst.GetAllActiveSkillData(charClass, SKILLTYPE.SPECIAL, true).Select(skill => skill.Index);

    /// <summary>Makes a player with one character who is about to enter a stage.</summary>
    public static void Enter(CHARACTERCLASS charClass, int level, int stage)
    {
        var player = GameMgr.Inst.UserInfo;
        var row = DataMgr.Inst.GetPCData(charClass) ?? throw new InvalidDataException($"There is no class {charClass}.");
        player.MySpace = MYSPACE.InGame;
        player.BaseInfo = new() { mName = "Rosa", mActivePCID = row.Index };
        player.SetCharacterList([new() { mCharID = row.Index, mLevel = (short)level }]);
        player.PresetInfo = new() { mPresetList = [new() { mActiveSkillID = [.. SkillsOf(charClass).Take(2)] }] };
        var spot = DataMgr.Inst._spotDataTable.Find(spot => spot.MainStageIndex == stage) ?? DataMgr.Inst._spotDataTable.Find(spot => spot.SpotType == SPOTTYPE.MAIN)!;
        player.SetCurrSpot(new SpotInfo_Client { Data = spot, StageID = spot.MainStageIndex });
    }
}
