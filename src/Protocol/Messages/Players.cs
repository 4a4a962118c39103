/*
 * Sets the wire layout of player data: the player's own characters, other players in lists,
 * another player's loadout and the battle log. A Wire method chains calls on a PacketStream, and
 * the order of those calls is the format, so the order of the declarations has no effect on it.
 * Fields go in by ref, which lets the stream set a value as well as take it. UserInfo has three
 * layouts and no plain Wire, so its caller must pick the one that fits the list.
 * OtherUserPresetInfo builds its layouts from shared parts, and PlayLog.WireLog shortens a log
 * before it goes out.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

/// <summary>One of the player's own characters.</summary>
public sealed class CharacterInfo : IWire
{
    public int mCharID;
    public int mUseMaskID;
    public short mLevel;
    public int mExp;
    public int mBadgeID;
    public int mCostumeID;
    public byte mCostumeVisable;
    public List<int> mMaskList = [];

    /// <summary>
    /// A ref argument must match its parameter type exactly, so widening mLevel from short, say,
    /// would also change how it travels.
    /// </summary>
    public void Wire(PacketStream s) =>
        s.Field(ref mCharID).Field(ref mUseMaskID).Field(ref mLevel).Field(ref mExp)
            .Field(ref mBadgeID).Field(ref mCostumeID)
            .Field(ref mCostumeVisable).List(mMaskList);
}

/// <summary>Another player in friend lists. Each kind of list has its own wire order.</summary>
public sealed class UserInfo
{
    public long mUserIdx;
    public int mUsingCharacterID;
    public short mLevel;
    public int mBadgeID;
    public string mNickname = "";
    public int mMetaData;
    public int mPassConnectTime;
    public int mPassGiftTime;
    public int mAttack;
    public int mArmor;
    public int mHP;
    public string mCountryCode = "";

    /// <summary>
    /// Puts the nickname before the badge, the reverse of the other two layouts, and is alone in
    /// carrying mPassGiftTime.
    /// </summary>
    public void WireFriend(PacketStream s)
    {
        s.Field(ref mUserIdx).Field(ref mUsingCharacterID).Field(ref mLevel).Field(ref mNickname).Field(ref mBadgeID);
        s.Field(ref mPassConnectTime).Field(ref mPassGiftTime);
        WirePower(s);
    }

    /// <summary>Recommended players and those who ask for friendship.</summary>
    public void WireCandidate(PacketStream s)
    {
        // Leaves out mPassGiftTime and mMetaData, so after reading this layout they still hold
        // what they held before, 0 in a new object.
        s.Field(ref mUserIdx).Field(ref mUsingCharacterID).Field(ref mLevel).Field(ref mBadgeID).Field(ref mNickname);
        s.Field(ref mPassConnectTime);
        WirePower(s);
    }

    /// <summary>
    /// Matches WireCandidate except for mMetaData, which goes in ahead of mPassConnectTime. Read
    /// with the wrong one of the two, every later field would shift.
    /// </summary>
    public void WireFound(PacketStream s)
    {
        s.Field(ref mUserIdx).Field(ref mUsingCharacterID).Field(ref mLevel).Field(ref mBadgeID).Field(ref mNickname);
        s.Field(ref mMetaData).Field(ref mPassConnectTime);
        WirePower(s);
    }

    /// <summary>
    /// Common tail of the three layouts; a change here alters them all at once.
    /// </summary>
    void WirePower(PacketStream s) => s.Field(ref mAttack).Field(ref mArmor).Field(ref mHP).Field(ref mCountryCode);
}

/// <summary>A further character of another player.</summary>
public sealed class OtherUserCharInfo : IWire
{
    public int mCharID;
    public short mLevel;
    public int mMaskID;
    public List<ItemInfo_Equip> mListEquip = [];

    /// <summary>
    /// Equipment goes in its short form here, not in the form that WireLists uses for the same
    /// type. The lambda is static and captures nothing: its own s hides the outer one.
    /// </summary>
    public void Wire(PacketStream s) =>
        s.Field(ref mCharID).Field(ref mLevel).Field(ref mMaskID)
            .List(mListEquip, static (equip, s) => equip.WireShort(s));
}

/// <summary>Another player's fighting loadout.</summary>
public sealed class OtherUserPresetInfo : IWire
{
    public long mUserIdx;
    public int mCharID;
    public short mLevel;
    public int mBadgeID;
    public string mUserName = "";
    public int mMaskID;
    public int mCostumeID;
    public byte mCostumeVisable;
    public string mCountryCode = "";
    public List<ItemInfo_Equip> mListEquip = [];
    public List<int> mListSkill = [];
    public List<int> mListMask = [];
    public List<OtherUserCharInfo> mListChar = [];

    /// <summary>A player looked at by others.</summary>
    public void Wire(PacketStream s)
    {
        // Name second and mask before badge: this order differs from WireIdentity and WireLook, so
        // those parts can't be reused here.
        s.Field(ref mUserIdx).Field(ref mUserName).Field(ref mCharID).Field(ref mLevel)
            .Field(ref mMaskID).Field(ref mBadgeID);
        s.Field(ref mCostumeID).Field(ref mCostumeVisable).Field(ref mCountryCode);
        WireLists(s);
    }

    /// <summary>The defender of a mine.</summary>
    public void WireDefender(PacketStream s)
    {
        // The country code isn't part of this layout, so a defender read from the stream keeps the
        // empty default.
        WireIdentity(s);
        WireLook(s);
        WireLists(s);
    }

    internal void WireIdentity(PacketStream s) =>
        s.Field(ref mUserIdx).Field(ref mCharID).Field(ref mLevel).Field(ref mBadgeID).Field(ref mUserName);
    internal void WireLook(PacketStream s) => s.Field(ref mMaskID).Field(ref mCostumeID).Field(ref mCostumeVisable);
    /// <summary>
    /// Each list goes with its elements' default layout. The characters in mListChar then write
    /// their own equipment in the short form.
    /// </summary>
    internal void WireLists(PacketStream s) => s.List(mListEquip).List(mListSkill).List(mListMask).List(mListChar);
}

/// <summary>An entry of a battle log: where both sides stood and what hit.</summary>
public sealed class PlayLog : IWire
{
    /// <summary>What fits into a report beside everything else.</summary>
    const int MaxEntries = 250;

    public float mOwnerPosX;
    public float mOwnerPosZ;
    public float mDefensePosX;
    public float mDefensePosZ;
    public int mAttckType;
    public int mDamage;

    public void Wire(PacketStream s) =>
        s.Field(ref mOwnerPosX).Field(ref mOwnerPosZ).Field(ref mDefensePosX).Field(ref mDefensePosZ)
            .Field(ref mAttckType).Field(ref mDamage);

    /// <summary>The log of a whole battle: a long one keeps its end.</summary>
    internal static PacketStream WireLog(PacketStream s, List<PlayLog> log)
    {
        // Cuts from the front: with 260 entries it removes the first 10 and keeps the last 250.
        // This changes the caller's own list, not a copy. Without the test a shorter log would
        // give a negative count, and RemoveRange would throw.
        if (log.Count > MaxEntries) log.RemoveRange(0, log.Count - MaxEntries);
        return s.List(log);
    }
}
