namespace Brightmere.Server.State;

/// <summary>A mail, of the game itself or of a player.</summary>
public sealed class Letter
{
    public const byte Gifts = 1, Friendship = 2, Boxes = 3, Received = 4, Sent = 5;

    public long Index;
    /// <summary>The list in which it stands.</summary>
    public byte List;
    /// <summary>The sender; a small number is the text that names one.</summary>
    public long From;
    public string Name = "", Title = "", Message = "";
    /// <summary>The title's text, whose arguments <see cref="Title"/> has between commas.</summary>
    public int TitleText;
    public int Character, Badge;
    public DateTime Expires;
    /// <summary>The server's start at which the time was first over; only a later one removes the letter,
    /// since a clock may be wrong.</summary>
    public int Missed;
    public bool IsRead;
    public GiftKind Gift;
    public int Item, Amount;
    public bool IsTaken;

    public bool IsNew => List switch
    {
        Gifts or Friendship or Boxes => !IsTaken && Gift != GiftKind.None,
        Received => !IsRead,
        _ => false
    };
}

/// <summary>An account's mail.</summary>
public sealed class Mailbox
{
    public long LastIndex;
    public List<Letter> Letters = [];

    public Letter? Find(long index) => Letters.Find(letter => letter.Index == index);
}
