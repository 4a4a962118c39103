namespace Brightmere.GameData;

/// <summary>A row of a table. Callers of the data store treat the rows as read-only.</summary>
public abstract class DataRecord
{
    /// <summary>The row's id and the key of most lookups.</summary>
    public int Index;

    /// <summary>Names every field once, in the order of the file.</summary>
    protected abstract void Fields(DataCodec row);

    /// <summary>Reads one row; after an error the fields read before it keep their values.</summary>
    public void Read(DataCodec reader) => Fields(reader);
    public void Write(DataCodec writer) => Fields(writer);
}

/// <summary>What the rows of all items have in common.</summary>
public abstract class ItemBaseData : DataRecord
{
    public int StringIndex;
    public ITEMTYPE ItemType;
    public string AtlasName = "", ResourceName = "";

    /// <summary>The star digit of the id.</summary>
    public int StarLevel => GlobalFunction.GetItemStarLevel(Index);
}
