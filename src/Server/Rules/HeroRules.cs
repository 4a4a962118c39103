/*
 * Shows and changes what belongs to an account as a whole, and lists its heroes. Name, badge and
 * active character live in the player's Identity, which Select, Rename and ChangeBadge alter; the
 * other handlers only read. Rename must also keep World.Names in step, since that index decides
 * whether a name is taken and is what the search for friends goes through.
 */
using Brightmere.Rules;

namespace Brightmere.Server.Rules;

/// <summary>An account's summary, name and badge, its characters, and how others look.</summary>
static class HeroRules
{
    public static void Add(RuleBook book)
    {
        book.Ask<Res_General_GetUserInfo>(CS_GENERAL_GETUSERINFO, Introduce);
        book.Ask<Res_General_GetCharacterlist>(CS_GENERAL_GET_CHARACTER_LIST, ListHeroes);
        book.On<Req_General_SelectCharacter, ResBase>(CS_GENERAL_SELECT_CHARACTER, Select);
        book.On<Req_General_ChangeUserName, ResBase>(CS_GENERAL_CHANGE_USERNAME, Rename);
        book.On<Req_General_SetBadgeID, ResBase>(CS_GENERAL_SET_BADGE_ID, ChangeBadge);
        book.Ask<Req_General_GetOtherUserInfo, Res_General_GetOtherUserInfo>(
            CS_GENERAL_GET_OTHER_USER_INFO, (visit, request, reply) =>
        {
            // The number comes from the request, so it is tested before a Player is asked for.
            if (!visit.World.Exists(request.mUserIdx)) return ERR_GENERAL_GET_OTHER_USER_INFO_NOT_EXIST_VIEW_USER;
            reply.mOtherUserInfo = visit.World.Player(request.mUserIdx).Profile;
            return ERR_OK;
        });
        book.Ask<Res_General_GetMoneyInfo>(CS_GENERAL_GET_MONEY_INFO, (visit, reply) =>
        {
            var purse = visit.Player.Purse;
            (reply.mGameMoney, reply.mRuby, reply.mFriendPoint) = (purse.Gold, purse.Ruby, purse.FriendPoints);
            (reply.mTopaz, reply.mGachaTicket, reply.mEventMoney) = (purse.Topaz, purse.GachaTickets, purse.EventMoney);
        });
        book.Ask<Res_General_GetVIPInfo>(CS_GENERAL_GET_VIP_INFO,
            (visit, reply) => (reply.mVIPLevel, reply.mVIPExp) =
                ((short)visit.Player.VipRank, visit.Player.Purse.VipExperience));
    }

    static void Introduce(Visit visit, Res_General_GetUserInfo reply)
    {
        var (identity, purse) = (visit.Player.Identity, visit.Player.Purse);
        reply.mName = identity.Name;
        reply.mCountryCode = identity.Country;
        reply.mRuby = purse.Ruby;
        reply.mGameMoney = purse.Gold;
        (reply.mActivePCID, reply.mPresentCharID, reply.mVIPLevel) =
            (identity.ActiveCharacter, identity.ActiveCharacter, visit.Player.VipRank);
    }

    static void ListHeroes(Visit visit, Res_General_GetCharacterlist reply)
    {
        // The badge belongs to the account, so each hero in the list carries the same one.
        int badge = visit.Player.Identity.Badge;
        foreach (var player in visit.Player.Heroes)
        {
            var hero = player.Hero;
            reply.mCharacterList.Add(new()
            {
                mCharID = player.Character, mUseMaskID = hero.Mask, mLevel = (short)player.Level,
                mExp = hero.Experience, mBadgeID = badge,
                mCostumeID = hero.Costume,
                mCostumeVisable = (byte)(hero.HidesCostume ? 0 : 1), mMaskList = hero.Masks
            });
        }
    }

    static int Select(Visit visit, Req_General_SelectCharacter request, ResBase reply)
    {
        // A character that the data doesn't know ends the request with a thrown Refusal instead of
        // an ERR_ code, before anything is changed.
        if (visit.Data.GetPCData(request.mCharID) is null) throw new Refusal(Refusal.BadRequest);
        visit.Player.Identity.ActiveCharacter = request.mCharID;
        // The gains are made for the hero just chosen, through As, and not for the one the visit
        // began with.
        new Gains(visit.Player.As(request.mCharID)).GatheredMasks();
        return ERR_OK;
    }

    static int Rename(Visit visit, Req_General_ChangeUserName request, ResBase reply)
    {
        var identity = visit.Player.Identity;
        string name = request.mUserNewName.Trim();
        // Length is measured by NickName.Count and not by the string's own length. A negative
        // count has to be caught before the comparison with Shortest, which would report it as an
        // empty name.
        int letters = NickName.Count(name);
        // names stand in texts between commas and in colour codes
        if (letters < 0) throw new Refusal(Refusal.BadRequest);
        if (letters < NickName.Shortest) return ERR_GENERAL_CHANGE_NAME_EMPTY_NAME;
        // A name that Tidy would alter is refused and not silently corrected, so a player never
        // ends up with a name he didn't type.
        if (letters > NickName.Longest || name != Writing.Tidy(name))
            return ERR_GENERAL_CHANGE_NAME_LONG_NAME;
        // The look is compared beside the name itself, so that a banned or taken name can't be had
        // by writing it with similar letters.
        string look = NickName.Look(name);
        // the game asks too, but a cheater's doesn't
        if (visit.Data.BannedWords.IsBannedName(name) || visit.Data.BannedWords.IsBannedName(look))
            return ERR_GENERAL_CHANGE_NAME_INPUTDATA;
        // The comparison is exact and the next check skips the player's own account, so changing
        // only the case, from "anna" to "Anna", isn't stopped by either.
        if (name == identity.Name) return ERR_GENERAL_CHANGE_NAME_NOT_CHANGE_NAME;
        if (visit.World.Names.Any(known => known.Value != visit.Account
            && (known.Key.Equals(name, StringComparison.OrdinalIgnoreCase)
                || NickName.IsAlike(NickName.Look(known.Key), look))))
            return ERR_GENERAL_CHANGE_NAME_DUPLICATION;
        if (!NickName.HasOneScript(name)) return ERR_GENERAL_CHANGE_NAME_INPUTDATA;
        // The order matters: the old name must leave the index while identity still holds it, and
        // Remember needs the identity with the new one. Swapped, the old name would stay taken.
        visit.World.ForgetName(identity.Name);
        identity.Name = name;
        visit.World.Remember(visit.Account, identity);
        return ERR_OK;
    }

    /// <summary>Frames come with VIP ranks; without a face of his own a player shows his hero's.</summary>
    static int ChangeBadge(Visit visit, Req_General_SetBadgeID request, ResBase reply)
    {
        // One number holds both frame and face, and each part is checked by itself.
        int frame = Ids.Frame(request.mBadgeID), face = Ids.Face(request.mBadgeID), rank = visit.Player.VipRank;
        // A rank keeps the frames of the ranks below it: one granted in row 2 is open to ranks 2
        // and 3, but not to 1.
        bool mayFrame = visit.Data._vipDataTable.Exists(row =>
            row.Index <= rank && row.StructREWARDGROUP.Any(
                grant => grant.Reward_Type == VIPREWARD.PC_FRAME && grant.Reward_Index == frame));
        // Face 0 means none and needs no lookup. An unknown face gives null, which differs from
        // FACE, and is refused like one of another category.
        if (!mayFrame || face != 0 && visit.Data.GetFaceData(face)?.Category != FACECATEGORY.FACE)
            return ERR_GENERAL_SET_BADGE_ID_NOT_EXIST_BADGE;
        visit.Player.Identity.Badge = request.mBadgeID;
        return ERR_OK;
    }
}
