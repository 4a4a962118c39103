using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>What the game does after a step of a lesson.</summary>
public static class UITutorialCompleteCallback
{
    public static void Func(TutorialData tutorialData)
    {
        if (tutorialData.Next_Tutorial_Index == -1)
        {
            Log.Info("##[Info] All that everybody must learn is learnt.");
            if (GameMgr.Inst.UserInfo.IsLobby())
            {
                LobbyMgr.Inst.ShowBanner(true);
                LobbyMgr.Inst.SendMessageToPage(nameof(UICityMenu), "onField_HighLightEffect");
            }
        }
        if (GameUIMgr.Inst.IsClearForceTutorial && Array.Exists(tutorialData.Reward_Item_Index,
            id => id > 0 && DataMgr.Inst.GetEquipItemData(id) is not null))
            GameUIMgr.Inst.CheckAutoEquipPopup();
    }
}
