using Brightmere.Engine;
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

// Fetches everything that the server knows of the player. Each request answers 0, the server's code when it refuses,
// or -1 without a reply.
public sealed partial class UserInfo
{
    const int NoReply = NetModule.NoReply;

    /// <summary>Reads who the player is and which heroes he has. The next entry to the city reads all else.</summary>
    public bool RequestAccount()
    {
        LobbyInfo.FromFirst = true;
        if (NetModule.General_GetUserInfo() is not { mResult: 0 } info) return false;
        BaseInfo = info;
        return NetModule.GetCharacterList();
    }

    /// <summary>Loads account and character; the callback gets the result once.</summary>
    public void RequestData(DelegateInt? onFinishedFunc)
    {
        int result = RequestAll();
        onFinishedFunc?.Invoke(result);
    }

    int RequestAll()
    {
        var presets = NetModule.Preset_GetInfo();
        if (Result(presets) is not 0 and var noPresets) return noPresets;
        PresetInfo = presets;
        Log.Info("##[Info] Request MoneyInfo !!");
        _moneyInfo = NetModule.GetMoneyInfo();
        if (Result(_moneyInfo) is not 0 and var noMoney) return noMoney;
        Log.Info("##[Info] Request VIPInfo !!");
        _vipInfo = NetModule.GetVIPInfo();
        if (Result(_vipInfo) is not 0 and var noVip) return noVip;
        ApplyVIPRewardByVIPLevel();
        Log.Info("##[Info] Request Character Data !!");
        return RequestDataByCharacter(null);
    }

    /// <summary>Loads what belongs to the active character: after the login, and after a change of class.</summary>
    public int RequestDataByCharacter(DelegateInt? onFinishedFunc)
    {
        int result = RequestCharacter();
        onFinishedFunc?.Invoke(result);
        return result;
    }

    int RequestCharacter()
    {
        if (Result(NetModule.Preset_GetSubCharInfo()) is not 0 and var noOthers) return noOthers;
        Log.Info("##[Info] Request Stamina !!");
        var stamina = NetModule.Stage_GetStamina();
        if (Result(stamina) is not 0 and var noStamina) return noStamina;
        Stamina = stamina!.mStamnia;
        Log.Info("##[Info] Request Equip Item Data !!");
        _itemMgr.Reset();
        if (_itemMgr.RequestEquipItemData() is not 0 and var noEquipment) return noEquipment;

        // a refusal of one of these leaves its list as it is; only a lost connection ends the loading
        Log.Info("##[Info] Request Item Data !!");
        if (_itemMgr.RequestItemData() == NoReply) return NoReply;
        Log.Info("##[Info] Request Mask Item Data !!");
        if (_itemMgr.RequestMaskItemData() == NoReply) return NoReply;
        Log.Info("##[Info] Request Skill Item Data !!");
        if (RequestSkillList() == NoReply) return NoReply;
        Log.Info("##[Info] Request Quest Item Data !!");
        if (RequestQuestList() == NoReply) return NoReply;
        Log.Info("##[Info] Request Spot Item Data !!");
        if (requestOpenSpotList() == NoReply) return NoReply;

        if (ActiveCharacterSlot is { Info.mUseMaskID: not 0 and var mask }) _itemMgr.EquipMask(mask);
        var presets = NetModule.Preset_GetInfo();
        if (Result(presets) == 0)
        {
            PresetInfo = presets;
            ItemMgr.ApplyEquippedItemsToCharProp();
        }
        updateMySpotInfo();
        Log.Info("##[Info] Request Tutorial Data !!");
        Tutorial_GetCompleteList();
        return 0;
    }

    static int Result(ResBase? reply) => reply?.mResult ?? NoReply;

    public int RequestSkillList()
    {
        var reply = NetModule.Skill_GetList();
        if (Result(reply) is not 0 and var failure) return failure;
        ResetSkill();
        foreach (var skill in reply!.mListSkill) SkillAdd(skill.mSkillID);
        return 0;
    }

    public int RequestQuestList()
    {
        var reply = NetModule.Quest_GetList();
        if (Result(reply) is not 0 and var failure) return failure;
        addQuestList(reply!.mListQuest);
        return 0;
    }

    /// <summary>The same, telling the player of a failure.</summary>
    public bool RequestQuestListWithErrorMessageBox()
    {
        int result = RequestQuestList();
        if (result == NoReply) GameUIMgr.Inst.ShowDisconnectedMsgbox(true);
        else if (result != 0) GameUIMgr.Inst.ShowServerErrorMessageBox(result, null, true, true);
        return result == 0;
    }

    /// <summary>Fetches how far the player is at each place of the field map.</summary>
    public int requestOpenSpotList()
    {
        var reply = NetModule.Stage_GetSpotList();
        if (Result(reply) is not 0 and var failure) return failure;
        _spotList.Clear();
        foreach (var row in DataMgr.Inst.GetSpotDataList())
            _spotList.Add(new() { Data = row, Info = reply!.mListSpot.Find(spot => spot.mSpotID == row.Index) });
        checkTutorialSpot(reply!);
        return 0;
    }

    /// <summary>Puts the player back where he was.</summary>
    public void updateMySpotInfo()
    {
        RecallSpot();
        int spotIndex = GetCurMySpotID();
        Log.Info($"##[info] SpotIndex - {spotIndex}");
        _currSpot = FindSpot(spotIndex);
        if (_currSpot is null) Log.Warning("CurrSpot is null !!!!");
    }

    public void Tutorial_GetCompleteList()
    {
        var reply = NetModule.Tutorial_GetCompleteList();
        if (reply is null) GameUIMgr.Inst.ShowDisconnectedMsgbox(false);
        else if (reply.mResult != 0) GameUIMgr.Inst.ShowServerErrorMessageBox(reply.mResult, null, false, false);
        else GameUIMgr.Inst.InitTutorial(reply.mCompleteTutorialList);
    }
}
