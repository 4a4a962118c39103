/*
 * Fills the city's three places with the player's characters and carries out a change of the
 * active one. A tap on a side place asks the player, then the server, then requests the
 * character's data; after that a routine plays the clips and refills the two places concerned.
 * While _isChangingCharacter is set, further taps are turned away and the page's news waits;
 * entering or leaving the page clears it too. At the end the page is refreshed, or the lobby is
 * loaded anew when the character is in another city.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

// The player's characters in the city: the active one in the middle. A tap on another one takes its place.
public sealed partial class UICity
{
    const int Places = 3, AskHero = 104108, AskTutorial = 100034;
    const float AfterChange = .5f;

    /// <summary>
    /// Index 0 is the middle. The same index counts in Player.CharacterList, and the node's tag is
    /// one higher: index 2 is LobbyChar3. Only the first three entries are ever filled.
    /// </summary>
    readonly LobbyChar?[] _listCharSlot = new LobbyChar?[5];
    bool _isChangingCharacter;
    int _selectedSlotIndex;

    void showMyCharacters() => StartRoutine(FillPlaces());

    /// <summary>
    /// Looks again each frame until all three places are found, and fills none before that. Places
    /// found once are kept, so a later run goes straight on to the filling.
    /// </summary>
    IEnumerator<Wait> FillPlaces()
    {
        Log.Info("##[info] UICity - showMyCharacters !!!");
        for (int i = 0; i < Places; i++)
            while (_listCharSlot[i] == null)
            {
                _listCharSlot[i] = Node.FindWithTag($"LobbyChar{i + 1}")?.GetComponent<LobbyChar>();
                if (_listCharSlot[i] == null) yield return Wait.Frame;
            }
        Guarded(() =>
        {
            if (Player.ActiveCharacterSlot is null) return;
            var weapons = Weapons();
            // With two characters the loop ends after index 1, and the third place is left as it
            // is.
            for (int i = 0; i < Places && i < Player.CharacterList.Count; i++) Fill(i, weapons, idle: true, null);
        });
    }

    /// <summary>Puts the character of that place in the list into the city.</summary>
    void Fill(int slot, Dictionary<int, int> weapons, bool idle, DefaultDelegate? finished)
    {
        var place = _listCharSlot[slot];
        if (place == null || Player.CharacterList[slot] is not { Data: { } row, Info: var info }) return;
        place.Node.SetActive(true);
        // A character missing from the weapons holds its first default piece. That piece is read
        // in either case, so the row must have at least one.
        place.Weapon = weapons.GetValueOrDefault(info.mCharID, row.StructDEFAULTEQUIP[0].DefaultEquipIndex);
        place.InitData(slot, row.CharacterClass, info.mUseMaskID, info.mCostumeVisable, info.mCostumeID,
            row.ContentPackName, row.DefaultSkinName,
            slot > 0, slot > 0 ? onChangeClass : null, !idle, finished);
    }

    /// <summary>What each character has in its hand.</summary>
    static Dictionary<int, int> Weapons()
    {
        Dictionary<int, int> weapons = [];
        // NetModule's own method asks nobody
        if (NetModule.NET().fn_Preset_GetSubCharInfo(new()) is { mResult: 0 } others)
            foreach (var other in others.mListChar)
                foreach (var piece in other.mListEquip)
                    if (DataMgr.Inst.GetEquipItemData(piece.mID) is { MinorParts: MINORPARTS.WEAPON })
                        weapons[other.mCharID] = piece.mID;
        // Comes last so that the player's own item data wins over the reply for the active
        // character. If the reply fails, the others have no entry, and Fill gives them their
        // default piece.
        if (Player.GetItemMgr().GetEquippedItemClientBy(MINORPARTS.WEAPON) is { } own)
            weapons[Player.ActiveCharacterID] = own.ItemID;
        return weapons;
    }

    void onChangeClass(int selectSlotIndex)
    {
        // The flag goes up before the question is shown, so a second tap can't change the chosen
        // slot while the answer is awaited.
        if (_isChangingCharacter || Player.CharacterList[selectSlotIndex].Data is not { } row) return;
        (_selectedSlotIndex, _isChangingCharacter) = (selectSlotIndex, true);
        GameUIMgr.Inst.ShowMessageBox(Words.Format(AskHero, Words.Of(row.StringIndex), Player.HeroName),
            MODAL_TYPE.YESNO, onConfirmChangeClass, false);
    }

    void onConfirmChangeClass(MSGBOX_RESULT result)
    {
        if (result != MSGBOX_RESULT.YES) { _isChangingCharacter = false; return; }
        int id = Player.CharacterList[_selectedSlotIndex].Info.mCharID;
        if (!NetModule.CheckResult(NetModule.SetSelectCharacter(id))) { _isChangingCharacter = false; return; }
        // Set only once the server has agreed; from here on Weapons files the worn weapon under
        // the new character.
        Player.ActiveCharacterID = id;
        Player.RequestDataByCharacter(onFinishedChangedClass);
    }

    void onFinishedChangedClass(int error) => Guarded(() =>
    {
        if (error != 0) { LobbyMgr.Inst.TellLoadingFailed(error); return; }
        UIBadgeMgr.Inst.Load();
        // whatever interrupts what comes now, this hero needn't learn the road again
        if (PrefsMgr.Inst.IsFirstSelectClass() && !GameUIMgr.Inst.SaveForceTutorial()) return;
        if (LobbyMgr.Inst.RefreshCityInfo(true)) StartRoutine(processChangeClass());
    });

    IEnumerator<Wait> processChangeClass()
    {
        LobbyChar? middle = _listCharSlot[0], side = _listCharSlot[_selectedSlotIndex];
        if (middle == null || side == null) { finishChangeClass(); yield break; }
        middle.PlayAnimChangeStart();
        // The side clip's time sets the wait for both: if it returns 1.5, the places are refilled
        // after 2 seconds.
        yield return Wait.Seconds(side.PlayAnimChangeStart() + AfterChange);
        var weapons = Weapons();
        Fill(0, weapons, idle: false, null);
        Fill(_selectedSlotIndex, weapons, idle: false, callbackFinishChange);
        middle.Node.SetActive(false);
        side.Node.SetActive(false);
        yield return Wait.Frame;
        middle.Node.SetActive(true);
        side.Node.SetActive(true);
        middle.PlayAnimChangeEnd();
        side.PlayAnimChangeEnd();
        yield return Wait.Frame;
        if (!PrefsMgr.Inst.IsFirstSelectClass()) { finishChangeClass(); yield break; }
        // Written only now because the check above and the one in onFinishedChangedClass must both
        // still see a first change.
        PrefsMgr.Inst.WriteFirstSelectClass();
        showCharacterInfoUI();
        GameUIMgr.Inst.ShowMessageBox(AskTutorial, MODAL_TYPE.YESNO, onConfirmMoveTutorialStage, false);
    }

    void callbackFinishChange() => _isChangingCharacter = false;

    void onConfirmMoveTutorialStage(MSGBOX_RESULT result)
    {
        if (result == MSGBOX_RESULT.YES) GameUIMgr.Inst.LoadSceneTutorialStage(0, 0); else finishChangeClass();
    }

    /// <summary>Each class travels by itself, so the new one may be in another city.</summary>
    void finishChangeClass()
    {
        _isChangingCharacter = false;
        // MyCity was set when the page was entered, so a difference means that the new character
        // is elsewhere.
        if (Player.GetCityThemeBy(Player.GetCurMySpotID()) == Player.MyCity)
        {
            onRefreshUI();
            showCharacterInfoUI();
            LobbyMgr.Inst.SendMessageToPage(nameof(UICityTopMenu), "onRefreshUI");
            LobbyMgr.Inst.SendMessageToPage(nameof(UICityMenu), "onRefreshUI");
            GameUIMgr.Inst.CheckTutorial(false);
            return;
        }
        LobbyInfo.NextLobbyPage = nameof(UICity);
        Loading.Inst.LoadLobby(MYSPACE.Lobby, Player.GetCurrentCityTheme(), true, OPERATIONPOINT.Max, 0, false, false);
    }
}
