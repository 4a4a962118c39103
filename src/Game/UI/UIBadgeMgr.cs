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

/// <summary>What can be news: an item by its index, a mask, a skill by its family, a part of the game by its formula,
/// a region to scout, a place of the road, the road through a region by its first place, an hour, and a pack by the
/// level that announces it.</summary>
public enum NEWS { ITEM, MASK, SKILL, CONTENT, AREA, SPOT, ROAD, LEVEL, PACK }

/// <summary>
/// Remembers, through restarts too, what the player hasn't looked at yet. Screens ask it whether to show a red dot and
/// tell it what was seen. News follows from what he has, less what he has seen, and so outlives the moment at which it
/// came.
/// </summary>
public sealed partial class UIBadgeMgr : Singleton<UIBadgeMgr>
{
    /// <summary>How often another player or character has come.</summary>
    static int loads;

    delegate bool Reader<T>(string text, out T entry);

    /// <summary>A list that is stored with each change: every entry with a comma after it, under the server, the
    /// player's name and mostly the character's class.</summary>
    sealed class Stored<T>(string prefix, Reader<T> read, Func<T, string> write, bool perClass = true)
    {
        readonly List<T> entries = [];
        string key = "";
        int loaded = -1;

        public IReadOnlyList<T> Entries => Held;

        /// <summary>The present player's entries, read when they are first needed.</summary>
        List<T> Held
        {
            get
            {
                if (loaded == loads) return entries;
                loaded = loads;
                entries.Clear();
                key = PrefsMgr.Inst.isPossibleSave()
                    ? Servers.Key(Text.Str(prefix, Player.GetName(), perClass ? Player.ActiveCharacterClass : null))
                    : "";
                if (key == "") return entries;
                foreach (string part in Preferences.GetString(key).Split(',', StringSplitOptions.RemoveEmptyEntries))
                    if (read(part, out var entry)) entries.Add(entry);
                return entries;
            }
        }

        /// <summary>This device knows the player.</summary>
        public bool Exists => Held.Count > 0 || Preferences.Has(key);

        public bool Contains(T entry) => Held.Contains(entry);
        public void Add(T entry)
        {
            if (Contains(entry)) return;
            entries.Add(entry);
            Save();
        }

        public bool Remove(T entry) => RemoveAll(held => Equals(held, entry));
        public void Clear() => RemoveAll(_ => true);

        public bool RemoveAll(Predicate<T> gone)
        {
            if (Held.RemoveAll(gone) == 0) return false;
            Save();
            return true;
        }

        public void Replace(List<T> now)
        {
            Held.Clear();
            entries.AddRange(now);
            Save();
        }

        void Save()
        {
            if (key != "") Preferences.SetString(key, string.Concat(entries.Select(entry => write(entry) + ",")));
        }
    }

    static UserInfo Player => GameMgr.Inst.UserInfo;
    static ItemMgr Bag => Player.GetItemMgr();
    static CHARACTERCLASS Class => Player.ActiveCharacterClass;

    static Stored<long> Indices(string prefix, bool perClass = true) => new(prefix, long.TryParse, Number, perClass);
    static Stored<int> Numbers(string prefix) => new(prefix, int.TryParse, Number);
    static Stored<T> Names<T>(string prefix) where T : struct, Enum =>
        new(prefix, (text, out name) => Enum.TryParse(text, ignoreCase: true, out name), name => name.ToString());
    /// <summary>Entries that are written as two numbers, "5_1".</summary>
    static Stored<T> Pairs<T>(string prefix, Func<long, byte, T> join, Func<T, string> write) => new(prefix,
        (text, out entry) =>
        {
            var (first, second) = (0L, (byte)0);
            bool good = text.Split('_') is [var one, var two]
                && long.TryParse(one, out first) && byte.TryParse(two, out second);
            entry = join(first, second);
            return good;
        }, write);
    static string Number<T>(T number) where T : IFormattable => number.ToString(null, CultureInfo.InvariantCulture);

    // what is new
    readonly Stored<long> _listNewItemIdx = Indices("new_item_idx_");
    readonly Stored<int> _listNewMaskId = Numbers("new_mask_id_"), _listNewSkillId = Numbers("new_skill_id_");
    readonly Stored<FORMULA> _listNewOpenContentId = Names<FORMULA>("new_OpenContent_id_");
    readonly Stored<CORPSBATTLERANK> _listRankByCoprsBattleRank = Names<CORPSBATTLERANK>("old_CorpsBattle_Rank_");
    /// <summary>Equipment that nobody has offered to wear yet.</summary>
    readonly Stored<long> _listUnofferedItemIdx = Indices("unoffered_item_idx_");
    // what was seen
    readonly Stored<BadgeMine> _listOldMine = Pairs("old_Mine_id_",
        (idx, type) => new BadgeMine { mMineIdx = idx, mMineType = type }, mine => $"{mine.mMineIdx}_{mine.mMineType}");
    readonly Stored<BadgeCorpsBattle> _listOldCorpsBattlePlaying = Pairs("old_CorpsBattle_id_",
        (idx, status) => new BadgeCorpsBattle { mCorpBattleIdx = idx, mStatus = status },
        battle => $"{battle.mCorpBattleIdx}_{battle.mStatus}");
    readonly Stored<long> _listOldGameFriendID = Indices("old_game_friend_idx_", perClass: false),
        _listOldInviteFriendID = Indices("old_add_friend_idx_", perClass: false);
    /// <summary>What was marked as new when it came, and what the player was told or shown.</summary>
    readonly Stored<(NEWS Kind, long Id)> _listSeen = Pairs<(NEWS Kind, long Id)>("seen_",
        (id, kind) => ((NEWS)kind, id), news => $"{news.Id}_{(byte)news.Kind}");

    /// <summary>Takes up what was stored for the present player and character, and marks what has come since.
    /// All that he has must be loaded.</summary>
    public void Load()
    {
        loads++;
        _listNewItemIdx.RemoveAll(idx => Bag.GetBaseItemClientByItemIdx(idx) is null);
        _listUnofferedItemIdx.RemoveAll(idx => Bag.GetEquipItemByItemIdx(idx) is null);
        // whom this device doesn't know has seen it all elsewhere
        if (_listSeen.Exists) { TakeIn(); return; }
        SeeAll();
        // but a new hero has never seen the masks whose shards others have gathered
        if (Player.GetExp() == 0) AddNewMaskId([.. Masks]);
    }

    /// <summary>Nothing that the player has now is news.</summary>
    public void SeeAll() => _listSeen.Replace([.. All()]);

    public bool IsUnseen(NEWS kind, long id) => _listSeen.Exists && !_listSeen.Contains((kind, id));

    /// <summary>The player was told of it, or shown it; it isn't news again.</summary>
    public void See(NEWS kind, long id) { if (_listSeen.Exists) _listSeen.Add((kind, id)); }
}
