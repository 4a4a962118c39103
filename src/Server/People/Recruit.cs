namespace Brightmere.Server;

/// <summary>A hero as players have them at a level, for battles that nobody's account takes part in.</summary>
public static class Recruit
{
    public static Player Make(DataMgr data, CHARACTERCLASS who, int level, int seed)
    {
        var account = new World(new() { Data = data, Seed = seed }, new(folder: null)).Create("");
        var hero = account.As(data.GetPCData(who)!.Index);
        Residents.Train(hero, level, taste: seed);
        // new equipment comes every seven levels; until then one raises what one has
        float raised = 0.25f + 0.6f * ((level + 6) % 7) / 6;
        foreach (var piece in hero.WornPieces.Select(hero.Join))
            piece.ItemInfo.mExp = GlobalFunction.GetItemEnhanceExpByLevel(piece.StarLevel,
                Math.Max(1, (int)(piece.EnhanceMaxLevel * raised)), data);
        return hero;
    }
}
