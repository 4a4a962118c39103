namespace Brightmere.Server;

/// <summary>
/// What the made-up players do for a player of their own accord: wave, write a line, ask to be friends. Never more than
/// he would read.
/// </summary>
static class Neighbours
{
    const int MostWaves = 2, MostWavesWaiting = 6, MostLettersWaiting = 2, MostAsking = 3, OneInLetters = 4,
        OneInRequests = 4;
    const int FirstLetter = 311_101, Letters = 8, LetterDays = 14;

    /// <summary>Once a day, when the player comes.</summary>
    public static void Call(Player player)
    {
        if (player.DoneToday(Tally.Neighbours) > 0) return;
        player.CountToday(Tally.Neighbours);
        var (world, dice, waiting) = (player.World, player.World.Dice,
            player.Mailbox.Letters.Where(letter => letter.IsNew && letter.Expires > player.Now).ToList());
        long[] friends = [.. player.Circle.Friends.Select(friend => friend.Account)
            .Where(friend => world.Get<Identity>(friend).IsBot)];
        dice.Shuffle(friends);
        if (waiting.Count(letter => letter.List == Letter.Friendship) < MostWavesWaiting)
            foreach (long friend in friends.Take(dice.Next(MostWaves + 1)))
                Rules.FriendRules.SendPoints(world, friend, player,
                    (int)world.Data.GetFormulaValue(FORMULA.FRIEND_SENDER_FRIENDSHIPPOINT));
        if (friends.Length > 0 && dice.Next(OneInLetters) == 0
            && waiting.Count(letter => letter.List == Letter.Received) < MostLettersWaiting)
            Write(player, world.Player(friends[^1]));
        if (dice.Next(OneInRequests) == 0) Ask(player);
    }

    /// <summary>A letter that the player hasn't got already, in his language.</summary>
    static void Write(Player player, Player friend)
    {
        var texts = Enumerable.Range(FirstLetter, Letters).Select(id => player.World.Text(id, player.Identity.Language))
            .Where(text => text.Name != "" && !player.Mailbox.Letters.Exists(old => old.Title == text.Name)).ToList();
        if (texts.Count == 0) return;
        var (title, message) = texts[player.World.Dice.Next(texts.Count)];
        player.Receive(new()
        {
            List = Letter.Received, From = friend.Account, Name = friend.Identity.Name, Character = friend.Character,
            Badge = friend.Identity.Badge, Title = title, Message = message
        }, LetterDays);
    }

    /// <summary>Somebody of about the player's level would like to know him.</summary>
    static void Ask(Player player)
    {
        var (circle, world, level) = (player.Circle, player.World, player.Level);
        if (circle.Asking.Count >= MostAsking
            || circle.Friends.Count >= world.Data.GetFormulaValue(FORMULA.GAMEFRIEND_MAXLIMIT)) return;
        long stranger = world.Bots.Where(bot => circle.Find(bot) is null && !circle.Asking.Contains(bot))
            .OrderBy(bot => Math.Abs(world.Player(bot).Level - level)).FirstOrDefault();
        if (stranger == 0) return;
        circle.Asking.Add(stranger);
        circle.Version++;
    }
}
