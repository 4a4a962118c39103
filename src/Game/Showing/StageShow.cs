using System.Text.Json;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>A hero as he was at one moment.</summary>
public sealed record Champion(int Character, int Level, PresetInfo Worn, List<ItemInfo_Equip> Equipment)
{
    static readonly JsonSerializerOptions whole = new() { IncludeFields = true };

    public static Champion Of(Player player) => JsonSerializer.Deserialize<Champion>(
        JsonSerializer.Serialize(new Champion(player.Character, player.Level, player.Hero.Worn, [.. player.WornPieces]),
            whole), whole)!;
}

/// <summary>Plays a battle alone, by the name of its rooms, with a hero of any class and level who
/// needs no account.</summary>
public static class StageShow
{
    /// <summary>The hero: "--class Reaper --level 20". Level 0 is that of the monsters.</summary>
    public static CHARACTERCLASS Class { get; set; } = CHARACTERCLASS.LAMBAST;
    public static int Level { get; set; }
    /// <summary>Whom he meets in a duel: an equal, unless the rival has a level of his own.</summary>
    public static CHARACTERCLASS Rival { get; set; } = CHARACTERCLASS.REAPER;
    public static int RivalLevel { get; set; }
    /// <summary>Whom he met last.</summary>
    public static Player? Opponent { get; private set; }
    /// <summary>A certain hero who takes the place of the usual one.</summary>
    public static Champion? Champion { get; set; }

    /// <summary>The hero's level where the monsters have none, as in an arena.</summary>
    const int Usual = 30;

    public static void Register()
    {
        foreach (string path in Resources.List("StageRoom/"))
            Showcase.Add("stage/" + path["StageRoom/".Length..], _ => Open(path));
    }

    static void Open(string path)
    {
        string name = path["StageRoom/".Length..];
        string road = name.Replace("-lair", ""); // a lair is the end of a road
        var row = DataMgr.Inst._stageDataTable.Find(stage => stage.Template_Name == road);
        var game = GameMgr.Inst;
        GameMgr.IsExist = true;
        string? place = null;
        game.StageType = StageMode.All.FirstOrDefault(mode => (place = mode.Rehearse(name)) is not null)?.Type
            ?? STAGE_TYPE.Normal;
        Scenes.Load(place ?? row?.BackGroundScene_Name ?? "forest-1");
        var rooms = Resources.Load<Template>(path)!.Instantiate().GetComponent<StageRoomMgr>()!;
        int level = Math.Min(Recruit.Finest,
            Level > 0 ? Level : rooms.GetCommonNPCLevel() is > 0 and var theirs ? theirs : Usual);
        Enter(Champion ?? Champion.Of(Recruit.Make(DataMgr.Inst, Class, level, RandomNumber.Inst.Next(0, 999))),
            row?.Index ?? 0);
        Opponent = Recruit.Make(DataMgr.Inst, Rival, RivalLevel > 0 ? RivalLevel : level,
            RandomNumber.Inst.Next(0, 999));
        (game.IsPVPEnemyBOT, game.PVPEnemyCharInfo) = (false, Opponent.Profile);
        game.PVPEnemyCharInfo.mUserName = "Echo";
    }

    /// <summary>Makes a player who is about to enter a stage with one character.</summary>
    static void Enter(Champion hero, int stage)
    {
        var player = GameMgr.Inst.UserInfo;
        player.MySpace = MYSPACE.InGame;
        player.BaseInfo = new() { mName = "Rosa", mActivePCID = hero.Character };
        player.GetItemMgr().Reset();
        player.GetItemMgr().AddListItem_Equip(hero.Equipment);
        player.PresetInfo = new() { mPresetList = [hero.Worn] };
        player.SetCharacterList(
            [new() { mCharID = hero.Character, mLevel = (short)hero.Level, mUseMaskID = hero.Worn.mMaskID,
                mCostumeID = hero.Worn.mCostumeID,
                mExp = DataMgr.Inst.GetExpData(hero.Level)?.Accumulate_EXP ?? 0 }]);
        var spot = DataMgr.Inst._spotDataTable.Find(spot => spot.MainStageIndex == stage)
            ?? DataMgr.Inst._spotDataTable.Find(spot => spot.SpotType == SPOTTYPE.MAIN)!;
        if (spot.SpotType != SPOTTYPE.TUTORIAL) GameUIMgr.Inst.FinishAllLessons();
        player.SetCurrSpot(new SpotInfo_Client
        {
            Data = spot, StageID = stage != 0 ? stage : spot.MainStageIndex,
            Info = new() { mSpotID = spot.Index }, IsPractice = true
        });
    }
}
