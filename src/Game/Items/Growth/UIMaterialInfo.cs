using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A material that a growth needs: how many the player holds, and how many it takes.</summary>
public sealed class UIMaterialInfo : Component
{
    Sprite _materialItemImg = null!;
    Label _materialItemName = null!, _materialItemCount = null!;

    public void Init(int materialIndex, int needCount, int count)
    {
        if (DataMgr.Inst.GetMaterialItemData(materialIndex) is not { } row)
        {
            Log.Error($"##[Warning] Material item data is null : {materialIndex}");
            InitAsEmpty();
            return;
        }
        GameUIMgr.Inst.SetItemIcon(row.AtlasName, row.ResourceName, _materialItemImg);
        _materialItemName.Text = Words.Of(row.StringIndex);
        _materialItemCount.Text = $"{GameUIMgr.SetColorBBCode($"{count}", count >= needCount)}/{needCount}";
    }

    public void InitAsEmpty() => (_materialItemImg.Art, _materialItemName.Text, _materialItemCount.Text) = ("", "", "");
}
