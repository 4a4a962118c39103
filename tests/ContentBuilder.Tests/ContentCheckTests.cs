/*
 * Gives ContentCheck a few hand-made rows with known mistakes and compares the messages, which
 * must name table, row and field. A second test checks where ThaiWords lets a line end.
 */
using Brightmere.GameData;

namespace Brightmere.ContentBuilder.Tests;

public sealed class ContentCheckTests
{
    [Fact]
    public void Mistakes_are_named_with_table_row_and_field()
    {
        var data = new DataMgr();
        data.Add(new StringData { Index = 1, NameUS = "Lost ring" },
            new StringData { Index = 10004, NameUS = "Your session has ended." });
        data.Add(new QuestRewardData { Index = 5 });
        // Quest 100 is sound: its text, its reward and the quest before it exist. Quest 101 points
        // to a text and a reward that don't.
        data.Add(
            new QuestData { Index = 100, StringIndex = 1, QuestRewardIndex = 5, StructPREVQUEST = [101] },
            new QuestData { Index = 101, StringIndex = 2, QuestRewardIndex = 6 });
        // GOLD_MAX is left without a value, and LIMIT_DEFRATE stops at level 49, which leaves
        // level 50 uncovered.
        data.Add(new FormulaData { Name = FORMULA.GOLD_MAX },
            new FormulaData { Name = FORMULA.LIMIT_DEFRATE, Value = 0.5, MinLv = 1, MaxLv = 49 });
        var problems = ContentCheck.Run(data);
        Assert.Contains("Quest 101: StringIndex names the text 2, which doesn't exist", problems);
        Assert.Contains("Quest 101: QuestRewardIndex names 6, which isn't in the table QuestReward", problems);
        Assert.Contains("Formula: GOLD_MAX must be above 0", problems);
        Assert.Contains("Formula: RUBY_MAX is missing", problems);
        Assert.Contains("Formula: LIMIT_DEFRATE has no value above 0 at level 50", problems);
        Assert.Contains("String: the result code ERR_INVALID_SEQUENCE_ID (10005) has no text", problems);
        Assert.DoesNotContain(problems, problem =>
            problem.Contains("Quest 100: String") || problem.Contains("PrevQuest") || problem.Contains("(10004)"));
    }

    /// <summary>
    /// Mark puts a zero-width space between words, shown here as a bar. Beside the ordinary space
    /// none is added.
    /// </summary>
    [Fact]
    public void Thai_lines_end_between_words_also_beside_names_and_loanwords() =>
        Assert.Equal("มอนสเตอร์|ก็|ด้วย หมา|กระดูก|กลับ|มา",
            ThaiWords.Mark("มอนสเตอร์ก็ด้วย หมากระดูกกลับมา").Replace('\u200B', '|'));
}
