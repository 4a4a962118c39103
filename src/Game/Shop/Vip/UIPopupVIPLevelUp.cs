using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Announces each VIP rank that the player has just reached, one after the other.</summary>
public sealed class UIPopupVIPLevelUp : BasePopup
{
    UIVIPLevelSimpleInfo _rank = null!;
    int _curLevel, _upLevel;

    /// <summary>Takes the rank before and the one now.</summary>
    public override bool Init(object[] paramList)
    {
        (_isFakePage, _isFilledOnce) = (false, true);
        (_curLevel, _upLevel) = ((int)paramList[0] + 1, (int)paramList[1]);
        return refreshVIPLevel(_curLevel);
    }

    bool refreshVIPLevel(int vipLevel)
    {
        if (vipLevel > _upLevel || DataMgr.Inst.GetVIPData(vipLevel) is not { } rank) return false;
        _rank.Init(rank);
        return true;
    }

    void OnClick_OK()
    {
        if (_curLevel < _upLevel)
        {
            if (refreshVIPLevel(++_curLevel)) return;
            GameMgr.Inst.UserInfo.ApplyVIPRewardByVIPLevel();
        }
        OnClick_Exit();
    }
}
