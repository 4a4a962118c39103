using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>
/// The panel of a battle that many fight, each for himself: a track on which their faces stand by what they have done.
/// The player's own moves along it, and passes the others.
/// </summary>
public abstract class TrackPanel : StagePanel
{
    const int OnTop = 100;
    const float MarkSize = .6f, TagMargin = 40, TagTime = 2;
    static readonly Comparison<UICorpsBattleUserMark> byValue = static (a, b) => b.Value.CompareTo(a.Value);

    Label _lblUserName = null!;
    Node _goParentRank = null!, _goMyArrow = null!;
    Sprite _sprUserNameBG = null!;
    // the track, in units of its parent
    float _startPos = 115, _endPos = 507, _heightFace = -22, _heightUserName = -73;
    readonly List<UICorpsBattleUserMark> _listCorpsBattleUserInfo = [];
    UICorpsBattleUserMark? _myCorpsBattleUserInfo;
    /// <summary>The left end of the track; it stays for the whole battle.</summary>
    float least;

    protected static UserInfo Player => GameMgr.Inst.UserInfo;

    /// <summary>The right end of the track, for the best of so many.</summary>
    protected abstract float MostOf(long best, int marks);
    /// <summary>What is said of a face that was tapped.</summary>
    protected virtual string TagOf(UICorpsBattleUserMark mark) => mark.Nickname;

    protected void ClearMarks()
    {
        _lblUserName.Node.SetActive(false);
        _sprUserNameBG.Show(false);
        foreach (var old in _listCorpsBattleUserInfo) old.Node.Recycle();
        _listCorpsBattleUserInfo.Clear();
        _myCorpsBattleUserInfo = null;
    }

    protected bool HasOwnMark => _myCorpsBattleUserInfo != null;

    protected void AddMark(int badgeID, int charID, long userIdx, string nickname, long value)
    {
        if (ResourceMgr.Inst.LoadCorpsBattleUserMark(_goParentRank) is not { } mark) return;
        mark.Node.LocalScale = new(MarkSize);
        mark.Init(badgeID, charID, userIdx, nickname, value, OnClick_Mark);
        _listCorpsBattleUserInfo.Add(mark);
        if (userIdx == Player.UserIdx) _myCorpsBattleUserInfo = mark;
    }

    /// <summary>All faces are there: the last of them marks the left end.</summary>
    protected void StartTrack()
    {
        if (_listCorpsBattleUserInfo.Count == 0) return;
        least = _listCorpsBattleUserInfo.Min(mark => mark.Value);
        PlaceMarks();
    }

    protected void AddToOwn(long value)
    {
        if (_myCorpsBattleUserInfo == null) return;
        _myCorpsBattleUserInfo.Value += value;
        PlaceMarks();
    }

    void PlaceMarks()
    {
        var marks = _listCorpsBattleUserInfo;
        marks.Sort(byValue);
        float most = MostOf(marks[0].Value, marks.Count);
        for (int i = 0; i < marks.Count; i++)
        {
            float way = (marks[i].Value - least) / (most - least);
            // with nobody to compare with one stands in the middle
            var at = new Vector3(_startPos + (_endPos - _startPos) * (float.IsNaN(way) ? .5f : way), _heightFace, 0);
            marks[i].Node.LocalPosition = at;
            bool own = marks[i] == _myCorpsBattleUserInfo;
            marks[i].UpdateDepth(own ? OnTop : marks.Count - i);
            if (own) _goMyArrow.LocalPosition = at;
        }
    }

    void OnClick_Mark(UICorpsBattleUserMark mark)
    {
        if (mark == null) return;
        _lblUserName.Node.SetActive(true);
        _sprUserNameBG.Show(true);
        _lblUserName.Text = TagOf(mark);
        float wide = _lblUserName.PrintedSize.X, place = mark.Node.LocalPosition.X;
        _sprUserNameBG.Width = wide + TagMargin;
        place = MathF.Min(MathF.Max(place, _startPos + wide * .5f), _endPos - wide * .5f);
        _lblUserName.Node.LocalPosition = _sprUserNameBG.Node.LocalPosition =
            new(place, _heightUserName, mark.Node.LocalPosition.Z);
        CancelCalls(nameof(invokeHideUserName));
        CallLater(nameof(invokeHideUserName), TagTime);
    }

    void invokeHideUserName()
    {
        _lblUserName.Node.SetActive(false);
        _sprUserNameBG.Show(false);
    }
}
