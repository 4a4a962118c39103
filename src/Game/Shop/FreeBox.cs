namespace Brightmere.Game;

/// <summary>The box that can be opened for nothing now and then, and the mark that tells of it.</summary>
static class FreeBox
{
    const int Box = 30000002, MarkText = 105062;

    /// <summary>Whether it can be opened for nothing now; null when nobody knows. A failure is told.</summary>
    public static bool? Waits()
    {
        var offers = NetModule.Shop_GetGachaItemInfo();
        if (!NetModule.CheckResult(offers)) return offers is null ? null : false;
        return offers!.mGachaList.Find(offer => offer.mGachaItemID == Box) is { } free
            ? free.mRemainFreeTime < 1 : null;
    }

    /// <summary>Shows or hides the mark, given by its words; their parent is the whole of it.</summary>
    public static void Mark(ExLabel words, bool show)
    {
        words.Node.Parent!.SetActive(show);
        if (show) words.ChangeStringID(MarkText);
    }
}
