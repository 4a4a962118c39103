using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A boss's life in up to four layers, which empty one after the other.</summary>
public sealed class UIBossHPBar : Component
{
    public new Label Name = null!;
    public Color FuryNameColor = new(1, .35f, .3f);
    public Sprite Frame = null!, MonsterTypeImg = null!;
    /// <summary>The one that empties last comes first.</summary>
    public UIHPBar[] Bar = [];

    int _grade, _reservedBarIndex, _lastBarIndex;
    float _guageSize = 1, _prevHp;
    CommonChar? _boss;
    Color _originColor = Color.White;
    bool _isMaxHp;

    protected override void OnCreate() => _originColor = Name.Color;

    public CommonChar? GetBoss() => _boss == null ? null : _boss;

    public void SetBoss(CommonChar boss)
    {
        _boss = boss;
        var data = boss.CharProp.GetNPCData();
        Name.Text = Words.Of(data?.StringIndex ?? 0);
        SetBossNameColorAsNormal();
        var grade = boss.CharProp.Grade;
        if (grade is >= CHARACTERGRADE.VETERAN and <= CHARACTERGRADE.BOSS) Frame.Art = $"boss_bg_{(int)grade - 1}";
        boss.OnChangeHP += ChangeHP;
        _grade = _lastBarIndex = Math.Clamp((int)grade - 2, 0, Bar.Length - 1);
        _guageSize = 1f / (_grade + 1);
        ShowLayers(_grade);
        if (grade == CHARACTERGRADE.ACE) AudioMgr.Inst.BGMPlay(BGM_TYPE.Ingame_boss);
        HPBarMgr.ShowType(MonsterTypeImg, data);
    }

    void ShowLayers(int last) { for (int i = 0; i < Bar.Length; i++) Bar[i].Node.SetActive(i <= last); }

    public void ChangeHP(float HP, float maxHP)
    {
        if (HP >= maxHP)
        {
            if (HP > _prevHp || !_isMaxHp)
            {
                _reservedBarIndex = _lastBarIndex = _grade;
                ShowLayers(_grade);
                foreach (var layer in Bar) layer.SetHP(1, false);
            }
            (_prevHp, _isMaxHp) = (HP, true);
            return;
        }
        _isMaxHp = false;
        float left = ProgressBar.Share(HP / maxHP);
        int holding = Math.Min((int)(left / _guageSize), _grade);
        if (holding >= _lastBarIndex)
        {
            for (int i = _lastBarIndex; i < holding; i++) Bar[i].SetHP(1, false);
            _lastBarIndex = holding;
            ShowLayers(holding);
        }
        _reservedBarIndex = holding;
        Bar[holding].SetHP((left - _guageSize * holding) / _guageSize, false);
        if (holding == _lastBarIndex) return;
        // set first: a hidden layer ends at once
        Bar[_lastBarIndex].OnFinishedShadowBarAnim = onFinishedShadowBarAnim;
        for (int i = holding + 1; i <= _lastBarIndex; i++) Bar[i].SetHP(0, false);
    }

    /// <summary>The uppermost layer has run empty.</summary>
    void onFinishedShadowBarAnim()
    {
        // the boss may have been healed back into this layer
        if (_isMaxHp || _reservedBarIndex >= _lastBarIndex) return;
        Bar[_lastBarIndex].Node.SetActive(false);
        _lastBarIndex--;
        if (_lastBarIndex > _reservedBarIndex) Bar[_lastBarIndex].OnFinishedShadowBarAnim = onFinishedShadowBarAnim;
        Bar[_lastBarIndex].Go();
        // an emptied layer whose shadow had already run down tells nobody again
        if (_lastBarIndex > _reservedBarIndex && Bar[_lastBarIndex].Shadow.Value <= 0) onFinishedShadowBarAnim();
    }

    public void ShowUI(bool show)
    {
        if (_boss != null)
        {
            Bar[_lastBarIndex].Finished = true;
            ChangeHP(_boss.CurLife, _boss.CharProp.GetLife());
        }
        Node.SetActive(show);
    }

    public void SetBossNameColorAsFury() => Name.Color = FuryNameColor;
    public void SetBossNameColorAsNormal() => Name.Color = _originColor;
}
