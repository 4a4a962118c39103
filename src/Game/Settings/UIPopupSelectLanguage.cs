using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Lets the player choose the game's language; the city is then entered anew in it.</summary>
public sealed class UIPopupSelectLanguage : BasePopup
{
    const int ChangeQuestion = 111314;

    Sprite _sprSelectLanguage = null!;
    SelectLanguageData[] _selectLanguageDataList = [];
    DeviceLanguage _selectCountryCode = DeviceLanguage.Unknown;

    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        foreach (var entry in _selectLanguageDataList) entry.Node.SetActive(true);
        selectLanguage(DataMgr.Inst.LanguageCode);
        return true;
    }

    /// <summary>Marks the first button of a language.</summary>
    void selectLanguage(DeviceLanguage code)
    {
        if (code == _selectCountryCode) return;
        _selectCountryCode = code;
        if (Array.Find(_selectLanguageDataList, entry => entry.Language == code) is not { } chosen) return;
        _sprSelectLanguage.Node.SetActive(true);
        _sprSelectLanguage.Node.Position = chosen.BtnLanguage.Node.Position;
    }

    void OnClick_LanguageKR() => selectLanguage(DeviceLanguage.Korean);
    void OnClick_LanguageCN() => selectLanguage(DeviceLanguage.ChineseSimplified);
    void OnClick_LanguageTW() => selectLanguage(DeviceLanguage.ChineseTraditional);
    void OnClick_LanguageJP() => selectLanguage(DeviceLanguage.Japanese);
    void OnClick_LanguageUS() => selectLanguage(DeviceLanguage.English);
    void OnClick_LanguageES() => selectLanguage(DeviceLanguage.Spanish);
    void OnClick_LanguageDE() => selectLanguage(DeviceLanguage.German);
    void OnClick_LanguageFR() => selectLanguage(DeviceLanguage.French);
    void OnClick_LanguageRU() => selectLanguage(DeviceLanguage.Russian);
    void OnClick_LanguagePT() => selectLanguage(DeviceLanguage.Portuguese);
    void OnClick_LanguageVN() => selectLanguage(DeviceLanguage.Vietnamese);
    void OnClick_LanguageMY() => selectLanguage(DeviceLanguage.English);
    void OnClick_LanguageTH() => selectLanguage(DeviceLanguage.Thai);
    void OnClick_LanguageID() => selectLanguage(DeviceLanguage.Indonesian);

    void OnClick_LanguageOK()
    {
        if (_selectCountryCode == DataMgr.Inst.LanguageCode) OnClick_Exit();
        else GameUIMgr.Inst.ShowMessageBox(ChangeQuestion, MODAL_TYPE.YESNO, restartGameBySelectLanguage, false);
    }

    void restartGameBySelectLanguage(MSGBOX_RESULT result)
    {
        if (result == MSGBOX_RESULT.NO) return;
        LobbyMgr.Inst.CloseAllPopup();
        OnClick_Exit();
        DataMgr.Inst.LanguageCode = _selectCountryCode;
        LobbyInfo.NextLobbyPage = nameof(UICity);
        Loading.Inst.LoadLobby(MYSPACE.Lobby, GameMgr.Inst.UserInfo.MyCity, true, OPERATIONPOINT.Max, 0, false, true);
    }
}
