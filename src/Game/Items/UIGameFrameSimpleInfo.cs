using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A frame that a player may choose for his portrait. A locked one names the rank that opens it.</summary>
public sealed class UIGameFrameSimpleInfo : UIScrollListBase
{
    const int OpensWithRank = 112802;

    Sprite _sprFrame = null!, _sprSelected = null!;
    Label? _lblFrameName;
    Node _goLock = null!;
    int _index;
    string _vipName = "";
    Node? _parentUI;

    public void Init(Node? parentUI, int index, string spriteName, string frameName, bool enabled,
        bool selected, string vipName)
    {
        (_parentUI, _index, _vipName) = (parentUI, index, vipName);
        _sprFrame.Art = spriteName;
        _lblFrameName.Write(frameName);
        _goLock.SetActive(!enabled);
        _sprSelected.Show(selected);
    }

    public void OnClick_SelectFrame()
    {
        if (_goLock.ActiveInHierarchy)
            GameUIMgr.Inst.Refuse(Words.Format(OpensWithRank, _vipName));
        else if (_parentUI != null) _parentUI.Send("selectFrameSimpleInfo", _index);
    }
}
