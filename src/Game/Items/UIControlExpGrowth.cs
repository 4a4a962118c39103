using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>
/// The bar on which a character's new experience runs in after a battle. When it has filled, a panel celebrates each
/// level gained, one after the other. From the highest level on it stays full.
/// </summary>
public sealed class UIControlExpGrowth : Component
{
    const int HighestLevel = GlobalConst.CharMaxLevel;
    static readonly string[] affectedPopups =
        [nameof(UIPopupInventory), nameof(UIPopupEquipItemDetailInfo), nameof(UIPopupStartStage)];

    Label _curLv = null!, _expTxt = null!;
    Sprite _lvUpImg = null!, _lvMaxImg = null!;
    ProgressBar _expBar = null!;
    /// <summary>The level that was celebrated last, and the one to reach.</summary>
    int _oldLevel, _newLevel;
    /// <summary>All experience, with the reward.</summary>
    int total;
    /// <summary>The skill that the present panel announces; 0 for none.</summary>
    int _newskillindex;
    float _duration = 2;
    List<NewSkillInfo>? _newSkillInfo;
    DefaultDelegate? _deleFinish, _deleLevelupFinish;
    Routine? filling;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    /// <summary>Takes the level and the whole experience before the reward, and what the reward adds.
    /// The last callback goes to each panel.</summary>
    public void ShowExp(int curLv, int finalLv, int curExp, int addExp, float duration, DefaultDelegate? deleFinish,
        List<NewSkillInfo>? newSkillInfo, DefaultDelegate? islevelup)
    {
        _duration = duration;
        _oldLevel = curLv;
        _newLevel = finalLv;
        _newSkillInfo = newSkillInfo;
        _deleFinish = deleFinish;
        _deleLevelupFinish = islevelup;
        total = curExp + addExp;
        _lvUpImg.Show(false);
        _lvMaxImg.Show(false);
        StopRoutine(filling);
        filling = StartRoutine(Fill(curLv, curExp, addExp));
    }

    /// <summary>Shows a level, and how far all experience leads towards the next.</summary>
    void Draw(int level, float experience)
    {
        bool highest = level >= HighestLevel;
        var (start, span) = Range(level);
        float share = highest ? 1 : (experience - start) / span;
        _curLv.Text = $"{Words.Level(level)} {Player.BaseInfo?.mName}";
        _expBar.Value = share;
        _expTxt.Text = highest ? "" : Words.Percent(share, 2);
        _lvMaxImg.Show(highest);
        if (!highest) return;
        _lvUpImg.Show(false);
        _curLv.Color = GameUIMgr.Inst.UITextColorOption?.ColorPCMaxLevel ?? Color.White;
    }

    /// <summary>The experience at which a level begins, and how much leads to the next.</summary>
    static (int Start, int Span) Range(int level)
    {
        int start = DataMgr.Inst.GetExpData(level)?.Accumulate_EXP ?? 0;
        return (start, Math.Max(1, (DataMgr.Inst.GetExpData(level + 1)?.Accumulate_EXP ?? 0) - start));
    }

    IEnumerator<Wait> Fill(int level, int from, int gain)
    {
        Draw(level, from);
        for (float time = 0; level < HighestLevel && time < _duration;)
        {
            yield return Wait.Frame;
            time += Clock.Delta;
            float s = MathF.Min(1, time / _duration), now = from + gain * (s * s * (3 - 2 * s));
            var (start, span) = Range(level);
            if (now - start >= span)
            {
                level++;
                _lvUpImg.Show(true);
            }
            Draw(level, now);
        }
        yield return Wait.Frame;
        if (_oldLevel < _newLevel) showTooltipLevelUp(); else _deleFinish?.Invoke();
    }

    /// <summary>Celebrates the next level; each panel calls it again when it is confirmed.
    /// False when none is left.</summary>
    public bool showTooltipLevelUp()
    {
        if (_oldLevel >= _newLevel) { Finish(); return false; }
        Celebrate(_deleLevelupFinish);
        return true;
    }

    /// <summary>Leaves out the rest of the running bar.</summary>
    public void skipExpGrowth(DefaultDelegate? nextflow)
    {
        StopRoutine(filling);
        Draw(_newLevel, total);
        if (_oldLevel < _newLevel) Celebrate(nextflow); else Finish();
    }

    void Celebrate(DefaultDelegate? finished)
    {
        _oldLevel++;
        _newskillindex = _newSkillInfo?.Find(skill => skill.mGetPos == _oldLevel)?.mNewSkillID ?? 0;
        GameUIMgr.Inst.ShowUITooltipLevelUp(_oldLevel, showTooltipLevelUp, _newskillindex, finished);
        UIBadgeMgr.Inst.CheckLevelUp(_oldLevel);
    }

    void Finish()
    {
        if (Player.IsLobby())
            foreach (string popup in affectedPopups) LobbyMgr.Inst.SendMessageToPopup(popup, "refreshUI");
        _deleFinish?.Invoke();
    }
}
