/*
 * Tests equipping and enhancing skills, above all what happens when client and server disagree.
 * The constructor adjusts the skill tables before the lobby is entered, and each test then calls
 * Open, which fills the screen field the others rely on. Experience and spirits are given only to
 * the client, so its own checks pass and the server is the one to refuse.
 */
using Brightmere.GameData;
using Brightmere.Server.Tests;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

/// <summary>The skill screen of a swordhand who knows one active and one passive skill.</summary>
public sealed class SkillScreenTests : LobbyTest
{
    /// <summary>
    /// Null until Open has run; Slots depends on it too.
    /// </summary>
    UIPopupSkill screen = null!;
    UIEquipSkill Slots => screen.Node.FindDeep("slots")!.GetComponent<UIEquipSkill>()!;

    public SkillScreenTests()
    {
        // Every row is made visible and given a type and class, so that the hero's skills can
        // appear on the screen.
        foreach (var row in DataMgr.Inst._activeSkillDataTable)
            (row.DisplayUI, row.SkillType, row.CharacterClass) = (true, SKILLTYPE.SPECIAL, CHARACTERCLASS.LAMBAST);
        foreach (var row in DataMgr.Inst._passiveSkillDataTable)
            (row.DisplayUI, row.SkillType, row.CharacterClass) = (true, SKILLTYPE.SUPPORT, CHARACTERCLASS.COMMON);
        Enter(SmallWorld.Swordhand);
    }

    void Open()
    {
        Lobby.OpenUIPopup(nameof(UIPopupSkill), []);
        screen = (UIPopupSkill)Lobby.GetUIPopupBy(nameof(UIPopupSkill))!;
    }

    [Fact]
    public void A_slot_that_names_a_foreign_skill_takes_the_classs_own()
    {
        // Puts a skill into the first slot that isn't for this use; opening the screen must
        // replace it.
        Player.GetSelectedActiveSkillArray()[0] = SmallWorld.LearntSkill;
        Open();
        Assert.Equal(SmallWorld.Skill, Player.GetSelectedActiveSkill(0));
    }

    [Fact]
    public void A_skill_has_one_place_and_the_second_opens_with_the_level()
    {
        Open();
        screen.OnClickEquip();
        var places = Slots.Node.GetComponentsInChildren<UISkillSlot>();
        // At the starting level the second slot is closed, so the tap changes nothing and the
        // skill stays in the first.
        places[1].OnClickSlot(SmallWorld.Skill);
        Assert.Equal((SmallWorld.Skill, 0), (places[0]._skillIndex, places[1]._skillIndex));
        screen.OnClick_Exit(); // nothing was changed
        Assert.False(GameUIMgr.Inst.IsShowMessageBox() || Slots.Node.ActiveSelf);

        Player.SetExp(DataMgr.Inst.GetExpData(3)!.Accumulate_EXP);
        screen.OnClickEquip();
        places[1].OnClickSlot(SmallWorld.Skill);
        // The skill moves rather than being copied: its old slot is left with 0.
        Assert.Equal((0, SmallWorld.Skill), (places[0]._skillIndex, places[1]._skillIndex));
        screen.OnClick_Exit();
        // After a change, leaving brings up a question, and No keeps the slots open.
        Answer("OnButtonNo");
        Assert.True(Slots.Node.ActiveSelf);
        // to the server he is a beginner yet: what it refuses changes nothing
        Assert.False(Slots.SaveToServer(SKILLTYPE.SPECIAL));
        // The new arrangement was only on the screen; the player's own list is untouched because
        // saving failed.
        Assert.Equal(0, Player.GetSelectedActiveSkill(1));
    }

    [Fact]
    public void Without_spirits_nothing_is_asked_of_the_server_and_a_refusal_changes_nothing()
    {
        Open();
        screen.Node.Send("Onclick_SkillEnhance");
        Assert.False(screen.Enhanceing);

        // spirits of which the server knows nothing
        Player.GetItemMgr().AddItem_Etc(new ItemInfo { mIdx = 77, mID = SmallWorld.Spirit, mCnt = 9 });
        screen.Node.Send("Onclick_SkillEnhance");
        Assert.False(screen.Enhanceing);
        Assert.Equal((SmallWorld.Skill, SmallWorld.Skill),
            (Player.GetSelectedActiveSkill(0), screen._selectSkillIndex));
        // The spirits are still all there, so they aren't spent before the server agrees.
        Assert.Equal(9, Player.GetItemMgr().GetItemCount(ITEMTYPE.SPIRIT, SmallWorld.Spirit));
    }
}
