using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>
/// The time of a warband's battle, how many of its raiders have fallen, and a track on which those who fight along
/// stand by their kills.
/// </summary>
public sealed class UICorpsBattleInfo : StagePanel
{
    const int Beaten = 112125, OnTop = 100;
    const float MarkSize = .6f, TagMargin = 40, TagTime = 2;
    static readonly Comparison<UICorpsBattleUserMark> byValue = static (a, b) => b.Value.CompareTo(a.Value);

    Label _lblKillCount = null!, _lblUserName = null!;
    UIInGameCountTime _uiRemainTime = null!;
    Node _goRank = null!, _goParentRank = null!, _goMyArrow = null!;
    Sprite _sprUserNameBG = null!;
    // the track, in units of its parent
    float _startPos = 115, _endPos = 507, _heightFace = -22, _heightUserName = -73, _width;
    int _goldCount;
    CorpsBattleData? _corpsBattleData;
    readonly List<UICorpsBattleUserMark> _listCorpsBattleUserInfo = [];
    UICorpsBattleUserMark? _myCorpsBattleUserInfo;
    /// <summary>The left end of the track; it stays for the whole battle.</summary>
    float _minKillCount;

    /// <summary>The gold that the fallen have brought.</summary>
    public int GoldCount => _goldCount;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    public override void Init()
    {
        _goldCount = 0;
        _uiRemainTime.Init(GameMgr.Inst.Mode.TimeLimit);
        _corpsBattleData = DataMgr.Inst.GetCorpsBattleData(GameMgr.Inst.CorpsBattleIndex);
        _goRank.SetActive(_corpsBattleData is not null);
        if (_corpsBattleData is null)
        {
            Log.Info($"##[Info][Error] Not Find CorpsBattleData : {GameMgr.Inst.CorpsBattleIndex}");
            return;
        }
        ShowKills();
        MakeMarks();
    }

    public override void StartGame(DefaultDelegate? onTimeUp) =>
        _uiRemainTime.StartCount(GameMgr.Inst.Mode.TimeLimit, onTimeUp);

    public override void OnNPCKill()
    {
        if (_corpsBattleData is not { } battle) return;
        _goldCount += battle.Reward_Gold;
        ShowKills();
        _myCorpsBattleUserInfo!.Value++;
        PlaceMarks();
    }

    void ShowKills() => _lblKillCount.Text = Words.Format(Beaten, StageMgr.Inst.TotalMonsterKillCount);

    /// <summary>A mark for everybody who has beaten anyone, and one for the player.</summary>
    void MakeMarks()
    {
        var fighters = GameMgr.Inst.CorpsBattleUserList;
        int character = Player.ActiveCharacterSlot?.Data?.Index ?? 0;
        if (fighters.Find(fighter => fighter.mUserIdx == Player.UserIdx) is { } own) own.mUsingCharID = character;
        else
            fighters.Add(new()
            {
                mUserIdx = Player.UserIdx, mUsingCharID = character, mNickname = Player.GetName(),
                mBadgeID = Player.ActiveCharacterSlot?.Info.mBadgeID ?? 0
            });
        fighters.RemoveAll(fighter => fighter.mKillCount == 0 && fighter.mUserIdx != Player.UserIdx);
        _lblUserName.Node.SetActive(false);
        _sprUserNameBG.Show(false);
        foreach (var old in _listCorpsBattleUserInfo) old.Node.Recycle();
        _listCorpsBattleUserInfo.Clear();
        foreach (var fighter in fighters) AddMark(fighter);
        _width = _endPos - _startPos;
        _listCorpsBattleUserInfo.Sort(byValue);
        _minKillCount = _listCorpsBattleUserInfo[^1].Value;
        PlaceMarks();
    }

    void AddMark(CorpBattleUser fighter)
    {
        if (ResourceMgr.Inst.LoadCorpsBattleUserMark(_goParentRank) is not { } mark) return;
        mark.Node.LocalScale = new(MarkSize);
        mark.Init(fighter.mBadgeID, fighter.mUsingCharID, fighter.mUserIdx, fighter.mNickname, fighter.mKillCount,
            OnClick_Mark);
        _listCorpsBattleUserInfo.Add(mark);
        if (fighter.mUserIdx == Player.UserIdx) _myCorpsBattleUserInfo = mark;
    }

    /// <summary>
    /// The best stands at the right end. One who is alone there has all raiders of the warband before him.
    /// </summary>
    void PlaceMarks()
    {
        var marks = _listCorpsBattleUserInfo;
        marks.Sort(byValue);
        long best = marks[0].Value;
        int all = _corpsBattleData!.MonsterNumber;
        float most = marks.Count == 1 ? Math.Max(best, all) : best > 0 ? best : all;
        for (int i = 0; i < marks.Count; i++)
        {
            float way = (marks[i].Value - _minKillCount) / (most - _minKillCount);
            // with nobody to compare with one stands in the middle
            var at = new Vector3(_startPos + _width * (float.IsNaN(way) ? .5f : way), _heightFace, 0);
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
        _lblUserName.Text = mark.Nickname;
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
