using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The pile of chosen materials, the last one on top. An entry is one unit,
/// so a stack lies there as often as it was chosen.</summary>
public sealed class UIMaterialList : Component
{
    UIBaseItemIconInfo _topItemIcon = null!;
    Sprite _emptyBgSprite = null!;
    Sprite[] _bgSprites = [];
    Label _lblMaterialCount = null!;
    ExUIEffect _insertMaterialEff = null!;
    List<BaseItem_Client> _materialList = [];

    public List<BaseItem_Client> MaterialList => _materialList;

    public void Init()
    {
        _materialList.Clear();
        Draw();
        _insertMaterialEff.Stop();
    }

    void Draw()
    {
        int count = _materialList.Count;
        if (count > 0)
        {
            var top = _materialList[^1];
            _topItemIcon.Show(true);
            if (top is EquipItem_Client) _topItemIcon.InitByIID(top.ItemIdx, false, true);
            else _topItemIcon.InitByDataID(top.ItemID, false, true);
        }
        else
        {
            _emptyBgSprite.Show(true);
            _topItemIcon.Show(false);
        }
        for (int i = 0; i < _bgSprites.Length; i++) _bgSprites[i].Show(i < count - 1);
        _lblMaterialCount.Text = $"{count}/{DataMgr.Inst.GetFormulaValue(FORMULA.ENHANCEMETERIALMAX)}";
    }

    public void AddMaterial(BaseItem_Client material)
    {
        _materialList.Add(material);
        Draw();
        _insertMaterialEff.Node.LocalPosition = new(_topItemIcon.Node.LocalPosition.X,
            _insertMaterialEff.Node.LocalPosition.Y, 0);
        _insertMaterialEff.Play(null);
    }

    /// <summary>Takes one unit out again.</summary>
    public bool RemoveMaterial(BaseItem_Client material)
    {
        if (!IsAddedMaterial(material.ItemIdx)) return false;
        _materialList.Remove(material);
        Draw();
        return true;
    }

    public bool IsAddedMaterial(long itemIdx) => _materialList.Exists(unit => unit.ItemIdx == itemIdx);

    static BaseItem_Client? Held(BaseItem_Client unit) =>
        GameMgr.Inst.UserInfo.GetItemMgr().GetBaseItemClientByItemIdx(unit.ItemIdx);

    /// <summary>Gives the units of stacks back to what the player holds; the count of a piece stays 1.</summary>
    public void ReturnMaterialToInventory()
    {
        foreach (var unit in _materialList) if (Held(unit) is { } held) held.ItemCnt++;
    }

    /// <summary>Takes them out again. What is gone meanwhile leaves the pile.</summary>
    public void TakeMaterialFromInventory()
    {
        _materialList.RemoveAll(unit =>
        {
            if (Held(unit) is not { ItemCnt: > 0, IsLock: false } held) return true;
            held.ItemCnt--;
            return false;
        });
        Draw();
    }

    public int GetMaterialCount() => _materialList.Count;
    public int GetMaterialCountByIdx(long itemIdx) => _materialList.Count(unit => unit.ItemIdx == itemIdx);
}
