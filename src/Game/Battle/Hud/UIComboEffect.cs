using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Told how good a combo was that has ended.</summary>
public delegate void DelegateStageCombo(STAGECOMBO stageCombo);

/// <summary>Shows the hits of the running combo, sounds as it climbs, and praises it at its end.</summary>
public sealed class UIComboEffect : Component
{
    const string GradeClip = "ingame_combo_grade";
    static readonly string[] sounds = [.. Enumerable.Range(1, 8).Select(i => $"Sound/UI/combo-{i}")];

    readonly float _comboTime = 2;
    Label _lblcomboCount = null!;
    Tween _tweenComboCount = null!;
    UIScaleAnim _scaleAnimComboCount = null!;
    Sprite _sprComboGrade = null!;
    Animation _comboGradeAnim = null!;
    /// <summary>Runs empty until the combo ends.</summary>
    ProgressBar? _timeLeft;
    DelegateStageCombo? _delegateStageCombo;
    int _MinComboGood = 2, _MaxComboGood = 5, _MinComboGreat = 6, _MaxComboGreat = 50;
    int _MinComboAmazing = 51, _MaxComboAmazing = 100, _MinComboPerfect = 101, _MaxComboPerfect = 9999999;
    bool _isShowComboCount;
    STAGECOMBO _stageCombo;
    Routine? _processComboGrade;
    float _lastHit;
    int _sounded;

    public void Init(DelegateStageCombo? delegateStageCombo)
    {
        _delegateStageCombo = delegateStageCombo;
        _lblcomboCount.Node.SetActive(true);
        _tweenComboCount.Node.SetActive(false);
        (_MinComboGood, _MaxComboGood) = RangeOf(FORMULA.COMBO_GOOD);
        (_MinComboGreat, _MaxComboGreat) = RangeOf(FORMULA.COMBO_GREAT);
        (_MinComboAmazing, _MaxComboAmazing) = RangeOf(FORMULA.COMBO_AMAZING);
        (_MinComboPerfect, _MaxComboPerfect) = RangeOf(FORMULA.COMBO_PERFECT);
        ForceStop(GradeClip);
    }

    static (int, int) RangeOf(FORMULA grade) =>
        ((int)DataMgr.Inst.GetFormulaMinLv(grade), (int)DataMgr.Inst.GetFormulaMaxLv(grade));

    STAGECOMBO GradeOf(int combo)
    {
        if (combo >= _MinComboGood && combo <= _MaxComboGood) return STAGECOMBO.GOOD;
        if (combo >= _MinComboGreat && combo <= _MaxComboGreat) return STAGECOMBO.GREAT;
        if (combo >= _MinComboAmazing && combo <= _MaxComboAmazing) return STAGECOMBO.AMAZING;
        return combo >= _MinComboPerfect && combo <= _MaxComboPerfect ? STAGECOMBO.PERFECT : STAGECOMBO.NONE;
    }

    /// <summary>Shows a count and returns its grade. The combo ends two seconds later unless another
    /// hit comes.</summary>
    public STAGECOMBO SetComboCount(int combo)
    {
        _lblcomboCount.SetText($"{combo}");
        if (!_isShowComboCount)
        {
            _tweenComboCount.Node.SetActive(true);
            _tweenComboCount.Restart();
            _isShowComboCount = true;
        }
        _scaleAnimComboCount.Play(null);
        _stageCombo = GradeOf(combo);
        CancelCalls(nameof(invokeEndComboEffect));
        CallLater(nameof(invokeEndComboEffect), _comboTime);
        _lastHit = Clock.Time;
        Sound(combo);
        return _stageCombo;
    }

    /// <summary>A step higher each time that the count has grown by half.</summary>
    void Sound(int combo)
    {
        int step = combo < 2 ? 0 : Math.Min(sounds.Length, 1 + (int)(MathF.Log2(combo / 2f) * 1.4f));
        if (step > _sounded) AudioMgr.Inst.EFMPlay(sounds[step - 1], ".wav", 1);
        _sounded = step;
    }

    /// <summary>Ends the combo on the spot; whoever does so judges it himself.</summary>
    public void Close()
    {
        CancelCalls(nameof(invokeEndComboEffect));
        Leave();
    }

    void invokeEndComboEffect()
    {
        _delegateStageCombo?.Invoke(_stageCombo);
        Leave();
    }

    void Leave()
    {
        _tweenComboCount.PlayReverse();
        (_isShowComboCount, _sounded) = (false, 0);
        ShowComboGrade(GradeClip);
    }

    protected override void OnUpdate()
    {
        if (_isShowComboCount && _timeLeft != null) _timeLeft.Value = 1 - (Clock.Time - _lastHit) / _comboTime;
    }

    public void ShowComboGrade(string animName)
    {
        if (!Node.ActiveInHierarchy || _stageCombo == STAGECOMBO.NONE) return;
        ForceStop(animName);
        _sprComboGrade.Art = GlobalFunction.SpriteNameByStageCombo(_stageCombo);
        _sprComboGrade.SetNativeSize();
        _processComboGrade = StartRoutine(Praise(animName));
    }

    IEnumerator<Wait> Praise(string animName)
    {
        _comboGradeAnim.Play(animName);
        yield return Wait.Seconds(_comboGradeAnim.Length(animName));
        ForceStop(animName);
    }

    /// <summary>Takes the praise back to its first picture.</summary>
    public void ForceStop(string animName)
    {
        StopRoutine(_processComboGrade);
        _comboGradeAnim.Sample(animName, 0);
    }
}
