using Brightmere.Server.Rules;
using Brightmere.Server.Storage;
using Microsoft.Data.Sqlite;

namespace Brightmere.Server.Network;

/// <summary>
/// The one thread on which all rules run. It answers every request at hand, writes what they changed in one commit,
/// and only then lets the answers go: what a client was told is on the disk.
/// </summary>
sealed class Desk : IDisposable
{
    const int MostAtOnce = 256;
    /// <summary>Milliseconds. Answers that are ready don't wait longer for others.</summary>
    const int LongestRound = 20, Moment = 500;

    readonly Turns waiting = new();
    readonly List<Connection> done = [];
    readonly ServerOptions options;
    readonly World world;
    readonly RuleBook rules;
    readonly Thread thread;

    public Desk(ServerOptions options)
    {
        this.options = options;
        world = new World(options, new Store(options.DataFolder, options.Log, options.OnlyReads));
        rules = new RuleBook();
        try { world.Prepare(); }
        catch { world.Store.Dispose(); throw; }
        // whoever asks how much room is left now hears of all that the start has taken
        world.Store.Rest();
        thread = new Thread(Work) { Name = "game server", IsBackground = true };
        thread.Start();
    }

    public World World => world;

    public void Take(Connection connection)
    {
        if (waiting.Add(connection)) return;
        connection.Answer = default;
        connection.Finish();
    }

    void Work()
    {
        while (Next() is { } first)
        {
            done.Clear();
            long began = Environment.TickCount64;
            for (var next = first; next is not null; next = IsFull() ? null : waiting.Take(0))
            {
                try { next.Answer = Answer(next); }
                catch (Exception e)
                {
                    options.Log($"A line was cut after a fault in the server: {e}");
                    next.Answer = default;
                }
                done.Add(next);
            }
            try { world.TellMended(); }
            catch (Exception e)
            {
                world.Undo();
                options.Log($"A damaged record can't be mended: {e}");
            }
            if (!world.Store.Commit(options.Log))
            {
                // nothing of this round is on the disk, so nobody may believe it
                foreach (var connection in done) connection.Answer = default;
                world.Sessions.ForgetReplies();
                try { world.Recall(); }
                catch (SqliteException e) { options.Log($"The store can't be read either: {e.Message}"); }
            }
            foreach (var connection in done) connection.Finish();
            world.Store.Copy(world.Now);

            bool IsFull() => done.Count == MostAtOnce || Environment.TickCount64 - began > LongestRound;
        }
    }

    /// <summary>The next request, or null at the end. When none comes for a moment, the store uses it.</summary>
    Connection? Next()
    {
        if (waiting.Take(Moment) is { } next) return next;
        world.Store.Rest();
        return waiting.Take(Timeout.Infinite);
    }

    ReadOnlyMemory<byte> Answer(Connection line)
    {
        long user = PacketStream.RequestUserIdx(line.Frame);
        var session = user == 0 ? null : world.Sessions.Find(user);
        bool readable = user == 0
            ? line.Request.OpenRequest(line.Frame, "") && KeyText.IsEmptyFor(line.Request.mPacketId)
            : session is not null && session.Cipher.OpenRequest(line.Frame, line.Request);
        if (!readable || Messages.Find(line.Request.mPacketId) is not { } message) return default;

        var (request, reply) = (line.Request, line.Reply);
        StartReply(message, session, line);
        if (!line.HasRoom)
        {
            // who plays already tries again by himself
            if (session is not null) return default;
            var refusal = message.NewReply();
            refusal.mResult = ERR_GET_CONNECT_SERVER_INFO_NO_SERVER;
            refusal.WireReply(reply);
            return reply.SealReply("");
        }
        if (session is not null)
        {
            if (session.IsRepetition(message.Id, request.Unread))
            {
                reply.Repeat(session.KeptReply);
                return session.Cipher.SealReply(reply);
            }
            session.Keep(message.Id, request.Unread);
        }
        Carry(message, session, line);
        if (session is null) return reply.SealReply("");
        session.KeepReply(reply.ReplyBody);
        return session.Cipher.SealReply(reply);
    }

    static void StartReply(Message message, Session? session, Connection line)
    {
        if (session is null) line.Reply.StartReply(message.Id, line.Request.mSeqID);
        else session.Cipher.StartReply(line.Reply, message.Id);
    }

    /// <summary>Carries the request out and writes its answer. Changes stay only when both have succeeded.</summary>
    void Carry(Message message, Session? session, Connection line)
    {
        var answer = message.NewReply();
        IWire? asked = null;
        try
        {
            asked = Read(message, line.Request, out var prefix);
            bool isQuestion = false;
            // requests with the empty key name their session inside
            var visitor = session ?? world.Sessions.Find(prefix.mUserIdx);
            if (message.Prefix != PrefixKind.None && visitor?.Fits(prefix) != true)
                answer.mResult = ERR_INVALID_SESSIONKEY;
            else if (rules.Find(message.Id) is not { } rule) answer.mResult = message.Exception;
            else
            {
                visitor?.LastHeard = world.Now;
                if (visitor is not null) line.KnowPlayer(visitor.UserIdx);
                isQuestion = rule.IsQuestion;
                var visit = new Visit(world, message, visitor, prefix.mPCID, line.Request.mSeqID, line.Way);
                answer.mResult = rule.Carry(visit, asked, answer);
                if (visitor is not null && world.Store.Mended.Count > 0)
                {
                    // a player came upon a damaged record: his request is carried out anew when that is mended
                    world.Undo();
                    world.TellMended();
                    answer = message.NewReply();
                    answer.mResult = rule.Carry(visit, asked, answer);
                }
                if (visitor is not null && !isQuestion) world.Player(visitor.UserIdx).IsHere();
            }
            answer.WireReply(line.Reply);
            if (answer.mResult != ERR_OK) world.Undo();
            else if (isQuestion) world.Store.Release();
            else world.Accept();
        }
        catch (Exception e)
        {
            world.Undo();
            if (e is not Refusal && asked is not null) options.Log($"Message {message.Id} failed: {e}");
            answer.mResult = e is Refusal refusal ? refusal.CodeFor(message) : message.Exception;
            StartReply(message, session, line);
            answer.WireReply(line.Reply);
        }
    }

    /// <summary>Throws when the request is shorter than its fields.</summary>
    static IWire Read(Message message, PacketStream request, out SessionPrefix prefix)
    {
        prefix = default;
        prefix.Wire(request, message.Prefix);
        var asked = message.NewRequest();
        asked.Wire(request);
        return asked;
    }

    public void Dispose()
    {
        waiting.Close();
        thread.Join();
        world.Store.Dispose();
    }
}
