namespace Brightmere.Server.State;

/// <summary>The equipment of one character, worn or not.</summary>
public sealed class Gear
{
    public List<ItemInfo_Equip> Pieces = [];

    public ItemInfo_Equip? Find(long index) => Pieces.Find(piece => piece.mIdx == index);
}
