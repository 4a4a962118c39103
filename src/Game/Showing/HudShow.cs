/*
 * Lays the battle interface over a diorama of one fighter and twenty monsters, without running a
 * fight. Open first fills the player, his hero, spot and stage in the game's singletons, then
 * builds the interface and sets its bars, skills and labels by hand. Two callbacks do the rest:
 * Choose turns the interface to the moment picked, and the stage's Updated adds damage numbers and
 * raises the combo. Both work on the objects that Open made, which they capture.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The battle's interface over a place with figures and made-up numbers,
/// one moment of a fight after the other.</summary>
static class HudShow
{
    const int TwoCharges = 103009;
    static readonly string[] kinds = ["Sporeling", "Bonemask", "Willowmask", "Thornboar", "Nutslinger", "Hornet"];

    public static void Open(Show show)
    {
        var stage = Diorama.Open("forest-1", Viewpoint.Battle(0));
        stage.Add("Heroes/Fighter", 0);
        // Rows of seven, since i / 7 divides whole numbers: i = 8 stands at 1.5 + .7 = 2.2 and 1.2
        // - .9 = .3.
        for (int i = 0; i < 20; i++)
            stage.Add("Monsters/" + kinds[i % kinds.Length], 1.5f + i % 7 * .7f, 1.2f - i / 7 * .9f, 248,
                i % 3 == 0 ? "move" : "idle", i * .13f);
        // only what is seen: nobody fights here
        (InGameMain.Inst.Enabled, InGameMain.Inst.IsGameStart) = (false, true);
        var hud = Resources.Load<Template>("UI/Ingame/InGameUI")!.Instantiate().GetComponent<InGameUIHandler>()!;
        var player = GameMgr.Inst.UserInfo;
        // The active hero and the one entry of the character list below take their index from the
        // same row, so that the one can be found by the other.
        player.BaseInfo = new() { mName = "Ayla", mActivePCID = DataMgr.Inst._pcDataTable[0].Index };
        player.SetCharacterList([new() { mCharID = DataMgr.Inst._pcDataTable[0].Index, mLevel = 42, mBadgeID = 1000 }]);
        var spot = DataMgr.Inst._spotDataTable.First(row => row.SpotType == SPOTTYPE.MAIN);
        player.SetCurrSpot(new SpotInfo_Client { Data = spot, StageID = DataMgr.Inst._stageDataTable[0].Index });
        StageMgr.Inst.TotalClearTimeOfStage = 107;
        hud.Init();
        hud.ShowUI();
        var numbers = Resources.Load<Template>("UI/Controls/DamageText/DamageTextManager")!.Instantiate()
            .GetComponent<DamageTextMgr>()!;
        var layout = hud.Node.GetComponentInChildren<InGameUINormal>()!;
        layout.UIRoomProgress.Init(5, 2);
        layout.SprGoNextRoom.Node.SetActive(false);
        layout.ChangeHP(21840, 30300);
        var skills = hud.Node.GetComponentsInChildren<UISpecialSkillButton>();
        for (int i = 0; i < skills.Count; i++)
        {
            skills[i].ActionButton.SetIcon(i == 0 ? "skill_noonblade" : "skill_shield_rush");
            skills[i].StackGuage.FillAmount = .35f + i * .4f;
        }
        skills[0].ActionButton.SetCoolTime(12, Clock.Time + .01f);
        skills[1].SkillNameLabel.Text = "Moon Arc";
        skills[1].SkillEnergyLabel.Text = Words.Of(TwoCharges);
        skills[1].SkillInfoObj.SetActive(true);
        foreach (var figure in stage.Figures.Skip(1))
        {
            var bar = Resources.Load<Template>("UI/Ingame/HPBar")!.Instantiate();
            hud.SetParentDefaultIngameUI(bar, System.Numerics.Vector3.One, default,
                System.Numerics.Quaternion.Identity);
            bar.GetComponent<UIFollowTarget>()!.Init(figure.Node, 1.1f);
            // The fraction of X makes the bars differ: 2.2 gives .2 + .2 * .7 = .34, and no
            // positive X leaves the range from .2 to .9.
            bar.GetComponent<ProgressBar>()!.Value = .2f + figure.Node.Position.X % 1 * .7f;
        }
        show.Choices = ["fight", "low life", "boss", "start", "pause", "defeat"];
        show.Choose = moment =>
        {
            // Comes before every moment, so that a pause chosen earlier doesn't last into the next
            // one.
            hud.OnStageResume();
            if (moment == "low life") layout.ChangeHP(5200, 30300);
            if (moment == "boss")
            {
                var boss = new Node("Boss") { LocalPosition = new(4, 0, 0) }.AddComponent<NPC>();
                boss.InitData(DataMgr.Inst._npcDataTable.First(row => row.CharacterGrade == CHARACTERGRADE.BOSS).Index);
                hud.ShowBossName(boss);
                hud.ShowBossUI(true, boss);
                hud.Node.GetComponentInChildren<UIBossHPBar>()!.ChangeHP(660, 1000);
            }
            if (moment == "start") hud.ShowStartUI();
            if (moment == "pause") hud.OnButtonStagePause(null);
            if (moment == "defeat") hud.ShowResultFailure();
        };
        float next = 0;
        int hits = 0;
        stage.Updated += () =>
        {
            if (Clock.Time < next) return;
            // Counted from now and not from the last due time, so a slow frame is followed by one
            // hit, not by a burst.
            next = Clock.Time + .16f;
            // The product is taken before the remainder, so the hits go round the figures 1, 6, 11
            // and 16; index 0, the fighter, is never struck.
            var struck = stage.Figures[1 + hits * 5 % 20].Node.Position;
            if (hits % 5 == 4) numbers.AddCriticalDamageText(48260 + hits, struck, numbers.NPCDamageColor, 1);
            else numbers.AddNormalDamageText(11378 + hits * 37, struck, numbers.NPCDamageColor, 1);
            if (hits % 9 == 8) numbers.AddNormalDamageText(1204, default, numbers.PCDamageColor, 1);
            // Raised only here, after the tests above have used the old value: the first hit is
            // number 0 to them and 1 to the combo.
            hud.Node.GetComponentInChildren<UIComboEffect>()!.SetComboCount(++hits);
        };
    }
}
