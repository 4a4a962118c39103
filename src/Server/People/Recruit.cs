namespace Brightmere.Server;

/// <summary>A hero as players have them at a level, for battles that nobody's account takes part in.</summary>
public static class Recruit
{
    public static Player Make(DataMgr data, CHARACTERCLASS who, int level, int seed)
    {
        var account = new World(new() { Data = data, Seed = seed }, new(folder: null)).Create("");
        var hero = account.As(data.GetPCData(who)!.Index);
        Townsfolk.Train(hero, level);
        return hero;
    }
}
