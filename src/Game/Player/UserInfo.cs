using Brightmere.Engine;
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>
/// The signed-in player as the server last described him: whoever sends a request copies the reply's new values here,
/// and the screens draw themselves from it. Nothing is decided here.
/// </summary>
public sealed partial class UserInfo
{
    /// <summary>Raised when an amount was set, whether or not it differs.</summary>
    public event DefaultDelegate? OnRuby, OnGold, OnFriendPoint, OnStamina, OnExp, OnTopaz, OnCorpsBattleTicket,
        OnWorldBossTicket, OnEventMoney;

    long _userIdx;
    /// <summary>The account's id at the login: a guest's or the games service's.</summary>
    public string MyVID = "";
    /// <summary>The linked account of the games service.</summary>
    public string MyUID = "";
    /// <summary>He signed in again during a battle: the lobby reads all anew, and leads where he wants to go.</summary>
    public bool GoesOn;
    /// <summary>The account's summary; null before the login.</summary>
    public Res_General_GetUserInfo? BaseInfo;
    /// <summary>All loadouts and which of them is in use.</summary>
    public Res_Preset_GetInfo? PresetInfo;
    /// <summary>The characters; once it was asked for, the active one comes first.</summary>
    public readonly List<CharacterSlot> CharacterList = [];
    int _activeCharacterSlotIndex = -1;
    readonly ItemMgr _itemMgr = new();
    /// <summary>The city whose lobby the player enters.</summary>
    public THEME MyCity = THEME.LERAD;
    /// <summary>The latest word from the arena.</summary>
    public Res_PVP_GetUserInfo? PVPUserInfo;

    public MYSPACE MySpace { get; set; }
    public bool IsLobby() => MySpace is MYSPACE.Lobby or MYSPACE.FieldMap;
    public ItemMgr GetItemMgr() => _itemMgr;
    public string GetName() => BaseInfo?.mName ?? "";

    /// <summary>The account's number at the game server.</summary>
    public long UserIdx => _userIdx != 0 ? _userIdx : _userIdx = NetModule.GetUserIdx();

    /// <summary>The id of the character that plays; 0 for none.</summary>
    public int ActiveCharacterID
    {
        get => BaseInfo?.mActivePCID ?? 0;
        set
        {
            if (BaseInfo is null) return;
            BaseInfo.mActivePCID = value;
            _activeCharacterSlotIndex = -1;
            if (ActiveCharacterSlot is { } slot) SetExp(slot.Info.mExp);
        }
    }

    /// <summary>The character that plays; null before it is known. Its first look-up moves it to the front
    /// of the list.</summary>
    public CharacterSlot? ActiveCharacterSlot
    {
        get
        {
            if (_activeCharacterSlotIndex >= 0 && _activeCharacterSlotIndex < CharacterList.Count)
                return CharacterList[_activeCharacterSlotIndex];
            if (ActiveCharacterID == 0) return null;
            int found = CharacterList.FindIndex(slot => slot.Info.mCharID == ActiveCharacterID);
            if (found < 0)
            {
                Log.Error($"##[Error]## Invalid Character Slot Index !!!!, BaseInfo.mActivePCID : {ActiveCharacterID}");
                return null;
            }
            (CharacterList[0], CharacterList[found]) = (CharacterList[found], CharacterList[0]);
            return CharacterList[_activeCharacterSlotIndex = 0];
        }
    }

    public CHARACTERCLASS ActiveCharacterClass => ActiveCharacterSlot?.Data?.CharacterClass ?? CHARACTERCLASS.NONE;

    public void ClearCharacterList()
    {
        CharacterList.Clear();
        _activeCharacterSlotIndex = -1;
    }

    /// <summary>Takes over the account's characters in place of those held.</summary>
    public void SetCharacterList(List<CharacterInfo> characters)
    {
        ClearCharacterList();
        foreach (var info in characters)
        {
            var row = DataMgr.Inst.GetPCData(info.mCharID);
            if (row is null) Log.Error($"##[Error]## Not Find PCData Index : {info.mCharID}");
            CharacterList.Add(new() { Info = info, Data = row, CharProp = row is null ? null : new(row, info.mLevel) });
        }
    }

    /// <summary>The loadout in use.</summary>
    public PresetInfo? UsingPresetInfo
    {
        get
        {
            if (PresetInfo is not null && PresetInfo.mUsingPresetID < PresetInfo.mPresetList.Count)
                return PresetInfo.mPresetList[PresetInfo.mUsingPresetID];
            Log.Error("##[Error] using preset is empty!!");
            return null;
        }
    }

    /// <summary>The active hero and all that he wears, in the form in which the server tells it of others.</summary>
    public OtherUserPresetInfo Loadout
    {
        get
        {
            var preset = UsingPresetInfo ?? new();
            return new()
            {
                mUserIdx = UserIdx, mUserName = GetName(), mCharID = ActiveCharacterID, mLevel = (short)GetLevel(),
                mBadgeID = ActiveCharacterSlot?.Info.mBadgeID ?? 0, mMaskID = preset.mMaskID,
                mCostumeID = preset.mCostumeID, mCostumeVisable = preset.mCostumeVisable,
                mListEquip = _itemMgr.WornEquipment().ConvertAll(piece => piece.ItemInfo),
                mListSkill = [.. preset.mActiveSkillID.Concat(preset.mPassiveSkillID).Where(skill => skill != 0)]
            };
        }
    }

    public void ChangeCharacterMask(int maskID, bool forceResetAbility)
    {
        _itemMgr.EquipMask(maskID);
        if (forceResetAbility) ItemMgr.ApplyEquippedItemsToCharProp();
    }

    public void ResetAbility() => ActiveCharacterSlot?.CharProp?.GetAbilityMgr().ResetAbilityList();
    /// <summary>After a change of language: nothing that is held here depends on it.</summary>
    public void ResetName() { }

    public int GetExp() => ActiveCharacterSlot?.Info.mExp ?? 0;
    /// <summary>What the active hero is called.</summary>
    public string HeroName => Words.Of(ActiveCharacterSlot?.Data?.StringIndex ?? 0);
    public int GetLevel() => ActiveCharacterSlot?.Info.mLevel ?? 0;
    /// <summary>That of the best hero, by which all is measured that the whole account works for.</summary>
    public int HighestLevel => CharacterList.Select(slot => (int)slot.Info.mLevel).DefaultIfEmpty().Max();

    /// <summary>Sets the active character's experience and with it its level.</summary>
    public void SetExp(int exp)
    {
        if (ActiveCharacterSlot is not { } slot) return;
        slot.Info.mExp = exp;
        slot.Info.mLevel = (short)LevelOf(exp);
        slot.CharProp?.UpdateCharLevel(slot.Info.mLevel);
        OnExp?.Invoke();
    }

    /// <summary>Experience beyond the last row of the table is the highest level.</summary>
    static int LevelOf(int exp) => DataMgr.Inst.GetExpDataLevel(exp) is > 0 and var level ? level
        : Math.Min(DataMgr.Inst.GetExpDataLast()?.Index ?? 1, GlobalConst.CharMaxLevel);

    /// <summary>The experience that a level takes.</summary>
    public long GetMaxExp(int level) => (long)(440.0 * Math.Pow(1.25, level - 1));

    /// <summary>The experience gained between two states, each counted within its level.</summary>
    public long GetAddExp(int oldLevel, long oldExp, int newLevel, long newExp)
    {
        if (oldLevel == newLevel) return newExp - oldExp;
        long gained = GetMaxExp(oldLevel) - oldExp + newExp;
        for (int level = oldLevel + 1; level < newLevel; level++) gained += GetMaxExp(level);
        return gained;
    }
}
