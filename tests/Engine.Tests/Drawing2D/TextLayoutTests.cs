/*
 * Checks how text becomes lines and letters: colour codes, line breaks, cutting, shrinking,
 * alignment, cursor places and the choice of font. Expected widths are measured by laying out a
 * sample text in the same style, so the tests don't depend on the exact fonts of a machine. Ranges
 * and indices refer to the source text with its codes, not to the visible letters.
 */
using System.Numerics;

namespace Brightmere.Engine.Tests;

public class TextLayoutTests
{
    static readonly TextStyle style = new(20);
    /// <summary>
    /// Cuts the source text by the range of each line; joined again, the lines must give the whole
    /// text, or the layout has lost something.
    /// </summary>
    static string[] Lines(string text, TextLayout t) =>
        [.. Enumerable.Range(0, t.LineCount).Select(i => text[t.LineRange(i)])];

    [Theory]
    [InlineData("[FF0000]red[-] and [00FF0080]green", "red and green")]
    [InlineData("[-]surplus[-]", "surplus")]
    [InlineData("[u]Aria[/u] says [12345] [GG0000] [ABCDEF0] [#12345] []",
        "Aria says [12345] [GG0000] [ABCDEF0] [#12345] []")]
    [InlineData("[", "[")]
    public void Only_whole_codes_vanish(string text, string read)
    {
        Assert.Equal(read, Markup.Strip(text));
        // The stripped text is laid out with codes off, so that its remaining brackets count as
        // letters. Equal widths then show that Strip and the layout drop the same codes.
        Assert.Equal(TextLayout.Create(read, style, codes: false).Width, TextLayout.Create(text, style).Width, 0.5f);
        Assert.True(TextLayout.Create(text, style, codes: false).Width >= TextLayout.Create(text, style).Width);
    }

    [Fact]
    public void A_code_that_ends_returns_to_the_colour_around_it()
    {
        var t = TextLayout.Create("a[FF0000]b[0000FF]c[-]d[-]e[-]f", style);
        // -1 means no colour from a code, other values number the colours as they appear. Each [-]
        // takes one off: blue gives way to red, red to none, and the surplus one changes nothing.
        Assert.Equal([-1, 0, 1, 0, -1, -1], t.Letters.Select(l => (int)l.Color));
    }

    [Theory]
    [InlineData("The bells of Halden ring at dawn", "Halden ring",
        new[] { "The bells of ", "Halden ring ", "at dawn" })]
    [InlineData("one\n\ntwo", "", new[] { "one\n", "\n", "two" })]
    [InlineData("冒険者、門が開いた。", "冒険者、", new[] { "冒険者、", "門が開い", "た。" })]
    [InlineData("เกมใหม่เล่นสนุก", "เล่นสนุก", new[] { "เกมใหม่", "เล่นสนุก" })]
    [InlineData("ก้าว\u200Bโมโห", "ก้าวโม", new[] { "ก้าว\u200B", "โมโห" })]
    public void Lines_break_where_readers_expect(string text, string widest, string[] lines)
    {
        // Two percent to spare keeps rounding from breaking the widest line. An empty sample gives
        // width 0, which sets no limit.
        float width = TextLayout.Create(widest, style).Width * 1.02f;
        var t = TextLayout.Create(text, style, new(width));
        Assert.Equal(lines.Select(l => l.TrimEnd()), Lines(text, t).Select(l => l.TrimEnd()));
        Assert.True(width == 0 || t.Width <= width);
    }

    [Theory]
    [InlineData("A little more than you get", "A little more than you", new[] { "A little more", "than you get" })]
    [InlineData("To\nthe very last one", "the very last", new[] { "To", "the very", "last one" })]
    public void Centred_lines_leave_no_word_alone_below(string text, string widest, string[] lines)
    {
        // Filling each line as far as it goes would leave "get" or "one" alone at the end; centred
        // text moves words down to join it. A line ended by a line break, such as "To", stays as
        // it is.
        var room = new TextRoom(TextLayout.Create(widest, style).Width * 1.02f, Align: TextAlign.Center);
        Assert.Equal(lines, Lines(text, TextLayout.Create(text, style, room)).Select(l => l.TrimEnd()));
    }

    [Fact]
    public void A_word_longer_than_the_line_is_broken_and_later_lines_can_be_hidden()
    {
        string text = "a " + new string('w', 60);
        var t = TextLayout.Create(text, style, new(100));
        Assert.True(t.Width <= 100 && t.LineCount > 5);
        Assert.Equal(text, string.Concat(Lines(text, t)));
        Assert.Equal(2, TextLayout.Create(text, style, new(100, MaxLines: 2)).LineCount);
    }

    /// <summary>One letter may carry any number of marks.</summary>
    [Theory]
    [InlineData("\u0E27\u0E49", '\u0E33')]
    [InlineData("a", '\u1100')]
    [InlineData("e", '\u0301')]
    [InlineData("", '\u200D')]
    public async Task Letters_wider_than_the_line_stay_whole(string letter, char mark)
    {
        string text = "so " + letter + new string(mark, 200) + " good";
        // The limited wait makes a layout that never ends fail the test instead of hanging the
        // run.
        var layout = await Task.Run(() => TextLayout.Create(text, style, new(60))).WaitAsync(TimeSpan.FromSeconds(60));
        Assert.Equal(text, string.Concat(Lines(text, layout)));
    }

    [Fact]
    public void What_is_cut_off_ends_in_dots_within_its_room()
    {
        float Width(string text) => TextLayout.Create(text, style).Width;
        float Cut(float width) => TextLayout.Create("Just opened a chest", style, new(width, MaxLines: 1)).Width;
        Assert.Equal(Width("Just opened a…"), Cut(Width("Just opened a…") + 1), 0.1f);
        // The dots need room as well: where "a" alone would just fit, it makes way, and the space
        // before it goes too.
        Assert.Equal(Width("Just opened…"), Cut(Width("Just opened a")), 0.1f);
        Assert.Equal(Width("Just opened a chest"), Cut(Width("Just opened a chest") + 1), 0.1f);
    }

    [Fact]
    public void Shrinking_fits_width_height_and_lines()
    {
        var t = TextLayout.Create("Guardian of the Sunken Library", style, new(120, 40, 1, Shrink: true));
        // The lower bound catches text that shrinks further than the room asks. What fits already
        // keeps its scale of 1.
        Assert.InRange(t.Width, 100, 120.1f);
        Assert.True(t.Scale < 1 && t.LineCount == 1 && t.Height <= 40);
        Assert.Equal(1, TextLayout.Create("Gate", style, new(120, 40, 1, Shrink: true)).Scale);
    }

    [Fact]
    public void Cursor_places_count_the_text_with_its_codes()
    {
        var t = TextLayout.Create("[FF0000]ab[-]cd\nef", style);
        // Letters start at 8, 9, 13, 14, 16 and 17, and 18 is the end. Index 10 lies before a code
        // and 13 behind it, at the same place on screen, and the way back gives 13.
        for (int index = 8; index <= 18; index++)
        {
            if (index is 11 or 12) continue;   // inside a code
            Assert.Equal(index == 10 ? 13 : index, t.CaretIndexAt(t.CaretAt(index) + new Vector2(0.1f, 5)));
        }
        // A point outside the text finds the nearest end, the first letter or the last; an empty
        // text has no letter to give and answers -1.
        Assert.Equal(8, t.CharacterAt(new(-50, 3)));
        Assert.Equal(17, t.CharacterAt(new(500, 500)));
        Assert.Equal(-1, TextLayout.Create("", style).CharacterAt(default));
    }

    [Fact]
    public void Alignment_moves_each_line_within_the_room()
    {
        var t = TextLayout.Create("wide line\nx", style, new(300, Align: TextAlign.Right));
        Assert.All(t.Lines, l => Assert.Equal(300, l.X + l.Width, 0.01f));
        Assert.Equal(150, TextLayout.Create("", style, new(300, Align: TextAlign.Center)).CaretAt(0).X);
    }

    [Fact]
    public void Each_language_gets_its_own_form_of_a_character()
    {
        // The language is static, so it has to be put back even if an assertion fails, or later
        // tests would run with another one.
        var before = Fonts.Language;
        try
        {
            string Family(string language, string text)
            {
                Fonts.Language = () => language;
                return TextLayout.Create(text, style).Letters[0].Face.Typeface.FamilyName;
            }
            string japanese = Family("ja", "直"), chinese = Family("zh-CN", "直");
            // Machines without these fonts have one face for all.
            if (japanese.Contains("CJK")) Assert.NotEqual(japanese, chinese);
            // Asked again after Chinese, the same character must get its Japanese face back, so a
            // face remembered for one language may not serve another.
            Assert.Equal(japanese, Family("ja", "直"));
        }
        finally { Fonts.Language = before; }
    }
}
