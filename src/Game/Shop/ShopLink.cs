using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>
/// The page of the web that tells more about what is sold. Without a real address nothing leads there.
/// </summary>
static class ShopLink
{
    const int AddressText = 102318;

    static string? Address =>
        DataMgr.Inst.GetStringDescData(AddressText) is { } text && Uri.TryCreate(text, UriKind.Absolute, out var link)
        && link.Scheme is "http" or "https" ? text : null;

    public static bool Exists => Address is not null;
    public static void Open() { if (Address is { } address) GameUIMgr.Inst.OpenLink(address); }
}
