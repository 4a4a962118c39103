namespace Brightmere.GameData;

/// <summary>A notification message.</summary>
public sealed class PushData : DataRecord
{
    public PUSHTYPE PushType; // occasion
    public PUSHRECEIVERTYPE PushReceiverType; // who receives it
    public int batch;
    public COUNTRYTYPE CountryType;
    public int AfterTime; // delay
    public int RefTime; // reference time
    public string Sound = "";
    public string Soundios = ""; // sound on iOS
    public string Notice_Type = "";
    public int Vibration;
    public string IconName = "";
    public int TitleStringIndex; // title text
    public int MsgShortStringIndex; // short message
    public int MsgShortiosStringIndex; // short message on iOS
    public int messagelongStringIndex; // long message
    public int TickerStringIndex; // ticker text
    public string ImageUrl = ""; // image address
    public LINKTYPE LinkType; // link target kind
    public int LinkUrl; // link (an int32 despite its name)
    public string active = ""; // active flag as text
    public string broadcastAction = "";
    public int bucketType, bucketSize;
    public string bigPicture = ""; // large picture

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref PushType).Field(ref PushReceiverType).Field(ref batch)
            .Field(ref CountryType).Field(ref AfterTime).Field(ref RefTime).Field(ref Sound).Field(ref Soundios)
            .Field(ref Notice_Type).Field(ref Vibration).Field(ref IconName).Field(ref TitleStringIndex)
            .Field(ref MsgShortStringIndex).Field(ref MsgShortiosStringIndex).Field(ref messagelongStringIndex)
            .Field(ref TickerStringIndex).Field(ref ImageUrl).Field(ref LinkType).Field(ref LinkUrl)
            .Field(ref active).Field(ref broadcastAction)
            .Field(ref bucketType).Field(ref bucketSize).Field(ref bigPicture);
}
