using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A mask, owned or not, with its marks against the one that is worn.</summary>
public sealed class UIGameMaskItemIconInfo : UIBaseItemIconInfo
{
    static readonly (string Sign, Color Color) better = ("▲", GameUIMgr.Gain),
        equal = ("-", Color.White), worse = ("▼", GameUIMgr.Loss);

    Node? _goLevel, _goLock, _goNew;
    Label? _labelLevel;
    Sprite? _iconLevelUp;
    /// <summary>A mark for each main ability, and its label.</summary>
    Node[] _goMeta = [];
    Label[] _labelMeta = [];
    BasePopup? _parentUI;
    MaskItem_Client? _maskItemClient, _equipMaskItemClient;
    bool _selected, _isMine;

    public bool Init(BasePopup? parentUI, MaskItem_Client maskitemClient, MaskItem_Client? equipMaskItemClient,
        bool isSelect, bool isNew, bool isMine)
    {
        _parentUI = parentUI;
        _maskItemClient = maskitemClient;
        _equipMaskItemClient = equipMaskItemClient;
        _selected = isSelect;
        _isMine = isMine;
        bool owned = !maskitemClient.IsLock;
        ShowPictureAndName(maskitemClient.ItemData);
        _goLevel.Show(owned);
        _labelLevel.Write($"{maskitemClient.EnhanceLevel}");
        _iconLevelUp.Show(owned && _isMine && maskitemClient.EnhanceLevel != maskitemClient.ItemData.EnhanceLV_Max
            && maskitemClient.MaskPieceCount >= maskitemClient.ItemData.NoOfMaterial);
        Compare(owned && !_selected);
        _goLock.Show(!owned);
        _goNew.Show(isNew);
        SetItemSelected(isSelect);
        return true;
    }

    void Compare(bool show)
    {
        for (int i = 0; i < _goMeta.Length; i++)
        {
            var (own, worn) = (AbilityOf(_maskItemClient, i), AbilityOf(_equipMaskItemClient, i));
            _goMeta[i].SetActive(show && own is not null);
            if (!show || own is null || i >= _labelMeta.Length) continue;
            (_labelMeta[i].Text, _labelMeta[i].Color) =
                worn is null || worn < own ? better : worn == own ? equal : worse;
        }
    }

    static float? AbilityOf(MaskItem_Client? mask, int index) =>
        mask?.ItemData.StructMAINABILITYGROUP is { } abilities && index < abilities.Length
            ? abilities[index].MainAbility_Value : null;

    /// <summary>Shows a mask by its id alone; with 0 only the level goes.</summary>
    public override void InitByMaskID(int maskID)
    {
        _labelLevel.Write(maskID == 0 ? "" : $"{maskID % 100}");
        if (DataMgr.Inst.GetMaskItemData(maskID) is { } row) SetIconAsItem(row.AtlasName, row.ResourceName, 0);
        _iconLevelUp.Show(false);
    }

    public void OnClick_Select()
    {
        if (_parentUI == null || _maskItemClient is not { } mask) return;
        bool owned = !mask.IsLock,
            worn = owned && mask.MaskID == GameMgr.Inst.UserInfo.ActiveCharacterSlot?.Info.mUseMaskID;
        _parentUI.Node.Send("closeMaskInfo");
        if (!worn) _parentUI.Node.Send("selectedMaskItem", ListItem?.Index ?? -1);
        LobbyMgr.Inst.OpenUIPopupAsChild(_parentUI, nameof(UIPopupMaskItemInfo), Vector3.Zero,
            [mask, owned, owned && !worn]);
    }
}
