namespace Brightmere.Server.Rules;

/// <summary>The lessons that a character has had.</summary>
static class TutorialRules
{
    public static void Add(RuleBook book)
    {
        book.Ask<Req_Tutorial_GetCompleteList, Res_Tutorial_GetCompleteList>(
            CS_TUTORIAL_GET_COMPLETE_LIST, (visit, _, reply) =>
        {
            reply.mCompleteTutorialList = LessonsOf(visit.World.Player(visit.Account));
            return ERR_OK;
        });
        book.On<Req_Tutorial_ClearStep, Res_Tutorial_ClearStep>(CS_TUTORIAL_CLEAR_STEP, Finish);
    }

    /// <summary>The lesson that ends with the first victory is over once there is one, also when the game ended
    /// before it could say so. Hints that the player has read with one hero are old to him with all.</summary>
    static List<int> LessonsOf(Player player)
    {
        const int hint = 3;
        var (journey, data) = (player.Journey, player.Data);
        var first = data.GetTutorialDataByStartType(TUTORIALSTARTTYPE.FORCEDSTAGECLEAR)
            .Where(step => journey.Stars > 0 && step.Start_Condition_Argu == "").Take(1);
        // what is said after a great battle belongs to whoever has won it
        var hints = data.GetTutorialDataByType(hint)
            .Where(step => step.Start_Condition_Type != TUTORIALSTARTTYPE.FORCEDSTAGECLEAR
                && player.Heroes.Any(hero => hero.Journey.Lessons.Contains(step.Index)));
        return [.. journey.Lessons.Union(first.Concat(hints).Select(step => step.Index))];
    }

    /// <summary>A lesson pays once; finishing it again is no mistake.</summary>
    static int Finish(Visit visit, Req_Tutorial_ClearStep request, Res_Tutorial_ClearStep reply)
    {
        var player = visit.Player;
        if (visit.Data.GetTutorialData(request.mClearTutorialID) is not { } lesson)
            return ERR_TUTORIAL_CLEAR_STEP_NOT_EXIST_TUTORIAL_ID;
        if (lesson.Class_Limit is not (CHARACTERCLASS.NONE or CHARACTERCLASS.COMMON)
            && lesson.Class_Limit != player.Class)
            return ERR_TUTORIAL_CLEAR_STEP_NO_MATCH_CHAR;
        var gains = new Gains(player);
        Learn(player, lesson, gains);
        gains.Fill(reply);
        return ERR_OK;
    }

    static void Learn(Player player, TutorialData lesson, Gains gains)
    {
        if (player.Journey.Lessons.Contains(lesson.Index)) return;
        player.Journey.Lessons.Add(lesson.Index);
        for (int i = 0; i < lesson.Reward_Item_Index.Length; i++)
            gains.Item(Fitting(player, lesson.Reward_Item_Index[i]), lesson.Reward_Item_Amount[i]);
    }

    /// <summary>Who has learnt the road with one hero knows it with all. The game says so when he changes heroes;
    /// this frees whom it left halfway.</summary>
    public static void PassOn(Player player)
    {
        const int road = 2;
        var lessons = player.Data.GetTutorialDataByType(road);
        if (lessons.Find(step => step.Next_Tutorial_Index == -1) is not { } last
            || !player.Heroes.Any(hero => hero.Journey.Lessons.Contains(last.Index))) return;
        var gains = new Gains(player);
        foreach (var step in lessons) if (step.Save_Type > 0) Learn(player, step, gains);
    }

    /// <summary>The same piece of the same set for the player's class; what isn't worn stays what it is.</summary>
    static int Fitting(Player player, int item) =>
        player.Data.GetEquipItemData(item) is { } piece && piece.CharacterClass != player.Class
            ? player.Data._equipItemDataTable.Find(
                other => other.CharacterClass == player.Class && other.SetIndex % 100 == piece.SetIndex % 100
                    && other.MinorParts == piece.MinorParts
                    && other.StarGrade == piece.StarGrade)?.Index ?? item : item;
}
