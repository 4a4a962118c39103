using Brightmere.Rules;

namespace Brightmere.Server;

/// <summary>Lets the made-up players move in, grow a little each day, and welcome newcomers.</summary>
static class Residents
{
    public static void Settle(World world)
    {
        foreach (var role in Cast.All)
        {
            // players have come before
            if (world.FindByName(role.Name) != 0) continue;
            var player = world.Create("");
            var identity = player.Identity;
            identity.Name = role.Name;
            identity.Country = role.Country;
            identity.Language = role.Language;
            identity.IsBot = true;
            identity.ActiveCharacter = world.Data.GetPCData(role.Class)?.Index ?? player.Character;
            identity.Badge += (int)role.Class;
            world.Remember(player.Account, identity);
            foreach (var hero in player.Heroes)
                Train(hero, hero.Class == role.Class ? role.Level : Math.Max(1, role.Level * 2 / 3),
                    taste: (int)player.Account);
        }
        world.Common<Town>().Day = world.Calendar.Day;
    }

    /// <summary>How many levels they gain beyond those they came with: there are always some for newcomers.</summary>
    const int Growth = 3;

    /// <summary>Each new day finds everybody a little more experienced, and now and then better dressed.</summary>
    public static void Wake(World world)
    {
        var town = world.Common<Town>();
        int today = world.Calendar.Day, days = Math.Min(30, today - town.Day);
        town.Day = today;
        if (days <= 0) return;
        foreach (long bot in world.Bots)
        {
            var player = world.Player(bot);
            if (Array.Find(Cast.All, one => one.Name == player.Identity.Name) is not { } role) continue;
            int before = player.Level, next = world.Data.GetExpDataPureMaxExp(player.Hero.Experience);
            // the higher, the slower
            player.Hero.Experience = Math.Min(player.Hero.Experience + (int)((long)next * days / (4 + before)),
                world.Data.GetExpData(role.Level + Growth)?.Accumulate_EXP ?? int.MaxValue);
            if (player.Level != before) Train(player, player.Level, taste: (int)bot);
        }
    }

    /// <summary>Among so many of the lowest level a newcomer finds his first friends.</summary>
    const int FirstFriends = 12;

    /// <summary>Some low-level players are friends from the start, and some would like to be.</summary>
    public static void Welcome(Player newcomer)
    {
        var world = newcomer.World;
        var neighbours = world.Bots.OrderBy(bot => world.Player(bot).Level).Take(FirstFriends).ToList();
        world.Dice.Shuffle(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(neighbours));
        foreach (long friend in neighbours.Take(3)) newcomer.Befriend(friend);
        newcomer.Circle.Asking.AddRange(neighbours.Skip(3).Take(2));
        newcomer.Circle.Version++;
    }

    /// <summary>From so many skills one chooses those that one uses.</summary>
    const int Favourites = 6;

    /// <summary>Brings a hero to a level, with the skills, the mask and the equipment that one has by then.</summary>
    internal static void Train(Player hero, int level, int taste)
    {
        var data = hero.Data;
        var state = hero.Hero;
        state.Experience = Math.Max(state.Experience, data.GetExpData(level)?.Accumulate_EXP ?? 0);
        foreach (var row in data._expDataTable)
            foreach (var group in row.StructCLASSSTATGROUP)
                if (row.Index <= level && group.CharacterClass == hero.Class && group.GetSkill != 0
                    && !state.Skills.Contains(group.GetSkill))
                    state.Skills.Add(group.GetSkill);
        // of the skills that he has learnt lately everybody likes others
        int[] active = [.. state.Skills.FindAll(data.IsActiveSkillData).TakeLast(Favourites)];
        new Random(taste).Shuffle(active);
        Fill(state.Worn.mActiveSkillID, active, hero.OpensSecondSkill ? 2 : 1);
        Fill(state.Worn.mPassiveSkillID, state.Skills.FindAll(data.IsPassiveSkillData), 3);

        var masks = data._maskDataTable.FindAll(
            mask => mask.Limit_CharacterClass == hero.Class && Ids.Level(mask.Index) == 1);
        if (level >= 5 && state.Mask == 0 && masks.Count > 0)
            state.Masks.Add(state.Mask = state.Worn.mMaskID =
                masks[hero.World.Dice.Next(Math.Min(masks.Count, 1 + level / 4))].Index);

        int star = GearGrowth.StarsAt(level);
        if (hero.Gear.Pieces.Exists(piece => GlobalFunction.GetItemStarLevel(piece.mID) == star)) return;
        hero.Gear.Pieces.Clear();
        Array.Clear(state.Worn.mEquipItem);
        foreach (var slot in data._equipItemDataTable.Where(
            row => row.CharacterClass == hero.Class && row.StarGrade == star).GroupBy(row => row.MinorParts))
        {
            var choices = slot.ToList();
            var piece = hero.Forge(choices[hero.World.Dice.Next(choices.Count)]);
            piece.mExp = GlobalFunction.GetItemEnhanceExpByLevel(star,
                1 + hero.World.Dice.Next(Math.Max(1, choices[0].EnhanceLV_Max / 2)), data);
            state.Worn.mEquipItem[(int)slot.Key] = piece.mIdx;
        }
    }

    /// <summary>The last skills come first.</summary>
    static void Fill(int[] slots, IReadOnlyList<int> skills, int open)
    {
        Array.Clear(slots);
        for (int i = 0; i < Math.Min(open, skills.Count); i++) slots[i] = skills[^(i + 1)];
    }
}
