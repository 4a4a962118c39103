using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A quest's marker on a place: the face of who offers it, and how long it stays. A tap leads to the quest.</summary>
public sealed class UIQuestIndicator : Component
{
    Sprite _statusImg = null!, _npcImg = null!;
    Sprite? _arrowImg, _backTime, _sprQuestCount;
    Label? _remainTime, _lblQuestCount;
    Node? _goQuiestCount;
    SpotInfo_Client? _fieldmapspot;
    QuestInfo_Client? _questInfoClient;
    int _targetStageID;
    Node? _parentUI;
    int _defaultDepth;

    /// <summary>From back to front; a marker has some of them.</summary>
    Widget?[] Parts => [_npcImg, _statusImg, _arrowImg, _backTime, _remainTime, _sprQuestCount, _lblQuestCount];

    /// <summary>Shows a quest in the city.</summary>
    public void InitInCity(SpotInfo_Client? spot, QuestInfo_Client quest)
    {
        (_fieldmapspot, _questInfoClient, _targetStageID) = (spot, quest, 0);
        _statusImg.Art = "icon_quest_new";
        _npcImg.Art = quest.Data is { } row && DataMgr.Inst.GetCityNPCData(row.WhoisNPCOfferer) is { } offerer ? $"face_{offerer.ImageIndex}" : "";
        if (_goQuiestCount != null) _goQuiestCount.SetActive(false);
        bool timed = Left > 0;
        if (_backTime != null) _backTime.Node.SetActive(timed);
        if (_remainTime != null) _remainTime.Node.SetActive(timed);
        CancelCalls(nameof(invokeUpdate));
        if (timed) CallRepeating(nameof(invokeUpdate), 0, 1);
        if (_defaultDepth == 0) _defaultDepth = Parts[..5].Min(part => part != null ? part.Depth : int.MaxValue);
    }

    float Left => _questInfoClient is { } quest ? Util.GetRemainTimeByRealTime(quest.CloseTime, quest.SaveRealTime) : 0;

    void invokeUpdate()
    {
        if (_questInfoClient?.Data is not { } row) return;
        float left = Left;
        if (left <= 0)
        {
            if (row.QuestType == QUESTTYPE.SEARCH) Clear();
            return;
        }
        if (_remainTime != null) _remainTime.Text = left > 60 ? $"{(int)(left / 3600)} : {(int)(left % 3600 / 60):D2}" : Words.Format(101014, (int)left);
    }

    public void SetReceiver(Node parentUI) => _parentUI = parentUI;

    public void SetDefaultDepth()
    {
        var parts = Parts;
        for (int i = 0; i < parts.Length; i++) if (parts[i] != null) parts[i]!.Depth = _defaultDepth + i;
    }

    /// <summary>Moves it behind its neighbours.</summary>
    public void SetSubDepth(int depth) { foreach (var part in Parts) if (part != null) part.Depth -= depth; }

    public void Clear()
    {
        CancelCalls(nameof(invokeUpdate));
        (_questInfoClient, _fieldmapspot) = (null, null);
        Node.Recycle();
    }

    void OnClick()
    {
        if (_questInfoClient is not { } quest) return;
        GameMgr.Inst.UserInfo.SetCurrSpot(_fieldmapspot);
        if (_fieldmapspot is { Data: { SpotType: SPOTTYPE.CITY, Theme: var city } } && LobbyInfo.CurrLobbyPage != "UICity")
        {
            LobbyInfo.NextLobbyPage = "UICity";
            Loading.Inst.LoadLobby(MYSPACE.Lobby, city, true, OPERATIONPOINT.Max, 0, false, false);
            return;
        }
        if (quest.Info is not null) LobbyMgr.Inst.OpenUIPopup("UIPopupStartStage", [_fieldmapspot!, quest, _targetStageID]);
        else LobbyMgr.Inst.OpenUIPopup("UIPopupQuestAccept", [quest, _fieldmapspot?.Data.Index ?? 0]);
        if (_parentUI != null) _parentUI.Send("refreshUI");
    }
}
