/*
 * Fills one row of the ranks at which a warband can be called, and answers its horn and its lock.
 * Init keeps the rank and Show sets the widgets, with either the lock or the horn visible. A call
 * passes the ticket check, the check for an own warband and a yes/no box before
 * onSummonCorpsBattle goes to the parent, which learns the choice from the row's index.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

/// <summary>A rank of warbands that the player can call.</summary>
public sealed class UIScrollCorpsBattleSummon : UIScrollListBase
{
    const int NoTicket = 112145, OneAtATime = 112146, FromLevel = 112147, BlowTheHorn = 112148;

    Node? parentUI;
    CorpsBattleRankData? corpsBattleRankData;
    Label rankName = null!, fixedReward = null!, attack = null!, armor = null!, lockLevel = null!;
    Sprite rankIcon = null!;
    Node locked = null!, horn = null!, newBadge = null!;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    public bool Init(Node parentUI, CorpsBattleRankData? corpsBattleRankData)
    {
        (this.parentUI, this.corpsBattleRankData) = (parentUI, corpsBattleRankData);
        // Without a rank the widgets keep what they had, and both click handlers do nothing
        // because the stored rank is null too.
        if (corpsBattleRankData is { } rank) return Guarded(() => Show(rank));
        Log.Warning("##[Warning] UIScrollCorpsBattleSummon. corpsBattleRankData == null");
        return false;
    }

    void Show(CorpsBattleRankData rank)
    {
        rankName.Text = Words.Of(rank.StringIndex);
        GameUIMgr.Inst.SetItemIcon(rank.AtlasName, rank.ResourceName, rankIcon);
        fixedReward.Text = DataMgr.Inst.GetStringDescData(rank.StringIndex) ?? "";
        (attack.Text, armor.Text, lockLevel.Text) = (Words.Amount((long)rank.Attack_min),
            Words.Amount((long)rank.Armor_min), Words.Level(rank.Level));
        // Reaching the rank's level is enough: for level 20, a player of level 19 sees the lock
        // and one of level 20 the horn.
        bool early = Player.GetLevel() < rank.Level;
        locked.SetActive(early);
        horn.SetActive(!early);
        newBadge.SetActive(UIBadgeMgr.Inst.IsCorpsBattleRank(rank.Rank));
    }

    void OnClick_Summon()
    {
        if (parentUI == null || corpsBattleRankData is not { } rank) return;
        // The ticket is checked first, so a player who lacks one and also has a warband is told
        // only of the ticket.
        if (Player.TicketCropsBattle < 1) GameUIMgr.Inst.Refuse(Words.Of(NoTicket));
        else if (UICorpsBattle.HasOwn) GameUIMgr.Inst.Refuse(Words.Of(OneAtATime));
        else GameUIMgr.Inst.ShowMessageBox(Words.Format(BlowTheHorn, Words.Of(rank.StringIndex)), MODAL_TYPE.YESNO,
            GameUIMgr.OnYes(Summon), false);
    }

    void Summon() { if (parentUI != null) parentUI.Send("onSummonCorpsBattle", ListItem?.Index ?? -1); }
    void OnClick_Lock()
    {
        if (corpsBattleRankData is { } rank) GameUIMgr.Inst.Refuse(Words.Format(FromLevel, Words.Amount(rank.Level)));
    }
}
