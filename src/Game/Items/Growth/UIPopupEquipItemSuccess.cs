using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Celebrates that a piece has grown, and leaves by itself.</summary>
public sealed class UIPopupEquipItemSuccess : BasePopup
{
    Label? _lblSuccess;
    UISortBehavior? _effSortBehavior;
    ExUIEffect? _effSuccess;

    /// <summary>Takes the id of the text.</summary>
    public override bool Init(object[] paramList)
    {
        (_isFakePage, _isFilledOnce) = (false, true);
        if (_effSortBehavior != null) _effSortBehavior.SetDirty();
        _lblSuccess.Write(Words.Of((int)paramList[0]));
        if (_effSuccess != null) _effSuccess.Play(OnClick_Exit);
        return true;
    }
}
