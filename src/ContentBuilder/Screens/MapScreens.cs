/*
 * Writes one XML template per region: the painted land, drifting clouds, the ways as rows of
 * marks, and the places. Build runs through the regions and saves what Map returns. Map projects
 * ground points through its local At, so everything placed on the land shares one coordinate
 * system with the origin in the middle of the picture. Marks spreads points along a projected way,
 * and Spot and Use wrap the results in template references. Place numbers are counted while
 * walking recipe.Spots, so the order of that array decides names and ids.
 */
using System.Globalization;
using System.Xml.Linq;
using Brightmere.GameData;
using SkiaSharp;
using static Brightmere.ContentBuilder.Markup;

namespace Brightmere.ContentBuilder.Screens;

using Pictures;

/// <summary>The templates of the field maps: where each region's places and ways lie on its painted land.
/// How they look stands in UI/Controls/Map.</summary>
public static class MapScreens
{
    /// <summary>The land is shown larger than the screen.</summary>
    const float Zoom = 1.35f;
    /// <summary>How far beyond the land the view can go, over clouds, and what a pull shows of them then.</summary>
    const float Beyond = 110, Shore = 30;
    /// <summary>The length of a mark on the way, and how much room the places leave for them.</summary>
    const float Step = 22, Foot = 34;
    /// <summary>Bridges rise above the water.</summary>
    const float Arch = 8;
    const string Controls = "UI/Controls/Map/";

    public static readonly ContentStep Build = new("map screens", output =>
    {
        // Regions count from 1 here and in the ids, while Regions.All counts from 0; Map takes the
        // one off again.
        for (int region = 1; region <= Regions.All.Length; region++)
        {
            var theme = RoadTables.Theme(region);
            output.Write($"UI/Lobby/Popup/UImap{theme}.xml", stream => new XDocument(Map(region, theme)).Save(stream));
        }
    })
    { Weight = 3 };

    static XElement Map(int region, THEME theme)
    {
        var recipe = Regions.All[region - 1]();
        var land = new Land(recipe, 0.5f);
        // Turns a ground point into template units: the middle of the land becomes 0, 0, y points
        // up instead of down, and the result is zoomed.
        SKPoint At(SKPoint ground)
        {
            var p = land.Screen(ground.X, ground.Y);
            // The lift is the full Arch at a shore value of 0 or below and fades to nothing at 9;
            // a value of 4.5 gives 4 units, which the zoom makes 5.4.
            float bridge = Arch * Math.Clamp(1 - land.Shore(ground.X, ground.Y) / 9, 0, 1);
            return new((p.X - Land.Wide / 2) * Zoom, (Land.Tall / 2 - p.Y + bridge) * Zoom);
        }

        var ways = E("Panel", ("name", "ways"), ("depth", 12));
        var spots = new List<XElement>();
        // Both counters are raised before use, so road places get 1, 2, 3 and side places 21, 22,
        // 23. More than 20 road places in a region would run into the side numbers.
        int side = 20, road = 0;
        for (int i = 0; i < recipe.Spots.Length; i++)
        {
            var (spot, place) = (recipe.Spots[i], At(new(recipe.Spots[i].X, recipe.Spots[i].Y)));
            if (spot.Kind == SpotKind.City)
            {
                // The title ids follow the order of the regions: region 1 takes LERAD itself,
                // region 2 the value after it.
                spots.Add(Use("City", "_btnCity", "city", place, ("text-id", (int)THEME.LERAD + region - 1),
                    ("on-click", "UIMap.OnClick_City")));
                // A city has no way leading to it and uses up no number.
                continue;
            }
            int number = spot.From < 0 ? ++road : ++side;
            // A road place picks its leg by its index in Spots less one, not by its road number,
            // so moving an entry changes which leg it gets.
            var line = spot.From < 0 ? Trails.Leg(recipe, i - 1) : Trails.Side(recipe, i);
            // The line is projected before the marks are set, which keeps their gaps even on the
            // screen rather than on the ground. The place itself is added as the last point, so
            // the marks stop short of it.
            ways.Add(E("Use", ("template", Controls + "Way"), ("ref", "_wayList"), ("name", $"way{number}"),
                Marks([.. line.Select(At), place]).Select(p => E("Node", ("ref", "_spot"), X(p), Y(p)))));
            spots.Add(Spot(region, number, place, spot.Kind switch
            {
                SpotKind.Elite => SPOTTYPE.ELITE,
                SpotKind.Boss => SPOTTYPE.BOSS,
                SpotKind.Gold => SPOTTYPE.MAIN_GOLD,
                SpotKind.Experience => SPOTTYPE.MAIN_EXP,
                SpotKind.Side => SPOTTYPE.SUB,
                _ => SPOTTYPE.MAIN
            }));
        }
        // Number 0 is free because both counters start above it; this spot stands apart from the
        // recipe and gets no way.
        if (region == 1) spots.Add(Spot(region, 0, At(new(972, 590)), SPOTTYPE.TUTORIAL));

        float wide = Land.Wide * Zoom, tall = Land.Tall * Zoom;
        // The extra size goes to width and height alike, so the picture grows evenly around its
        // centre; for a margin on both sides pass it twice, as the clouds do.
        XElement Painted(string name, float more = 0) =>
            E("Picture", ("ref", "_sprBackGround"), ("name", name), ("width", Number(wide + more)),
                ("height", Number(tall + more)));
        // Depth 11 lies between the view's 10 and the ways' 12. The drift spans 32 units across
        // and 8 up and down, and PingPong brings it back the same way, so there is no jump.
        var sky = E("Panel", ("name", "sky"), ("depth", 11),
            ("TweenPosition.from", "-16 4 0"), ("TweenPosition.to", "16 -4 0"), ("TweenPosition.duration", 24),
            ("TweenPosition.ease", "InOut"), ("TweenPosition.loop", "PingPong"),
            Painted("clouds", 2 * MapFiles.Sky * Zoom),
            E("Fireflies", ("ref", "_lights"), ("count", 70), ("color", recipe.Glimmer),
                ("width", wide), ("height", tall)));
        // The scrollable land is the picture plus Beyond on both sides, 220 more than its zoomed
        // width and height.
        return E("UIMap", ("_theme", theme), ("_pictures", recipe.Name),
            E("Node", ("name", "whole"),
                E("MapView", ("ref", "_view"), ("name", "land"), ("way", "Both"),
                    ("Panel.depth", 10), ("Panel.fade-out", 0.3),
                    ("Land", $"{Number(wide + 2 * Beyond)} {Number(tall + 2 * Beyond)}"), ("Shore", Shore),
                    Painted("ground"),
                    sky,
                    E("UISpotMgr", ("ref", "_spotMgr"), ("name", "places"), ("Panel.depth", 13), ways, spots))),
            E("Use", ("template", Controls + "AreaName"), ("ref", "_areaName")),
            E("Use", ("template", Controls + "NewRoad"), ("ref", "_openNextArea"),
                E("ExLabel", ("ref", "_lblOpenNextArea"), ("style", "display"), ("width", 760), ("depth", 3))));
    }

    /// <summary>
    /// One id serves as the spot's index and as the text id of its title, so both have to change
    /// together.
    /// </summary>
    static XElement Spot(int region, int number, SKPoint place, SPOTTYPE type) =>
        Use(type is SPOTTYPE.SUB or SPOTTYPE.TUTORIAL ? "SideSpot" : "Spot", "_spotList", $"spot{number}", place,
            ("_index", Ids.Spot(region, number)), ("_type", type),
            E("Label", ("ref", "_lblSpotTitle"), ("style", "map-place"), ("text-id", Ids.Spot(region, number))));

    /// <summary>
    /// Expects a place already projected by At; raw ground coordinates would land far off.
    /// </summary>
    static XElement Use(string template, string field, string name, SKPoint place, params object[] more) =>
        E("Use", [("template", Controls + template), ("ref", field), ("name", name), X(place), Y(place), .. more]);

    static (string, string) X(SKPoint p) => ("x", Number(p.X));
    static (string, string) Y(SKPoint p) => ("y", Number(p.Y));
    /// <summary>
    /// At most one decimal, and a point as separator whatever the machine's language: 12.34 becomes
    /// 12.3 and 5 stays 5.
    /// </summary>
    static string Number(float value) => value.ToString("0.#", CultureInfo.InvariantCulture);

    /// <summary>Points at even distances along a line, without its ends, which lie under the places.</summary>
    static List<SKPoint> Marks(List<SKPoint> line)
    {
        float length = 0;
        for (int i = 1; i < line.Count; i++) length += SKPoint.Distance(line[i - 1], line[i]);
        // The room between the two feet is cut into whole steps of about Step. A length of 190
        // leaves 122, which rounds to 6 steps of 20.3 and so 7 marks. At least one step keeps the
        // division below from meeting zero.
        int steps = Math.Max(1, (int)MathF.Round((length - 2 * Foot) / Step));
        float step = (length - 2 * Foot) / steps, next = Foot, passed = 0;
        var points = new List<SKPoint>();
        for (int i = 1; i < line.Count; i++)
        {
            float leg = SKPoint.Distance(line[i - 1], line[i]);
            // The next distance carries over from leg to leg, so the spacing runs on around
            // corners. The cap of steps + 1 marks keeps the row from going on into the last foot;
            // the small tolerance lets a mark that falls on a corner count to the leg ending
            // there.
            for (; points.Count <= steps && next <= passed + leg + 0.01f; next += step)
            {
                // A leg without length, from a repeated point, would divide by zero.
                float share = leg > 0 ? (next - passed) / leg : 0;
                points.Add(new(line[i - 1].X + (line[i].X - line[i - 1].X) * share,
                    line[i - 1].Y + (line[i].Y - line[i - 1].Y) * share));
            }
            passed += leg;
        }
        return points;
    }
}
