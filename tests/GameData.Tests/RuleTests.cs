/*
 * Checks rules that need few table rows or none: masking banned words, status bits, the facts
 * packed into ids, text helpers, random draws and geometry on the ground. The tests do not depend
 * on each other; where one needs a word list or a table, it builds its own BannedWords or DataMgr.
 * Random numbers come from the shared RandomNumber.Inst, whose sequence is not fixed, so that test
 * asserts sets and wide ranges and no exact draws.
 */
using System.Numerics;

namespace Brightmere.GameData.Tests;

public sealed class RuleTests
{
    /// <summary>
    /// A word in Latin or Cyrillic letters is masked only where it stands alone, whatever its case;
    /// a digit or a Hangul syllable beside it does not join it. Hangul, Chinese and Thai words are
    /// masked inside longer runs too. Reading Korean also finds "씨 발" across its space, which
    /// stays, while "a b c" is not taken for "abc". The longest entry wins: "abc" becomes three
    /// stars though "ab" is listed first. Blank lines in the list add no word.
    /// </summary>
    [Theory]
    [InlineData(false, "abc", "xabc abcx abc", "xabc abcx ***")]
    [InlineData(true, "abc", "xabc abcx abc", "xabc abcx ***")]
    [InlineData(false, "abc", "Abc2 (abc)! abc님", "***2 (***)! ***님")]
    [InlineData(true, "abc", "a b c ab cd", "a b c ab cd")]
    [InlineData(true, "ab\r\nabc\na b c", "abc ab a b c", "*** ** *****")]
    [InlineData(false, "сука\nđụ", "сука, барсука. Đụ đụng đu\u0323", "****, барсука. ** đụng đu\u0323")]
    [InlineData(false, "씨발\n傻逼\nควย", "아씨발아 씨 발 你是傻逼吗 xควยx", "아**아 씨 발 你是**吗 x***x")]
    [InlineData(true, "씨발", "아씨발아 씨 발!", "아**아 * *!")]
    [InlineData(false, "\r\n\n", "a b", "a b")]
    [InlineData(true, "abc", "", "")]
    public void Banned_words_are_found_and_masked(bool korean, string list, string text, string masked)
    {
        var words = new BannedWords { ReadsKorean = () => korean };
        words.addBannedWordsToDic(list);
        // The two methods must agree: a text contains a banned word exactly when masking changes
        // it.
        Assert.Equal((masked, masked != text), (words.CheckBannedWord(text), words.IsBannedWordContain(text)));
    }

    [Fact]
    public void A_state_takes_the_place_of_its_likes_and_flags_stay()
    {
        // IDLE gives way to DAMAGED and STUN to FROZEN, while the SUPERARMOR flag outlives both
        // calls.
        var status = STATUS.IDLE | STATUS.SUPERARMOR | STATUS.STUN;
        GlobalFunction.SetStatus(ref status, STATUS.DAMAGED);
        GlobalFunction.SetStatus(ref status, STATUS.FROZEN);
        Assert.Equal(STATUS.DAMAGED | STATUS.SUPERARMOR | STATUS.FROZEN, status);
        Assert.False(GlobalFunction.IsInCCStatus(status));
        Assert.False(GlobalFunction.IsStatus(status, STATUS.MOVE)); // DAMAGED holds its bit
        Assert.False(GlobalFunction.IsStatus(status, STATUS.NONE));
        // A combined status holds only if all its parts are set; here HIDE is missing.
        Assert.False(GlobalFunction.IsStatus(status, STATUS.SUPERARMOR | STATUS.HIDE));
        // Removing a state such as DAMAGED puts IDLE back, so the status is not left without one;
        // removing a flag puts nothing in its place.
        GlobalFunction.RemoveStatus(ref status, STATUS.DAMAGED);
        GlobalFunction.RemoveStatus(ref status, STATUS.SUPERARMOR);
        Assert.Equal(STATUS.IDLE | STATUS.FROZEN, status);
        GlobalFunction.SetStatus(ref status, STATUS.PUSHED);
        Assert.True(GlobalFunction.IsInCCStatus(status));
    }

    [Fact]
    public void Ids_carry_grade_level_and_kind()
    {
        Assert.Equal((ITEMTYPE.EQUIPMENT, ITEMTYPE.MATERIAL),
            (GlobalFunction.GetItemType(100000000), GlobalFunction.GetItemType(GlobalConst.matDrillingToolID)));
        // 100013015 carries star level 3 in its thousands digit and enhance level 15 at its end.
        // Each change rewrites its own digits and leaves the other's alone.
        Assert.Equal((3, 100015015, 100013007),
            (GlobalFunction.GetItemStarLevel(100013015), GlobalFunction.GetChangedItemStarLevel(100013015, 5),
                GlobalFunction.GetChangedItemEnhanceLevel(100013015, 7)));
        Assert.Equal((0, 7, 2), (GlobalFunction.CalcMinStarGrade([]), GlobalFunction.CalcMinStarGrade([8000, 9000]),
            GlobalFunction.CalcMinStarGrade([5000, 12000])));
        // A user index is 100 plus the class number, so 103 is REAPER and LAMBAST gives 101. What
        // has no such index gives NONE or 0.
        Assert.Equal((CHARACTERCLASS.NONE, CHARACTERCLASS.REAPER, 101, 0),
            (GlobalFunction.GetMyClassBySecondUserIndex(100), GlobalFunction.GetMyClassBySecondUserIndex(103),
                GlobalFunction.GetMyUserIndexBySecondClass(CHARACTERCLASS.LAMBAST),
                GlobalFunction.GetMyUserIndexBySecondClass(CHARACTERCLASS.COMMON)));
        var data = new DataMgr();
        data.Add(new FormulaData { Name = FORMULA.EXPPER_LV_1, Value = 100 },
            new FormulaData { Name = FORMULA.EXPPER_LV_7, Value = 700 });
        // At 100 experience per level, a one-star item is level 1 from 0 to 99 and level 2 from
        // 100, so level 1 itself costs 0. Eight stars have no row here and get the 100 of one
        // star.
        Assert.Equal((1, 1, 2, 700, 100, 0), (GlobalFunction.GetItemEnhanceLevel(1, 0, data),
            GlobalFunction.GetItemEnhanceLevel(1, 99, data), GlobalFunction.GetItemEnhanceLevel(1, 100, data),
            GlobalFunction.GetItemEnhanceExpPerStarGrade(7, data),
            GlobalFunction.GetItemEnhanceExpPerStarGrade(8, data),
            GlobalFunction.GetItemEnhanceExpByLevel(1, 1, data)));
        // 1301010000 / 10000 = 130101, and its remainder by 1000 is 101. Zeros for both give the
        // number back whole instead of dividing by zero.
        Assert.Equal((101, 1301010000),
            (Util.GetDigitVaule(1301010000, 10000, 1000), Util.GetDigitVaule(1301010000, 0, 0)));
    }

    [Fact]
    public void Texts_are_joined_trimmed_and_filled()
    {
        Assert.Equal("a5", Text.Str("a", null, 5));
        Assert.Equal(("word", "two words"), (Text.Trim("**word.."), Text.Trim(" two words")));
        // Unlike string.Format, a placeholder without an argument stays as text and does not
        // throw, and a null format gives "".
        Assert.Equal(("3 left", "{1} left", ""),
            (Text.Format("{0} left", 3), Text.Format("{1} left", 3), Text.Format(null, 3)));
        // The array holds pairs of tag and replacement. The lone "[-]" at its end has no partner
        // and is left alone, as are the unknown colour tag and the bracket that never closes.
        Assert.Equal("Hi Maro, [ff0000]run[-] [now",
            Util.ConvertTag("Hi [name], [ff0000]run[-] [now", ["[name]", "Maro", "[-]"]));
        Assert.Null(Util.ConvertTag("", []));
    }

    [Fact]
    public void Random_numbers_include_both_bounds_and_leave_out_the_excepted()
    {
        var random = RandomNumber.Inst;
        // Given out of order on purpose: Next sorts the caller's array in place, as the later
        // assertion shows.
        int[] excepts = [4, 2];
        var drawn = Enumerable.Range(0, 3000).Select(_ => random.Next(1, 5, excepts)).GroupBy(n => n)
            .OrderBy(g => g.Key).ToList();
        Assert.Equal([1, 3, 5], drawn.Select(g => g.Key));
        // 1, 3 and 5 should each come about 1000 times, with a standard deviation near 26, so
        // chance will not leave this range. Moving an excepted draw on to its neighbour would,
        // giving about 600, 1200 and 1200.
        Assert.All(drawn, g => Assert.InRange(g.Count(), 800, 1200));
        Assert.Equal([2, 4], excepts);
        Assert.Equal([0, 1], Enumerable.Range(0, 100).Select(_ => random.Next(0, 1)).Distinct().Order());
        // Equal bounds give that bound, and an inclusive upper bound of int.MaxValue must not
        // overflow by adding one.
        Assert.Equal((2f, int.MaxValue), (random.NextFloat(2, 2), random.Next(int.MaxValue, int.MaxValue)));
    }

    [Fact]
    public void Points_on_the_ground_and_on_curves()
    {
        // Height is ignored: only the 3 along x and the 4 along z count, which makes 5.
        Assert.Equal(5, Util.GetDistance2D(new(0, 5, 0), new(3, -2, 4)));
        // The points differ only in height, so the ground distance is 0, and the result must be
        // zero and not the NaN of a division by it.
        Assert.Equal(Vector3.Zero, Util.GetDirection2D(Vector3.Zero, new(0, 9, 0)));
        Assert.Equal(new Vector3(0.6f, 0, 0.8f), Util.GetDirection2D(new(1, 2, 1), new(4, 0, 5)));
        Vector3[] p = [new(1, 0, 0), new(4, 2, 8), new(0, 9, 3), new(2, 2, 2)];
        Assert.Equal((p[0], p[2], p[0], p[3]), (Util.Bezier3(p[0], p[1], p[2], 0), Util.Bezier3(p[0], p[1], p[2], 1),
            Util.Bezier4(p[0], p[1], p[2], p[3], 0), Util.Bezier4(p[0], p[1], p[2], p[3], 1)));
        // The general form takes the degree and uses that many points plus one from the start of
        // the array. It reaches its result by other float steps, hence the tolerance.
        Assert.True(Vector3.Distance(Util.Bezier3(p[0], p[1], p[2], 0.3f), Util.Bezier(p, 2, 0.3f)) < 1e-5f);
        Assert.True(Vector3.Distance(Util.Bezier4(p[0], p[1], p[2], p[3], 0.7f), Util.Bezier(p, 3, 0.7f)) < 1e-5f);
        Assert.Equal(p[2], Util.Bezier(p, 2, 1));
        // Edges that touch count as meeting, here in the corner (1, 1). A gap of 0.01 does not,
        // nor does a field ending at -2 + 1.9 = -0.1.
        var field = new VODIVADUVIV.Rect(0, 0, 1, 1);
        Assert.Equal((true, false, false), (field.IntersectsWith(new(1, 1, 1, 1)),
            field.IntersectsWith(new(1.01f, 0, 1, 1)), field.IntersectsWith(new(0, -2, 1, 1.9f))));
    }

    [Fact]
    public void A_class_gets_its_own_gift_before_the_one_for_all()
    {
        // The first entry serves everyone. LAMBAST and REAPER have their own, 1 and 3; PHAEDRA has
        // none and NONE is no class, so both get 9, and the 0 is never handed out.
        int[] gifts = [9, 1, 0, 3];
        Assert.Equal([1, 9, 3, 9], new[]
        {
            CHARACTERCLASS.LAMBAST, CHARACTERCLASS.PHAEDRA, CHARACTERCLASS.REAPER, CHARACTERCLASS.NONE
        }.Select(gifts.ForClass));
    }
}
