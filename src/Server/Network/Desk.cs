using System.Collections.Concurrent;
using Brightmere.Server.Rules;
using Brightmere.Server.Storage;

namespace Brightmere.Server.Network;

/// <summary>
/// The one thread on which all rules run. It answers every request at hand, writes what they changed in one commit,
/// and only then lets the answers go: what a client was told is on the disk.
/// </summary>
sealed class Desk : IDisposable
{
    const int MostAtOnce = 256;

    readonly BlockingCollection<Connection> waiting = [];
    readonly List<Connection> done = [];
    readonly ServerOptions options;
    readonly World world;
    readonly RuleBook rules;
    readonly Thread thread;
    readonly int port;

    public Desk(ServerOptions options, int port)
    {
        (this.options, this.port) = (options, port);
        world = new World(options, new Store(options.DataFolder, options.Log));
        rules = new RuleBook();
        world.Prepare();
        thread = new Thread(Work) { Name = "game server", IsBackground = true };
        thread.Start();
    }

    public void Take(Connection connection)
    {
        try { waiting.Add(connection); }
        catch (InvalidOperationException) { connection.Answer = default; connection.Finish(); }
    }

    void Work()
    {
        foreach (var first in waiting.GetConsumingEnumerable())
        {
            done.Clear();
            for (var next = first; next is not null;)
            {
                try { next.Answer = Answer(next); }
                catch (Exception e)
                {
                    options.Log($"A line was cut after a fault in the server: {e}");
                    next.Answer = default;
                }
                done.Add(next);
                if (done.Count == MostAtOnce || !waiting.TryTake(out next)) break;
            }
            if (!world.Store.Commit(options.Log))
            {
                // nothing of this round is on the disk, so nobody may believe it
                foreach (var connection in done) connection.Answer = default;
                world.Sessions.ForgetReplies();
                world.Recall();
            }
            foreach (var connection in done) connection.Finish();
        }
    }

    ReadOnlyMemory<byte> Answer(Connection line)
    {
        long user = PacketStream.RequestUserIdx(line.Frame);
        var session = user == 0 ? null : world.Sessions.Find(user);
        bool readable = user == 0 ? line.Request.OpenRequest(line.Frame, "") && KeyText.IsEmptyFor(line.Request.mPacketId)
            : session is not null && session.Cipher.OpenRequest(line.Frame, line.Request);
        if (!readable || Messages.Find(line.Request.mPacketId) is not { } message) return default;

        var (request, reply) = (line.Request, line.Reply);
        if (session is null) reply.StartReply(message.Id, request.mSeqID);
        else
        {
            session.Cipher.StartReply(reply, message.Id);
            if (session.IsRepetition(message.Id, request.Unread)) { reply.Repeat(session.KeptReply); return session.Cipher.SealReply(reply); }
            session.Keep(message.Id, request.Unread);
        }
        Carry(message, request, session, line).WireReply(reply);
        if (session is null) return reply.SealReply("");
        session.KeepReply(reply.ReplyBody);
        return session.Cipher.SealReply(reply);
    }

    ResBase Carry(Message message, PacketStream request, Session? session, Connection line)
    {
        var answer = message.NewReply();
        bool isQuestion = false;
        try
        {
            var prefix = default(SessionPrefix);
            prefix.Wire(request, message.Prefix);
            var asked = message.NewRequest();
            asked.Wire(request);
            // requests with the empty key name their session inside
            if (message.Prefix != PrefixKind.None && (session ??= world.Sessions.Find(prefix.mUserIdx))?.Fits(prefix) != true)
                answer.mResult = ERR_INVALID_SESSIONKEY;
            else if (rules.Find(message.Id) is not { } rule) answer.mResult = message.Exception;
            else
            {
                isQuestion = rule.IsQuestion;
                answer.mResult = rule.Carry(new Visit(world, message, session, prefix.mPCID, request.mSeqID, () => $"{line.LocalAddress}:{port}"), asked,
                    answer);
            }
        }
        catch (Refusal refusal) { answer.mResult = refusal.CodeFor(message); }
        catch (EndOfStreamException) { answer.mResult = message.Exception; }
        catch (Exception e)
        {
            options.Log($"Message {message.Id} failed: {e}");
            answer.mResult = message.Exception;
        }
        if (answer.mResult != ERR_OK) world.Store.Undo();
        else if (isQuestion) world.Store.Release();
        else world.Store.Accept();
        return answer;
    }

    public void Dispose()
    {
        waiting.CompleteAdding();
        thread.Join();
        world.Store.Dispose();
    }
}
