namespace Brightmere.Game;

/// <summary>Where the player is.</summary>
public enum MYSPACE { Title, Lobby, FieldMap, InGame }
