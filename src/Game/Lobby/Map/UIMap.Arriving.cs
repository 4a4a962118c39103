using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

// How a map greets the player: it shows where to go next, and lets a road that has just opened run to its new place.
public sealed partial class UIMap
{
    const float Look = 0.5f, Walk = 0.7f;

    /// <summary>Shows the place to which something has led the player, rather than his next battle.</summary>
    public void ShowCurrentPlace()
    {
        if (_spotMgr.Current() is { } here) _view.LookAt(InSight(here), glide: true);
    }

    /// <summary>Where to look to see a place, and between the menus also the quests around it and the city. What is too
    /// far away stays out of sight.</summary>
    Vector3 InSight(UISpot place)
    {
        const float needed = 10_000, quest = 500, city = 200, name = 100;
        var sights = new List<MapView.Sight> { new(place.Node.LocalPosition, new(-90, -75, 180, 140), needed) };
        foreach (var spot in _spotMgr.SpotList)
        {
            if (!spot.HasQuest) continue;
            sights.Add(new(spot.Node.LocalPosition, new(-50, -185, 100, 215), quest));
            sights.Add(new(spot.Node.LocalPosition, new(-75, 33, 150, 27), name));
        }
        sights.Add(new(_btnCity.Node.LocalPosition, new(-60, -40, 120, 105), city));
        return _view.Best(place.Node.LocalPosition, sights);
    }

    /// <summary>Where the road goes on: the next battle, or who tells the story before all others, or where the
    /// player is. Where nobody has been yet, it begins at the first place.</summary>
    UISpot Ahead()
    {
        foreach (var spot in (ReadOnlySpan<UISpot?>)[_spotMgr.NextBattle(), _spotMgr.Storyteller(), _spotMgr.Current()])
            if (spot != null) return spot;
        return _spotMgr.SpotList[0];
    }

    IEnumerator<Wait> Arrive()
    {
        _view.LookAt(InSight(Ahead()), glide: false);
        // a place that was won elsewhere is no news
        var fresh = _spotMgr.SpotList.FindAll(spot => !spot.IsLock
            && spot.GetSpotClient() is { Info.mClearLevel: 0, Data: var row }
            && Player.IsMainSpot(row.SpotType) && UIBadgeMgr.Inst.IsUnseen(NEWS.SPOT, row.Index));
        if (fresh.Count == 0) yield break;
        foreach (var spot in fresh) _spotMgr.Reveal(spot, 0);
        // not behind popups
        for (float quiet = 0; quiet < Look; quiet = GameUIMgr.IsLoading || LobbyMgr.Inst.IsExistOpenPopup() ? 0
            : quiet + Clock.SmoothDelta)
            yield return Wait.Frame;
        foreach (var spot in fresh)
        {
            UIBadgeMgr.Inst.See(NEWS.SPOT, spot.GetSpotClient()!.Data.Index);
            _view.LookAt(InSight(spot), glide: true);
            for (float passed = 0; passed < Walk; passed += Clock.SmoothDelta)
            {
                _spotMgr.Reveal(spot, passed / Walk);
                yield return Wait.Frame;
            }
            _spotMgr.Reveal(spot, 1);
            spot.Arrive();
        }
    }
}
