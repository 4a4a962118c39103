namespace Brightmere.Game;

/// <summary>How far a mission or an achievement is.</summary>
public enum MISSIONREWARDSTATE : byte { ING, ENABLE, COMPLETE }
