/*
 * Shows the world boss's window and the result of a fight with him, for which Start begins a
 * session on the server and copies its boss, life and key into GameMgr.
 */
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The day's great boss, and the end of a fight against him.</summary>
sealed class DreamPopups : PopupShows
{
    protected override void Register()
    {
        Add("dream", () => Open(nameof(UIPopupWorldBoss)));
        Showcase.Add("battle/dream-result", show => ResultShow.Open(show, Start));
    }

    static StageData Start()
    {
        var start = NetModule.Worldboss_StartGame()!;
        var (game, boss) = (GameMgr.Inst, DataMgr.Inst.GetWorldBossData(start.mBossID)!);
        (game.WorldBossID, game.WorldBossHP, game.WorldBossFullHP) = (start.mBossID, start.mBossHP, start.mBossFullHP);
        (game.StageType, game.BattleSesssionKey) = (STAGE_TYPE.WorldBoss, start.mBattleSession);
        // Built from the boss's own row, with one room, instead of being looked up among the
        // stages.
        return new()
        {
            BackGroundScene_Name = boss.BackGroundScene_Name, Template_Name = boss.Template_Name, HowManyRoom = 1
        };
    }
}
