using System.Globalization;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

// Makes rows of what the server sends, and cuts long ones into lines.
public sealed partial class UIChat
{
    const int _saveLineCount = 500, MostCuts = 30, Whispered = 111406;
    const string CellTemplate = "UI/Controls/Scroll/UIScrollChatLabel";

    /// <summary>Measures; it is the label of a row, so what fits here fits there.</summary>
    Label? _lblTemp;
    int _checkMultiCount;

    /// <summary>The code that colours what follows it in a text.</summary>
    public static string encodeAlpha(Color color)
    {
        return $"[{Part(color.R):X2}{Part(color.G):X2}{Part(color.B):X2}{Part(color.A):X2}]";
        static int Part(float share) => (int)MathF.Round(Math.Clamp(share, 0, 1) * 255);
    }

    /// <summary>What another player wrote, without colours and underlines: these tell who speaks.</summary>
    static string Plain(string message)
    {
        while (Markup.Strip(message) is var less && less.Length < message.Length) message = less;
        return message;
    }

    /// <summary>A row from the text of its kind, in which {0} is the name.</summary>
    public static ChatDetailInfo CreateChatDetailInfo(short mChatType, int stringID, Color color, string message,
        string userName, long userIdx)
    {
        var row = new ChatDetailInfo
        {
            mChatType = mChatType, UserIdx = userIdx, UserName = userName,
            Content = encodeAlpha(color) + Words.Of(stringID)
        };
        SetStringPosNumber(ref row, userName, "{0}");
        row.Content += Plain(message);
        return row;
    }

    public static ChatDetailInfo CreateChatDetailInfoForWhisper(ChatInfo chatInfo, Color textColor)
    {
        var row = new ChatDetailInfo
        {
            mChatType = chatInfo.mChatType, UserIdx = chatInfo.mUserIdx, UserName = chatInfo.mUserName
        };
        // the text names the speaker as {1} and the listener as {0}; one of them is the player
        bool own = chatInfo.mChatType == (short)CHATTYPE.WHISPER_SEND;
        row.Content =
            encodeAlpha(textColor) + Words.Of(Whispered).Replace(own ? "{1}" : "{0}", GameMgr.Inst.UserInfo.GetName());
        SetStringPosNumber(ref row, chatInfo.mUserName, own ? "{0}" : "{1}");
        row.Content += Plain(DataMgr.Inst.BannedWords.CheckBannedWord(chatInfo.mMessage));
        return row;
    }

    /// <summary>Tells that somebody has gained a good piece; null when the line makes no sense.</summary>
    public static ChatDetailInfo? CreateChatDetailInfoForEquipment(ChatInfo chatInfo, Color textColor)
    {
        var data = DataMgr.Inst;
        if (GetSplitByGainItem(chatInfo.mMessage, 3) is not [var text, var equipment, var grade]) return null;
        if (data.GetEquipItemData(equipment) is not { } item) return null;
        string template = Words.Of(text);
        if (template == "") { Log.Warning($"##[Warning] UIChat Gain Equip Invalid StringID : {text}"); return null; }
        if (!template.Contains("{0}") || !template.Contains("{1}") || !template.Contains("{2}"))
        {
            Log.Warning($"##[Warning] UIChat Gain Equip Invalid StringID : {text}, String : {template}");
            return null;
        }
        if (GameUIMgr.Colors.ColorByStarLv is not { Length: > 0 } colors)
        {
            Log.Warning($"##[Warning] UIChat UITextColorOption.ColorByStarLv Invalid args[2] : {grade}");
            return null;
        }
        var reforge = data.GetReforgeData(grade);
        int star = reforge is null ? grade : item.StarGrade;
        if (star < 1 || star > colors.Length) star = 1;
        string own = encodeAlpha(textColor);
        string content = Text.Format(template, own + chatInfo.mUserName,
            encodeAlpha(colors[star - 1]) + Words.Of(item.StringIndex) + own, $"{own}{reforge?.Level ?? star}");
        return new()
        {
            mChatType = chatInfo.mChatType, UserIdx = chatInfo.mUserIdx,
            UserName = chatInfo.mUserName, ItemID = equipment,
            Content = content, ListPosNumber = [(0, 0), (0, content.Length)]
        };
    }

    /// <summary>The numbers of a message that are separated by commas; null when there are too few.</summary>
    public static int[]? GetSplitByGainItem(string content, int argCount)
    {
        string[] parts = content.Split(',');
        if (parts.Length < argCount) { Log.Error($"##[Error] Invalid Message : {content}"); return null; }
        int[] numbers = new int[argCount];
        for (int i = 0; i < argCount; i++)
            if (!int.TryParse(parts[i], NumberStyles.Integer, CultureInfo.InvariantCulture, out numbers[i])
                || numbers[i] < 0)
            {
                Log.Error($"##[Error] Invalid Message : {content}, splits[1] : {parts[i]}");
                return null;
            }
        return numbers;
    }

    /// <summary>Puts an underlined name in the place of an argument and notes where it stands.</summary>
    public static void SetStringPosNumber(ref ChatDetailInfo detailInfo, string val, string arg)
    {
        string underlined = $"[u]{val}[/u]";
        int start = detailInfo.Content.IndexOf(arg, StringComparison.Ordinal);
        detailInfo.Content = detailInfo.Content.Replace(arg, underlined);
        detailInfo.ListPosNumber.Add((start, start + underlined.Length));
    }

    protected override void OnCreate() => createTempLabel();

    void createTempLabel()
    {
        if (Resources.Load<Template>(CellTemplate)?.Instantiate() is not { } cell)
        {
            Log.Error($"##[Error] load failed : {CellTemplate}");
            return;
        }
        cell.SetParent(Node, keepWorld: false);
        cell.SetActive(false);
        _lblTemp = cell.GetComponentInChildren<Label>(includeInactive: true);
        if (_lblTemp != null) _lblTemp.MaxLines = 0;
    }

    /// <summary>Adds a row. What doesn't fit into one line follows in rows of its own.</summary>
    public void insertListChatDetail(List<ChatDetailInfo> list, ChatDetailInfo detailInfo, Color color, bool insertHead)
    {
        while (list.Count >= _saveLineCount) list.RemoveAt(list.Count - 1);
        List<string> pieces = [];
        checkMultiLine(detailInfo.Content, ref pieces);
        detailInfo.FirstLine = pieces[0];
        Insert(detailInfo);
        foreach (string piece in pieces.Skip(1))
        {
            var more = copyChatDetailInfo(detailInfo);
            more.Content = encodeAlpha(color) + piece;
            Insert(more);
        }

        void Insert(ChatDetailInfo row) => list.Insert(insertHead ? 0 : list.Count, row);
    }

    static ChatDetailInfo copyChatDetailInfo(ChatDetailInfo info) =>
        new() { mChatType = info.mChatType, UserIdx = info.UserIdx, ItemID = info.ItemID };

    void checkMultiLine(string text, ref List<string> pieces)
    {
        _checkMultiCount = 0;
        if (_lblTemp == null) { pieces.Add(text); return; }
        foreach (string segment in text.Split('\n'))
            for (string rest = calculateMultiLine(segment, ref pieces); rest != ""; rest =
                calculateMultiLine(rest, ref pieces))
                if (++_checkMultiCount > MostCuts)
                {
                    Log.Error($"##[Error] Error _checkMultiCount {_checkMultiCount}");
                    break;
                }
    }

    /// <summary>Adds as much of a text as stands in a line; the rest comes back.</summary>
    string calculateMultiLine(string text, ref List<string> pieces)
    {
        _lblTemp!.Text = text;
        var (_, cut) = _lblTemp.Layout.LineRange(0).GetOffsetAndLength(text.Length);
        pieces.Add(text[..cut]);
        return text[cut..];
    }
}
