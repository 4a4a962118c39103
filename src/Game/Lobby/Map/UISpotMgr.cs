using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

/// <summary>The places of one field map. It binds them to how far the player is at the shown level,
/// and puts the quests on them.</summary>
public sealed class UISpotMgr : Component
{
    readonly List<UISpot> _spotList = [];
    /// <summary>The ways to the places, in the same order.</summary>
    readonly List<UISpotConnector> _wayList = [];
    public UISpot? CurrentSpot;
    byte _level;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    public List<UISpot> SpotList => _spotList;

    protected override void OnCreate() { foreach (var way in _wayList) way.Execute(); }

    int IdOf(UISpot spot) => _level + spot.SpotID;

    public void OnEnterScene(byte Level)
    {
        _level = Level;
        Guarded(() =>
        {
            for (int i = 0; i < _spotList.Count; i++) Bind(_spotList[i], i < _wayList.Count ? _wayList[i] : null);
        });
        AllSpotCreateIndicator();
    }

    void Bind(UISpot spot, UISpotConnector? way)
    {
        var entry = Player.FindSpot(IdOf(spot));
        if (spot.SpotType == SPOTTYPE.TUTORIAL)
        {
            // it can be visited again at any time
            spot.Node.SetActive(_level == 0);
            if (_level == 0 && DataMgr.Inst.GetSpotData(spot.SpotID) is { } row)
                spot.Init(new() { Data = row, Info = new() { mSpotID = spot.SpotID }, StageID = row.MainStageIndex },
                    this, 0);
        }
        else if (entry is not null)
        {
            entry.StageID = 0;
            spot.Init(entry, this, _level);
        }
        else if (spot.SpotType == SPOTTYPE.SUB) spot.Node.SetActive(false);
        else Log.Warning($"##[Warning][UISpotMgr] Not Find Spot index: {IdOf(spot)}");
        if (way != null) way.Show(entry?.Info is not null);
    }

    /// <summary>Puts every quest on the places where it is offered or wants something.</summary>
    public void AllSpotCreateIndicator() => Guarded(() =>
    {
        foreach (var spot in _spotList) spot.ClearQuestIndicator();
        foreach (var quest in Player.GetQuestListAcceptWithIng())
        {
            if (quest.Data is not { } row) continue;
            if (quest.Info is not { } info) { Mark(row.WhereisSpotIndex, quest, 0); continue; }
            if (row.QuestType == QUESTTYPE.SERIES)
            {
                var next = Array.Find(row.StructOBJECTIVE,
                    goal => !info.mClearStageID.Contains(goal.ObjectiveStageIndex));
                Mark(next.ObjectiveSpotIndex, quest, next.ObjectiveStageIndex);
                continue;
            }
            foreach (var goal in row.StructOBJECTIVE)
            {
                if (goal.ObjectiveSpotIndex == 0) break;
                if (row.QuestGrade != QUESTGRADE.SUB || !info.mClearStageID.Contains(goal.ObjectiveStageIndex))
                    Mark(goal.ObjectiveSpotIndex, quest, goal.ObjectiveStageIndex);
            }
        }
        for (int i = 0; i < _wayList.Count; i++) _wayList[i].Node.SetActive(_spotList[i].Node.ActiveSelf);
    });

    UISpot? SpotOf(int spotIndex) => _spotList.Find(spot => IdOf(spot) == spotIndex);

    void Mark(int spotIndex, QuestInfo_Client quest, int targetStageID)
    {
        if (SpotOf(spotIndex) is { } spot) spot.CreateQuestIndicator(quest, targetStageID);
    }

    public SpotData? GetFirstSpotData() => _spotList.Find(spot => Ids.SpotNumber(spot.SpotID) == 1) is { } first
        ? DataMgr.Inst.GetSpotData(IdOf(first)) : null;

    public void SetCurrSpot(UISpot curspot)
    {
        CurrentSpot = curspot;
        Player.SetCurrSpot(IdOf(curspot));
    }

    /// <summary>The last open place of the road; null while none is open at this level.</summary>
    public UISpot? Furthest() => _spotList.FindLast(
        spot => Player.FindSpot(IdOf(spot)) is { Info: not null, Data.SpotType: var type } && Player.IsMainSpot(type));

    /// <summary>The first battle that waits to be won; null when all open ones are.</summary>
    public UISpot? NextBattle() => _spotList.Find(spot =>
        Player.FindSpot(IdOf(spot)) is { Info.mClearLevel: 0, Data.SpotType: var type } && Player.IsMainSpot(type));
    /// <summary>The first place at which the story goes on.</summary>
    public UISpot? Storyteller() => _spotList.Find(spot => spot.HasStory);
    /// <summary>Where the player is; null when that isn't on this map.</summary>
    public UISpot? Current() => Player.GetCurrSpot() is { Data.Index: var id } ? SpotOf(id) : null;

    /// <summary>Opens the way to a new place by a share; the place stands at its end.</summary>
    public void Reveal(UISpot spot, float share)
    {
        if (_spotList.IndexOf(spot) is var at && at < _wayList.Count) _wayList[at].Show(true, share);
        spot.Node.LocalScale = share < 1 ? Vector3.Zero : Vector3.One;
    }

    /// <summary>Lets all places hear taps, or none.</summary>
    public void SetActiveSpotAll(bool active)
    {
        foreach (var spot in _spotList)
            foreach (var area in spot.Node.GetComponentsInChildren<TouchArea>(includeInactive: true))
                area.Enabled = active;
    }

    UISpot? Required(int spotIndex)
    {
        if (spotIndex == 0) return null;
        var spot = SpotOf(spotIndex);
        if (spot == null) Log.Error($"##[Error]Not Find Spot Index : {spotIndex}");
        return spot;
    }

    public void openSpot(int spotIndex)
    {
        if (Required(spotIndex) is not null) Player.SetSpotClearLevel(spotIndex, 0, 0);
    }
    public void ReleaseLockSpot(int spotIndex) { if (Required(spotIndex) is { } spot) spot.IsLock = false; }
}
