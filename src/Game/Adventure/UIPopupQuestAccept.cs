using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Somebody asks the player for help. Taking the quest leads to its first battle.</summary>
public sealed class UIPopupQuestAccept : BasePopup
{
    QuestTeller _teller = null!;
    Label _lblQuestTitle = null!, _lblQuestContent = null!;
    QuestInfo_Client? _questInfoClient;
    int _curSpotIndex;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    /// <summary>Takes the quest and the place where it was asked for.</summary>
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        (_questInfoClient, _curSpotIndex) = ((QuestInfo_Client)paramList[0], (int)paramList[1]);
        var row = _questInfoClient.Data!;
        _teller.Show(row.WhoisNPCOfferer);
        _lblQuestTitle.Text = Words.Of(row.StringIndex);
        _lblQuestContent.Text = QuestTeller.Say(row.NpcOfferer_StringIndex);
        return true;
    }

    void OnClickAccept()
    {
        if (_questInfoClient is not { Data: { } row } quest || !openSpotByQuest()) return;
        var first = row.StructOBJECTIVE.FirstOrDefault();
        if (LobbyInfo.CurrLobbyPage == nameof(UICity))
        {
            if (row.StructOBJECTIVE.Length > 0) Player.SetCurrSpot(first.ObjectiveSpotIndex);
            LobbyMgr.Inst.ShowFieldMap();
        }
        else Player.SetCurrSpot(_curSpotIndex);
        OnClick_Exit();
        LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "onRefreshUI");
        LobbyMgr.Inst.Enter(nameof(UIPopupStartStage), [Player.GetCurrSpot()!, quest, first.ObjectiveStageIndex]);
    }

    /// <summary>Tells the server that the player takes the quest, and opens the places to which it leads.</summary>
    bool openSpotByQuest()
    {
        var quest = _questInfoClient!;
        var reply = NetModule.Quest_Accept(quest.Data!.Index);
        if (!CheckResult(reply)) return false;
        int left = (int)Util.GetRemainTimeByRealTime(quest.CloseTime, quest.SaveRealTime);
        quest.Info = new() { mQuestID = quest.Data.Index, mStatus = QuestInfo.Accepted, mRemainOpenTime = left };
        quest.IsNew = true;
        foreach (int spot in reply!.mListOpenSpotID) Player.SetSpotClearLevel(spot, 0, 0);
        Player.AddQuest(quest);
        return true;
    }
}
