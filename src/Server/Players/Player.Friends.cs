using Brightmere.Rules;

namespace Brightmere.Server;

public sealed partial class Player
{
    public Circle Circle => World.Get<Circle>(Account);

    /// <summary>Makes two accounts friends, on both sides. The made-up players keep no list:
    /// everybody is their friend.</summary>
    public void Befriend(long other)
    {
        Add(this, other);
        if (World.Get<Identity>(other).IsBot) return;
        Add(World.Player(other), Account);
        World.Get<Circle>(other).Version++;

        static void Add(Player player, long friend)
        {
            var circle = player.Circle;
            circle.Asking.Remove(friend);
            circle.Friends.Add(new() { Account = friend });
            player.Reached(OBJECTTYPE.ADD_FRIEND, circle.Friends.Count);
        }
    }

    /// <summary>Notes to the minute when the player did something last.</summary>
    public void IsHere()
    {
        if (Now - Identity.LastSeen > TimeSpan.FromMinutes(1)) Identity.LastSeen = Now;
    }

    /// <summary>Seconds since the player was last seen. The made-up ones are never long away.</summary>
    public int SecondsAway
    {
        get
        {
            if (Identity.IsBot) return (int)((Account * 977 + Now.Ticks / TimeSpan.TicksPerMinute / 10) % 90 * 60);
            return World.Sessions.IsOnline(Account, Now) ? 0
                : (int)Math.Min(int.MaxValue, (Now - Identity.LastSeen).TotalSeconds);
        }
    }

    /// <summary>The character with all that it wears and knows.</summary>
    public CharacterProperty Fighter
    {
        get
        {
            var hero = Hero;
            var property = new CharacterProperty(Data.GetPCData(Character)!, Level, Data);
            var abilities = property.GetAbilityMgr();
            var pieces = WornPieces.Select(Join).ToList();
            foreach (var piece in pieces)
            {
                abilities.AddAbility(piece.MainAbilityType, piece.MainAbilityValue, true);
                for (int i = 0; i < 3; i++)
                {
                    abilities.AddAbility(piece.GetFixedSubAbilityType(i), piece.GetFixedSubAbilityValue(i), true);
                    abilities.AddAbility(piece.GetRandomSubAbilityType(i), piece.GetRandomSubAbilityValue(i, 0), true);
                }
            }
            abilities.AddSetAbility([.. pieces.Select(piece => piece.ItemID)]);
            abilities.AddMaskAbility(hero.Mask, true, 1);
            abilities.AddCostumeAbility(hero.Costume, true);
            abilities.AddPassiveSkillListAbility(hero.Worn.mPassiveSkillID);
            return property;
        }
    }

    /// <summary>Attack, armour and life, as others see them.</summary>
    public (int Attack, int Armour, int Life) Strength =>
        Fighter is var self ? (Rounded(self.GetAttackPower(false, false, false)),
            Rounded(self.GetBaseArmorPower(false, false, false)), Rounded(self.GetLife())) : default;

    static int Rounded(float value) => (int)MathF.Round(value, MidpointRounding.AwayFromZero);

    public IEnumerable<ItemInfo_Equip> WornPieces =>
        Hero.Worn.mEquipItem.Where(index => index != 0).Select(Gear.Find).OfType<ItemInfo_Equip>();

    /// <summary>This player as a row in the lists of others.</summary>
    public UserInfo Card
    {
        get
        {
            var identity = Identity;
            var (attack, armour, life) = Strength;
            return new()
            {
                mUserIdx = Account, mUsingCharacterID = Character, mLevel = (short)Level,
                mBadgeID = identity.Badge, mNickname = identity.Name,
                mPassConnectTime = SecondsAway,
                mAttack = attack, mArmor = armour, mHP = life, mCountryCode = identity.Country
            };
        }
    }

    /// <summary>All that others see when they look closely: equipment, skills,
    /// masks and the other characters.</summary>
    public OtherUserPresetInfo Profile
    {
        get
        {
            var (identity, hero) = (Identity, Hero);
            return new()
            {
                mUserIdx = Account, mUserName = identity.Name, mCharID = Character, mLevel = (short)Level,
                mMaskID = hero.Mask, mBadgeID = identity.Badge,
                mCostumeID = hero.Costume,
                mCostumeVisable = (byte)(hero.HidesCostume ? 0 : 1),
                mCountryCode = identity.Country, mListEquip = [.. WornPieces],
                // active skills stand first: their place is the place of their button
                mListSkill = [.. hero.Worn.mActiveSkillID.Concat(hero.Worn.mPassiveSkillID).Where(skill => skill != 0)],
                mListMask = hero.Masks,
                mListChar = [.. OtherHeroes]
            };
        }
    }

    /// <summary>The characters that lend the active one their strength.</summary>
    public IEnumerable<OtherUserCharInfo> OtherHeroes => Heroes.Where(hero => hero.Character != Character)
        .Select(hero => new OtherUserCharInfo
        {
            mCharID = hero.Character, mLevel = (short)hero.Level, mMaskID = hero.Hero.Mask,
            mListEquip = [.. hero.WornPieces]
        });
}
