using System.Security.Cryptography;

namespace Brightmere.Server.Network;

/// <summary>A player who is logged in. Another login of the same account takes its place.</summary>
public sealed class Session(long userIdx, string key)
{
    byte[] request = [], reply = [];
    int requestId, requestLength, replyLength;
    bool repeats;

    public long UserIdx => userIdx;
    public SessionCipher Cipher { get; } = new(key);
    public DateTime LastHeard { get; set; }
    /// <summary>The last line of the channels that this player was sent; -1 before the first.</summary>
    public long LastChatLine { get; set; } = -1;
    public long ChatChannel { get; set; } = 1;
    /// <summary>What others had done for the player when he asked about the city last; null before.</summary>
    public (long, long, long)? KnownNews { get; set; }
    internal ReadOnlySpan<byte> KeptReply => reply.AsSpan(0, replyLength);

    public bool Fits(in SessionPrefix prefix) => prefix.mUserIdx == userIdx &&
        CryptographicOperations.FixedTimeEquals(System.Text.Encoding.UTF8.GetBytes(prefix.mSessionKey),
            System.Text.Encoding.UTF8.GetBytes(key));

    /// <summary>The client lost a reply and asks for the counters; its own next number tells whether the lost request
    /// had been carried out. A repetition that was announced and got lost too is still to come.</summary>
    public void Resynchronise(int clientsNextRequest) => repeats |= clientsNextRequest == Cipher.NextRequest;

    internal bool IsRepetition(int id, ReadOnlySpan<byte> payload)
    {
        bool same = repeats && replyLength > 0 && id == requestId
            && payload.SequenceEqual(request.AsSpan(0, requestLength));
        repeats = false;
        return same;
    }

    internal void Keep(int id, ReadOnlySpan<byte> payload)
    {
        requestId = id;
        requestLength = Copy(payload, ref request);
        replyLength = 0;
    }
    internal void KeepReply(ReadOnlySpan<byte> body) => replyLength = Copy(body, ref reply);

    internal void ForgetReply() => replyLength = 0;

    static int Copy(ReadOnlySpan<byte> from, ref byte[] to)
    {
        if (to.Length < from.Length) to = new byte[Math.Max(from.Length, 256)];
        from.CopyTo(to);
        return from.Length;
    }
}

/// <summary>Who is logged in, by account.</summary>
public sealed class Sessions
{
    /// <summary>The game looks at the chat far more often than this.</summary>
    static readonly TimeSpan silence = TimeSpan.FromMinutes(10);

    readonly Dictionary<long, Session> all = [];

    /// <summary>Who was heard of lately. A session itself never ends, since a game may sleep for days
    /// and go on.</summary>
    public IEnumerable<long> Online(DateTime now) => all.Keys.Where(account => IsOnline(account, now));
    public bool IsOnline(long account, DateTime now) =>
        Find(account) is { } session && now - session.LastHeard < silence;
    public Session? Find(long userIdx) => all.GetValueOrDefault(userIdx);
    public Session Open(long userIdx) =>
        all[userIdx] = new Session(userIdx,
            RandomNumberGenerator.GetString("ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz23456789", 24));
    internal void ForgetReplies() { foreach (var session in all.Values) session.ForgetReply(); }
}
