/*
 * Draws and drives the marker of a quest on the field map or in the city. Both ways in pass
 * through Show, which stores the quest, sets the pictures and starts a once-a-second countdown if
 * time is left. A tap uses the stored quest and spot to choose between a hint, the city and a
 * popup. Clear drops them and recycles the node. Depths are restacked from a base that Show
 * measures, so that has to come first.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A quest's marker on a place: the face of who offers it, how long it stays and how much is left to do.
/// A tap leads to the quest.</summary>
public sealed class UIQuestIndicator : Component
{
    const int Seconds = 101014;

    Sprite _statusImg = null!, _npcImg = null!;
    Sprite? _arrowImg, _backTime, _sprQuestCount;
    Label? _remainTime, _lblQuestCount;
    Node? _goQuiestCount;
    SpotInfo_Client? _fieldmapspot;
    QuestInfo_Client? _questInfoClient;
    /// <summary>The stage to which an accepted quest leads from here; 0 for an offer.</summary>
    int _targetStageID;
    UISpotMgr? _uiSpotMgr;
    UISpot? _uiSpot;
    TouchArea? _boxCollider;
    Node? _parentUI;
    int _defaultDepth;

    /// <summary>From back to front; a marker has some of them.</summary>
    Widget?[] Parts => [_npcImg, _statusImg, _arrowImg, _backTime, _remainTime, _sprQuestCount, _lblQuestCount];

    /// <summary>Shows a quest on the field map.</summary>
    public void Init(SpotInfo_Client? fieldMapSpot, QuestInfo_Client questInfoClient, int targetStageID,
        UISpot? uiSpot, UISpotMgr? uiSpotMgr)
    {
        (_uiSpot, _uiSpotMgr) = (uiSpot, uiSpotMgr);
        Show(fieldMapSpot, questInfoClient, targetStageID,
            questInfoClient.Info is null ? "icon_quest_new" : "icon_quest_ing");
        // Comes after Show, since the count is read from the quest and target stage stored there.
        SetQuestCount();
        EnableCollider(true);
    }

    /// <summary>Shows a quest in the city.</summary>
    public void InitInCity(SpotInfo_Client? spot, QuestInfo_Client quest)
    {
        (_uiSpot, _uiSpotMgr) = (null, null);
        Show(spot, quest, 0, "icon_quest_new");
        // SetQuestCount doesn't run here, and a marker used before may still show its last count.
        _goQuiestCount.Show(false);
    }

    void Show(SpotInfo_Client? spot, QuestInfo_Client quest, int targetStageID, string status)
    {
        (_fieldmapspot, _questInfoClient, _targetStageID) = (spot, quest, targetStageID);
        _statusImg.Art = status;
        _npcImg.Art = quest.Data is { } row && DataMgr.Inst.GetCityNPCData(row.WhoisNPCOfferer) is { } offerer
            ? $"face_{offerer.ImageIndex}" : "";
        bool timed = Left > 0;
        _backTime.Show(timed);
        _remainTime.Show(timed);
        // A second Show on the same marker would otherwise leave the earlier countdown running.
        CancelCalls(nameof(invokeUpdate));
        if (timed) CallRepeating(nameof(invokeUpdate), 0, 1);
        defaultDepth();
    }

    float Left => _questInfoClient is { } quest ? Util.GetRemainTimeByRealTime(quest.CloseTime, quest.SaveRealTime) : 0;

    /// <summary>Tells how many goals of a side quest lie ahead, this one included.</summary>
    void SetQuestCount()
    {
        // The first goal with stage 0 ends the list. With stages 11, 12, 13, 0 and target 12, end
        // is 3 and here is 1, so 2 goals are ahead. A target of 0 finds the end itself and counts
        // nothing.
        int ahead = 0;
        if (_questInfoClient is { Info: not null, Data: { QuestGrade: QUESTGRADE.SUB, StructOBJECTIVE: var goals } })
        {
            int end = Array.FindIndex(goals, goal => goal.ObjectiveStageIndex == 0);
            int here = Array.FindIndex(goals, goal => goal.ObjectiveStageIndex == _targetStageID);
            if (here >= 0 && here < end) ahead = end - here;
        }
        _goQuiestCount.Show(ahead > 0);
        _lblQuestCount.Write($"{ahead}");
    }

    void invokeUpdate()
    {
        if (_questInfoClient?.Data is not { } row) return;
        float left = Left;
        if (left <= 0)
        {
            // Only a search quest takes its marker away when time runs out; others keep the text
            // written last.
            if (row.QuestType == QUESTTYPE.SEARCH) Clear();
            return;
        }
        // 3725 seconds read "1 : 02"; from 60 down, whole seconds are shown.
        _remainTime.Write(left > 60 ? $"{(int)(left / 3600)} : {(int)(left % 3600 / 60):D2}"
            : Words.Format(Seconds, (int)left));
    }

    /// <summary>Who hears "refreshUI" after a tap.</summary>
    public void SetReceiver(Node parentUI) => _parentUI = parentUI;

    public void EnableCollider(bool enable)
    {
        if (_boxCollider == null) _boxCollider = Node.GetComponent<TouchArea>();
        if (_boxCollider != null) _boxCollider.Enabled = enable;
    }

    void defaultDepth()
    {
        // 0 means not measured yet. Once found, the base outlives Clear, so later shifts by
        // SetSubDepth don't creep into it.
        if (_defaultDepth == 0) _defaultDepth = Parts[..5].Min(part => part != null ? part.Depth : int.MaxValue);
    }

    /// <summary>
    /// Sets absolute depths and so undoes earlier shifts. From a base of 20 the face gets 20 and
    /// the count's label 26; a missing part leaves its number free. The bag's step of 7 keeps
    /// neighbouring markers from interleaving.
    /// </summary>
    public void SetDefaultDepth()
    {
        var parts = Parts;
        for (int i = 0; i < parts.Length; i++) if (parts[i] != null) parts[i]!.Depth = _defaultDepth + i;
    }

    /// <summary>Moves it behind its neighbours; below 0 in front of them.</summary>
    public void SetSubDepth(int depth) { foreach (var part in Parts) if (part != null) part.Depth -= depth; }

    public void Clear()
    {
        // Ends ticks and forgets the quest before the node goes back for reuse.
        CancelCalls(nameof(invokeUpdate));
        (_questInfoClient, _fieldmapspot, _uiSpot) = (null, null, null);
        (_uiSpotMgr, _parentUI) = (null, null);
        Node.Recycle();
    }

    void OnClick()
    {
        if (_questInfoClient is not { } quest) return;
        // Held in locals, so they survive if a call below clears this marker.
        var (spot, receiver) = (_fieldmapspot, _parentUI);
        // An accepted quest at a main spot without Info gets only the hint; the current spot stays
        // as it was.
        if (quest.Info is not null && spot is { Info: null, Data: var ahead }
            && GameMgr.Inst.UserInfo.IsMainSpot(ahead.SpotType))
        {
            UISpot.TellWhatComesFirst(ahead);
            return;
        }
        GameMgr.Inst.UserInfo.SetCurrSpot(spot);
        if (_uiSpot != null && _uiSpotMgr != null) _uiSpotMgr.SetCurrSpot(_uiSpot);
        // From another page the city is loaded first, and this tap opens no popup.
        if (spot is { Data: { SpotType: SPOTTYPE.CITY, Theme: var city } } && LobbyInfo.CurrLobbyPage != nameof(UICity))
        {
            LobbyInfo.NextLobbyPage = nameof(UICity);
            Loading.Inst.LoadLobby(MYSPACE.Lobby, city, true, OPERATIONPOINT.Max, 0, false, false);
            return;
        }
        if (quest.Info is not null) LobbyMgr.Inst.Enter(nameof(UIPopupStartStage), [spot!, quest, _targetStageID]);
        else LobbyMgr.Inst.Enter(nameof(UIPopupQuestAccept), [quest, spot?.Data.Index ?? 0]);
        // In a bag this piles the spread markers up again.
        if (receiver != null) receiver.Send("refreshUI");
    }
}
