namespace Brightmere.Game;

/// <summary>Chooses what a piece of equipment is to eat.</summary>
public sealed class UIPopupMaterialAutoSelect : UIBaseItemAutoSelect
{
    public int MaxMaterialCount;
    protected override int FirstStars => 2;

    public void OnClick_Select()
    {
        _onAutoSelect?.Invoke(GetSelectedItemIdxList(MaxMaterialCount));
        OnClick_Exit();
    }
}
