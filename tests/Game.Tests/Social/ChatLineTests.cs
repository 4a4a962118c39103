using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server.Tests;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

/// <summary>What the server sends, as rows of the chat.</summary>
public sealed class ChatLineTests : PlayerTest
{
    static readonly Color white = Color.White;

    public ChatLineTests()
    {
        Resources.Mount(Path.Combine(ContentTests.Root, "content/resources"));
        Texts.Source = id => id switch
        {
            111404 => "{0}: ",
            111406 => "[{1} to {0}] ",
            700 => "{0} found {1} +{2}!",
            701 => "{0} only",
            _ => id < 1000 ? "" : $"item{id}"
        };
        Player.BaseInfo = new() { mName = "Rosa" };
    }

    public override void Dispose()
    {
        Texts.Source = id => DataMgr.Inst.GetStringNameData(id);
        base.Dispose();
    }

    static ChatInfo Line(CHATTYPE type, string message) =>
        new() { mChatType = (short)type, mMessage = message, mUserName = "Pock", mUserIdx = 9 };

    [Fact]
    public void Names_are_underlined_and_know_their_place_whatever_the_message_says()
    {
        var row = UIChat.CreateChatDetailInfo(1, 111404, white, "Hi {0}, [u]all[/u] [FF[-]0000]red", "Pock", 9);
        Assert.Equal("[FFFFFFFF][u]Pock[/u]: Hi {0}, all red", row.Content);
        Assert.Equal([(10, 21)], row.ListPosNumber);
        Assert.Equal("[u]Pock[/u]", row.Content[10..21]);

        var whisper = UIChat.CreateChatDetailInfoForWhisper(Line(CHATTYPE.WHISPER_RECV, "psst"), white);
        Assert.Equal("[Pock to Rosa] psst", Markup.Strip(whisper.Content));
        Assert.Equal((9, "Pock"), (whisper.UserIdx, whisper.UserName));
    }

    [Theory]
    [InlineData("700,{0}", null)]
    [InlineData("700,{0},-5", null)]
    [InlineData("700,{0},x", null)]
    [InlineData("700,5,1", null)]
    [InlineData("701,{0},1", null)]
    [InlineData("999,{0},1", null)]
    [InlineData("700,{0},2", "+1!")]
    [InlineData("700,{0},3", "+3!")]
    [InlineData("700,{0},99", "+1!")]
    public void Found_equipment_is_told_only_when_the_line_makes_sense(string message, string? end)
    {
        GameUIMgr.Colors.ColorByStarLv = [white, white, white];
        int item = SmallWorld.Equipment(SmallWorld.Swordhand, MINORPARTS.WEAPON, 1);
        var row = UIChat.CreateChatDetailInfoForEquipment(Line(CHATTYPE.EQUIP, message.Replace("{0}", $"{item}")),
            white);
        Assert.Equal(end is null, row is null);
        if (row is null) return;
        Assert.EndsWith(end!, Markup.Strip(row.Content));
        Assert.Equal((item, (0, row.Content.Length)), (row.ItemID, row.ListPosNumber[1]));
    }

    [Fact]
    public void Long_lines_go_on_in_rows_of_their_own_and_nothing_is_lost()
    {
        var chat = new Node("Chat", new Node("Interface").AddComponent<UIRoot>().Node).AddComponent<UIChat>();
        string text = string.Concat(Enumerable.Range(0, 60).Select(i => $"[u]word{i}[/u] ")) + "\nend";
        List<ChatDetailInfo> rows = [new() { Content = "older" }];
        chat.insertListChatDetail(rows, new() { Content = text, UserName = "Pock" }, white, insertHead: true);
        Assert.True(rows.Count > 4);
        Assert.Equal(("[FFFFFFFF]end", "older", text), (rows[0].Content, rows[^1].Content, rows[^2].Content));
        var cell = Resources.Load<Template>("UI/Controls/Scroll/UIScrollChatLabel")!.Instantiate(chat.Node);
        var label = cell.GetComponentInChildren<Label>()!;
        string read = "";
        foreach (var row in rows.SkipLast(1).Reverse())
        {
            cell.GetComponent<UIScrollChatLabel>()!.Init(chat, row);
            read += Markup.Strip(label.Text);
            label.MaxLines = 0;
            Assert.Equal(1, label.LineCount);
        }
        Assert.Equal(Markup.Strip(text).Replace("\n", ""), read);

        var full = Enumerable.Range(0, 500).Select(i => new ChatDetailInfo { Content = $"{i}" }).ToList();
        chat.insertListChatDetail(full, new() { Content = "new" }, white, insertHead: true);
        Assert.Equal((500, "new", "498"), (full.Count, full[0].Content, full[^1].Content));
    }
}
