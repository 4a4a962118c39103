using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Names an achievement that was just completed; a tap leads to it. One at a time:
/// others that come meanwhile aren't shown.</summary>
public sealed class UITooltipAchievementNamePlate : Component
{
    Label _lblContent = null!;
    AchievementInfo_Client? _curAchievementInfo;
    bool _isShowing;

    public bool AddNamePlate(Node parentUI, AchievementInfo_Client? achievementInfo)
    {
        if (achievementInfo?.Data is null) return false;
        if (Node.GetComponent<TweenAlpha>() is not { } fade)
        {
            Log.Warning("##[Warning] UITooltipAchievementNamePlate has no alpha tween.");
            return false;
        }
        if (GameUIMgr.Inst.IsTutorialing()) return false;
        if (_isShowing) return true;
        (_isShowing, _curAchievementInfo) = (true, achievementInfo);
        _lblContent.Text = Words.Of(achievementInfo.Data.StringIndex);
        Node.SetActive(true);
        fade.Restart();
        fade.Sample(0);
        fade.FinishedOnce(OnClose);
        return true;
    }

    public void OnClick()
    {
        if (!GameMgr.Inst.UserInfo.IsLobby() || GameUIMgr.Inst.IsTutorialing() || _curAchievementInfo is null) return;
        LobbyMgr.Inst.Enter(nameof(UIPopupAchievement), [_curAchievementInfo]);
        OnClose();
    }

    public void OnClose()
    {
        _isShowing = false;
        Node.SetActive(false);
    }
}
