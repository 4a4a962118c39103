namespace Brightmere.Server.State;

/// <summary>How far one character has come: open spots with their stars, quests, lessons.</summary>
public sealed class Journey
{
    public const byte Accepted = QuestInfo.Accepted, Completed = QuestInfo.Completed, Finished = QuestInfo.Finished;

    public List<SpotInfo> Spots = [];
    public List<QuestInfo> Quests = [];
    public List<int> Lessons = [];
    /// <summary>The star total of the last gift that was taken.</summary>
    public int StarGift;

    public int Stars => Spots.Sum(spot => spot.mClearLevel);
    public SpotInfo? Spot(int id) => Spots.Find(spot => spot.mSpotID == id);
    public QuestInfo? Quest(int id) => Quests.Find(quest => quest.mQuestID == id);

    /// <summary>True when the spot was still closed.</summary>
    public bool Open(int spot)
    {
        if (spot == 0 || Spot(spot) is not null) return false;
        Spots.Add(new() { mSpotID = spot });
        return true;
    }
}
