using Brightmere.Server.Network;

namespace Brightmere.Server;

/// <summary>Everything that was said lately. It lives as long as the server runs.</summary>
public sealed class Chat(World world)
{
    public const short Normal = 1, WhisperSent = 201, WhisperReceived = 202, EquipmentGained = 401;
    const int MostLines = 2000, FirstSight = 15;
    /// <summary>The text "{0} found {1}: {2} stars!"</summary>
    const int FoundEquipment = 311_021;

    /// <summary>A line for one player, or for a channel; channel 0 is heard everywhere.</summary>
    sealed record Line(long Number, short Kind, long Channel, string Language, long To, long From, string Name, string Text);

    readonly List<Line> lines = [];
    DateTime nextRemark;
    long lastNumber;

    void Add(short kind, long channel, string language, long to, long from, string name, string text)
    {
        if (lines.Count == MostLines) lines.RemoveRange(0, MostLines / 4);
        lines.Add(new(++lastNumber, kind, channel, language, to, from, name, text));
    }

    public void Say(long channel, string language, long from, string text) => Add(Normal, channel, language, 0, from, world.Get<Identity>(from).Name, text);

    /// <summary>Both sides get a line: the sender's carries the receiver's name.</summary>
    public void Whisper(long from, long to, string text)
    {
        Add(WhisperSent, 0, "", from, to, world.Get<Identity>(to).Name, text);
        Add(WhisperReceived, 0, "", to, from, world.Get<Identity>(from).Name, text);
        if (world.Get<Identity>(to).IsBot)
            Add(WhisperReceived, 0, "", from, to, world.Get<Identity>(to).Name, Sayings.Answer(world.Dice, world.Get<Identity>(from).Language));
    }

    /// <summary>Tells everybody about a rare find.</summary>
    public void Announce(Player finder, EquipItemData found)
    {
        if (finder.Identity.Name != "")
            Add(EquipmentGained, 0, "", 0, finder.Account, finder.Identity.Name, $"{FoundEquipment},{found.Index},{found.StarGrade}");
    }

    /// <summary>The lines that a player hasn't seen: those of the channel only in the languages asked for.</summary>
    public void Read(Session session, List<string> languages, List<ChatInfo> into)
    {
        Remark(languages);
        long seen = session.LastChatLine < 0 ? lastNumber - FirstSight : session.LastChatLine;
        session.LastChatLine = lastNumber;
        for (int i = lines.FindIndex(line => line.Number > seen); i >= 0 && i < lines.Count; i++)
        {
            var line = lines[i];
            if (line.To != 0 ? line.To != session.UserIdx
                : line.Kind == Normal && (line.Channel != 0 && line.Channel != session.ChatChannel || !languages.Contains(line.Language)))
                continue;
            into.Add(new() { mChatType = line.Kind, mChatSeqID = line.Number, mUserIdx = line.From, mUserName = line.Name, mMessage = line.Text });
        }
    }

    /// <summary>Now and then one of the made-up players says something, when somebody listens.</summary>
    void Remark(List<string> languages)
    {
        if (world.Now < nextRemark) return;
        nextRemark = world.Now.AddSeconds(world.Dice.Next(20, 90));
        var speakers = world.Bots.Where(bot => languages.Contains(world.Get<Identity>(bot).Language)).ToList();
        if (speakers.Count == 0) return;
        long speaker = speakers[world.Dice.Next(speakers.Count)];
        string language = world.Get<Identity>(speaker).Language;
        Say(0, language, speaker, Sayings.Remark(world.Dice, language));
    }
}
