/*
 * Checks two rules for names: HasOneScript accepts the letters of one language's script and
 * refuses rare look-alikes, and names that look the same count as alike once each has passed
 * through Look.
 */
namespace Brightmere.Rules.Tests;

public sealed class NickNameTests
{
    /// <summary>Each of the game's languages keeps its letters, and no rare one passes for a plain one.</summary>
    [Theory]
    [InlineData(true, "Zoë", "Ñandú", "Groß", "GROẞ", "Œuvre", "João", "Đặng", "Nguyễn", "Thương", "Rosa2", "Łukasz",
        "Žižka", "Ștefan", "Işıl", "Ærø", "Ёлка", "Андрій", "สมชาย", "달끌이", "ひなこ", "ガンダム", "小明Rosa")]
    [InlineData(false, "Rᴏsalind", "ᴄᴏᴄᴏ", "ꟾris", "Ɪris", "ǀris", "Rosaƴ", "Rosɑ", "ﬁona", "Fĳi", "ꜱam", "Rosaˌ",
        "Rоsa")]
    public void Names_keep_to_letters_that_their_readers_know(bool good, params string[] names) =>
        Assert.All(names, name => Assert.Equal((name, good), (name, NickName.HasOneScript(name))));

    /// <summary>
    /// The pairs differ in code points but hardly on screen: a digit 3 for Cyrillic З, Cyrillic
    /// letters for Latin ones, an i without its dot or with a second one, and a small l for a
    /// capital I.
    /// </summary>
    [Theory]
    [InlineData("Зоя", "3оя")]
    [InlineData("Anna", "Аппа")]
    [InlineData("Rosalind", "Rosalınd")]
    [InlineData("Rosalind", "Rosali\u0307nd")]
    [InlineData("Iris", "lris")]
    public void What_looks_the_same_is_the_same(string name, string other) =>
        Assert.True(NickName.IsAlike(NickName.Look(name), NickName.Look(other)));
}
