using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>A notice about something that the player may do from now on: a part of the game that a victory has opened,
/// or a region to scout.</summary>
public sealed class OpenContentDetailInfo
{
    const int CanBeScouted = 106022, Scouting = 106021, FirstTitle = 106032, ToContent = 5, InTown = 106050,
        Challenge = 5614, Adventure = 5201;

    public string Title = "", Content = "";
    /// <summary>Which part of the game has opened; Max for a region to scout.</summary>
    public FORMULA Formula = FORMULA.Max;
    readonly List<(NEWS Kind, long Id)> tells = [];

    /// <summary>What the player's victories have opened so far, in the order in which it is told.</summary>
    internal static IEnumerable<(NEWS Kind, long Id)> All
    {
        get
        {
            foreach (var part in (FORMULA[])[FORMULA.OPEN_GAMBLEHAMMER, FORMULA.OPEN_SEARCH, FORMULA.OPEN_DUNGEON,
                FORMULA.OPEN_TOWER, FORMULA.OPEN_ARENA])
                if (!GlobalFunction.IsLockContent(part)) yield return (NEWS.CONTENT, (long)part);
            foreach (var area in DataMgr.Inst._searchDataTable)
                if (DataMgr.Inst.GetStageDataBySearchRegion(area.Index) is { } stage
                    && DataMgr.Inst.GetSpotDataByStage(stage.Index) is { } spot
                    && GameMgr.Inst.UserInfo.GetSpotClearStateByIndex(spot.Index))
                    yield return (NEWS.AREA, area.Index);
        }
    }

    /// <summary>What is open and the player hasn't been told.</summary>
    public static List<OpenContentDetailInfo> Untold()
    {
        var notices = new List<OpenContentDetailInfo>();
        foreach (var (kind, id) in All)
        {
            if (!UIBadgeMgr.Inst.IsUnseen(kind, id)) continue;
            // the first region comes with scouting itself, in one notice
            var notice = kind == NEWS.AREA ? notices.Find(told => told.Formula == FORMULA.OPEN_SEARCH) : null;
            if (notice is null) notices.Add(notice = kind == NEWS.CONTENT ? OfPart((FORMULA)id) : new());
            if (kind == NEWS.AREA) notice.AddArea((int)id);
            notice.tells.Add((kind, id));
        }
        return notices;
    }

    void AddArea(int area)
    {
        string scouted = Words.Format(CanBeScouted, Words.Of(area));
        if (Title == "") (Title, Content) = (Words.Of(Scouting), scouted); else Content += "\n" + scouted;
    }

    /// <summary>The player knows of it from now on; a part of the game glows until he has been there.</summary>
    public void See()
    {
        var news = UIBadgeMgr.Inst;
        foreach (var (kind, id) in tells) news.See(kind, id);
        if (Formula != FORMULA.Max) news.AddNewOpenContentID(Formula);
        if (Formula == FORMULA.OPEN_SEARCH) news.AddNewOpenContentID(FORMULA.Max);
    }

    public void Show(DefaultDelegate? closed)
    {
        See();
        GameUIMgr.Inst.ShowUITooltipOpenContent(Title, Content, closed);
    }

    static OpenContentDetailInfo OfPart(FORMULA part)
    {
        int title = FirstTitle + (part - FORMULA.OPEN_SEARCH);
        // the hammer lies beside the loot, and has a lesson of its own
        int menu = part is FORMULA.OPEN_TOWER or FORMULA.OPEN_ARENA ? Challenge : Adventure;
        string where = part == FORMULA.OPEN_GAMBLEHAMMER ? "" : "\n" + Words.Format(InTown, Words.Of(menu));
        return new() { Formula = part, Title = Words.Of(title), Content = Words.Of(title + ToContent) + where };
    }
}
