namespace Brightmere.Game;

/// <summary>The kinds of battles.</summary>
public enum STAGE_TYPE
{
    Normal, InfiniteTower, DailyDungeon, CorpsBattle, CorpsBattleBoss, PVP_PERSONAL, PVP_PLUNDER, WorldBoss
}
