using System.Globalization;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>A mine as the player last saw it.</summary>
public sealed class BadgeMine
{
    public long mMineIdx;
    public byte mMineType;
}

/// <summary>A shared battle as the player last saw it.</summary>
public sealed class BadgeCorpsBattle
{
    public long mCorpBattleIdx;
    public byte mStatus;
}

/// <summary>Remembers, through restarts too, what the player hasn't looked at yet.
/// Screens ask it whether to show a red dot and tell it what was seen.</summary>
public sealed partial class UIBadgeMgr : Singleton<UIBadgeMgr>
{
    /// <summary>A list and its stored text: each entry with a comma after it, under the player's name and mostly the
    /// character's class.</summary>
    sealed class Stored<T>(string prefix, bool perClass, Func<T, string> write, bool loaded = false)
    {
        string key = "";
        /// <summary>It holds what it should: a list that nobody has loaded or filled must not wipe out the
        /// stored one.</summary>
        bool known;

        /// <summary>Null before it was first loaded or needed.</summary>
        public List<T>? Entries = loaded ? [] : null;

        string Key()
        {
            if (key == "" && PrefsMgr.Inst.isPossibleSave())
                key = Text.Str(prefix, Player.GetName(), perClass ? Player.ActiveCharacterClass : null);
            return key;
        }

        public void Save()
        {
            if (Entries is not null && (known || Entries.Count > 0) && Key() is { Length: > 0 } place)
                Preferences.SetString(place, string.Concat(Entries.Select(entry => write(entry) + ",")));
        }

        /// <summary>Takes the present player's entries in, one by one.</summary>
        public void Load(Action<string> add)
        {
            key = "";
            Entries = [];
            known = true;
            if (Key() is { Length: > 0 } place)
                foreach (string part in Preferences.GetString(place).Split(',', StringSplitOptions.RemoveEmptyEntries))
                    add(part);
        }

        public bool Add(T entry)
        {
            if (Entries!.Contains(entry)) return false;
            Entries.Add(entry);
            known = true;
            return true;
        }
    }

    static UserInfo Player => GameMgr.Inst.UserInfo;
    static ItemMgr Bag => Player.GetItemMgr();
    static CHARACTERCLASS Class => Player.ActiveCharacterClass;
    static string Number<T>(T number) where T : IFormattable => number.ToString(null, CultureInfo.InvariantCulture);

    // what is new
    readonly Stored<long> _listNewItemIdx = new("new_item_idx_", true, Number, loaded: true);
    readonly Stored<int> _listNewMaskId = new("new_mask_id_", true, Number, loaded: true);
    readonly Stored<int> _listNewSkillId = new("new_skill_id_", true, Number, loaded: true);
    readonly Stored<FORMULA> _listNewOpenContentId = new("new_OpenContent_id_", true,
        content => content.ToString(), loaded: true);
    readonly Stored<CORPSBATTLERANK> _listRankByCoprsBattleRank = new("old_CorpsBattle_Rank_",
        true, rank => rank.ToString());
    /// <summary>Equipment that nobody has offered to wear yet.</summary>
    readonly Stored<long> _listUnofferedItemIdx = new("unoffered_item_idx_", true, Number);
    // what was seen
    readonly Stored<BadgeMine> _listOldMine = new("old_Mine_id_", true, mine => $"{mine.mMineIdx}_{mine.mMineType}");
    readonly Stored<BadgeCorpsBattle> _listOldCorpsBattlePlaying = new("old_CorpsBattle_id_", true,
        battle => $"{battle.mCorpBattleIdx}_{battle.mStatus}");
    readonly Stored<long> _listOldGameFriendID = new("old_game_friend_idx_", false, Number);
    readonly Stored<long> _listOldInviteFriendID = new("old_add_friend_idx_", false, Number);

    /// <summary>Takes in what was stored for the present player and character. The bag must be there:
    /// what it doesn't hold isn't new.</summary>
    public void Load()
    {
        _listNewItemIdx.Load(part =>
        {
            if (long.TryParse(part, out long idx) && Bag.GetBaseItemClientByItemIdx(idx) is not null)
                _listNewItemIdx.Add(idx);
        });
        _listUnofferedItemIdx.Load(part =>
        {
            if (!long.TryParse(part, out long idx) || Bag.GetEquipItemByItemIdx(idx) is null) return;
            GameMgr.Inst.AddAquiredNewEquipItem(idx);
        });
        _listUnofferedItemIdx.Entries = GameMgr.Inst.AcquiredNewEquipItemList; // from here on it is kept there
        _listNewMaskId.Load(part => { if (int.TryParse(part, out int id)) AddNewMaskId(id); });
        _listNewSkillId.Load(part => { if (int.TryParse(part, out int id)) AddNewSkillID(id); });
        _listNewOpenContentId.Load(part => AddNewOpenContentID(Util.ParseEnum<FORMULA>(part)));
        LoadCorpsBattles();
        LoadRanks();
        LoadFriends(_listOldGameFriendID);
        LoadFriends(_listOldInviteFriendID);
        LoadMines();
    }

    public void Save()
    {
        _listNewItemIdx.Save();
        _listUnofferedItemIdx.Save();
        _listNewMaskId.Save();
        _listNewSkillId.Save();
        SaveOpenContentList();
        _listOldCorpsBattlePlaying.Save();
        _listRankByCoprsBattleRank.Save();
        _listOldGameFriendID.Save();
        _listOldInviteFriendID.Save();
        _listOldMine.Save();
    }

    public void SaveOpenContentList() => _listNewOpenContentId.Save();

    static void LoadFriends(Stored<long> list) =>
        list.Load(part => { if (long.TryParse(part, out long idx)) list.Add(idx); });
    void LoadRanks() =>
        _listRankByCoprsBattleRank.Load(part => _listRankByCoprsBattleRank.Add(Util.ParseEnum<CORPSBATTLERANK>(part)));
    void LoadMines() => _listOldMine.Load(part =>
    {
        if (Pair(part) is var (idx, type)) _listOldMine.Entries!.Add(new() { mMineIdx = idx, mMineType = type });
    });
    void LoadCorpsBattles() => _listOldCorpsBattlePlaying.Load(part =>
    {
        if (Pair(part) is var (idx, status))
            _listOldCorpsBattlePlaying.Entries!.Add(new() { mCorpBattleIdx = idx, mStatus = status });
    });
    static (long, byte)? Pair(string part) =>
        part.Split('_') is [var first, var second] && long.TryParse(first, out long idx)
            && byte.TryParse(second, out byte state) ? (idx, state) : null;
}
