namespace Brightmere.Protocol;

/// <summary>
/// The server's half of a session's cipher: the number of the next request and of the next reply, from which each
/// message takes its key. The client's counter also moves with requests that name no session,
/// so a request may be a few numbers ahead; it is never behind.
/// </summary>
/// <remarks>
/// After a lost reply the client asks for both numbers and sends the same request once more. Its own next number
/// stands in the sequence field of that question: when it equals <see cref="NextRequest"/>, the lost request had been
/// carried out and its kept reply is the answer to the repetition.
/// </remarks>
public sealed class SessionCipher(string sessionKey)
{
    const int Ahead = 8;

    public string SessionKey { get; } = sessionKey;
    public int NextRequest { get; private set; } = 1;
    public int NextReply { get; private set; } = 1;

    /// <summary>Decrypts a session's whole frame; false when it was written for another session or
    /// is a replay.</summary>
    public bool OpenRequest(ReadOnlySpan<byte> frame, PacketStream request)
    {
        for (int sequence = NextRequest; sequence <= NextRequest + Ahead; sequence++)
        {
            if (!request.OpenRequest(frame, KeyText.Of(sequence, SessionKey), sequence)) continue;
            NextRequest = sequence + 1;
            return true;
        }
        return false;
    }

    public void StartReply(PacketStream reply, int requestId) => reply.StartReply(requestId, NextReply);

    public ReadOnlyMemory<byte> SealReply(PacketStream reply) => reply.SealReply(KeyText.Of(NextReply++, SessionKey));
}
