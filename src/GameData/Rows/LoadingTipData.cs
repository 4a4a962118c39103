namespace Brightmere.GameData;

/// <summary>A tip of the loading screen with its picture in each language.</summary>
public sealed class LoadingTipData : DataRecord
{
    public OPERATIONPOINT OperationPoint; // where the tip is shown
    public int StringIndex_top;
    public int StringIndex_bottom; // texts above and below the image
    public string ResourceName_kr = "", ResourceName_cn = "", ResourceName_tw = "", ResourceName_jp = "",
        ResourceName_us = "", ResourceName_de = "";
    public string ResourceName_fr = "", ResourceName_es = "", ResourceName_pt = "", ResourceName_ru = "",
        ResourceName_id = "", ResourceName_th = "";
    public string ResourceName_vn = "";

    protected override void Fields(DataCodec row) =>
        row.Field(ref Index).Field(ref OperationPoint).Field(ref StringIndex_top)
            .Field(ref StringIndex_bottom).Field(ref ResourceName_kr).Field(ref ResourceName_cn)
            .Field(ref ResourceName_tw).Field(ref ResourceName_jp).Field(ref ResourceName_us).Field(ref ResourceName_de)
            .Field(ref ResourceName_fr).Field(ref ResourceName_es).Field(ref ResourceName_pt).Field(ref ResourceName_ru)
            .Field(ref ResourceName_id).Field(ref ResourceName_th).Field(ref ResourceName_vn);
}
