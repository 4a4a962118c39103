namespace Brightmere.Game;

/// <summary>A row of the chat, ready to show.</summary>
public sealed class ChatDetailInfo
{
    public short mChatType;
    /// <summary>The text with its colours; names in it are underlined.</summary>
    public string Content = "";
    /// <summary>As much of it as stands in the row, when the rest follows in others.</summary>
    public string? FirstLine;
    /// <summary>The other player: who spoke, or who was whispered to.</summary>
    public long UserIdx;
    public string UserName = "";
    /// <summary>The equipment that the row tells of; else 0.</summary>
    public int ItemID;
    /// <summary>The parts of the text that react to a tap, each from its first character to behind its last.</summary>
    public List<(int Start, int End)> ListPosNumber = [];
}
