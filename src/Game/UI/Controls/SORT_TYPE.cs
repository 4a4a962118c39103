namespace Brightmere.Game;

/// <summary>By what the player has a list sorted.</summary>
public enum SORT_TYPE
{
    None, StarGrade_Ascending, StarGrade_Descending, Level_Ascending, Level_Descending,
    MetaInfo_Ascending, MetaInfo_Descending, Attack_Ascending, Attack_Descending, Armor_Ascending, Armor_Descending,
    Connection_Ascending, Connection_Descending, Max
}
