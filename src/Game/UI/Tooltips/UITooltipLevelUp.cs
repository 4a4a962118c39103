using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Celebrates a level: its gifts, what has grown, and the new skill or the level of the next one.</summary>
public sealed class UITooltipLevelUp : BackedTooltip
{
    const int LastSearchedLevel = 98, SkillLabel = 102018, NextSkill = 119999, BaseAttack = 109040,
        BaseArmour = 109041, BaseLife = 109042;

    Label _lblLevel = null!, _lblRubyValue = null!, _lblStaminaValue = null!, _lblSkill = null!,
        _lblElement = null!, _lblNoSkill = null!;
    /// <summary>Attack, armour, life.</summary>
    UILevelUpStat[] _levelUpStates = [];
    Sprite _sprSkill = null!, _sprElement = null!;
    Node _grpSkill = null!;
    ExUIEffect? _goFX;
    BoolDelegate? _delegateConfirmFunc;
    DefaultDelegate? _delegateLevelUpFinishFunc, _deleFirstTakeSkill;
    bool _isFinishEffect;

    /// <summary>Told when the fanfare is over.</summary>
    public DefaultDelegate? DelegateOnFinishEffect;
    public bool IsFinishEffect => _isFinishEffect;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    protected override void OnEnable()
    {
        if (_goFX == null) return;
        _isFinishEffect = false;
        _goFX.Play(() =>
        {
            _isFinishEffect = true;
            DelegateOnFinishEffect?.Invoke();
        });
    }

    public void Init(int curLevel, BoolDelegate? delegateConfirmFunc, DefaultDelegate? deleFirstTakeSkill,
        int skillindex, DefaultDelegate? levelUpFinish)
    {
        (_delegateConfirmFunc, _deleFirstTakeSkill, _delegateLevelUpFinishFunc) =
            (delegateConfirmFunc, deleFirstTakeSkill, levelUpFinish);
        var data = DataMgr.Inst;
        int stamina = (int)data.GetFormulaValue(FORMULA.LEVELUP_REWARD_ACTIONPOINT);
        _lblLevel.Text = GameUIMgr.Inst.GetStringUserInfoByLevel("", curLevel.ToString(), "");
        _lblRubyValue.Text = $"{(int)data.GetFormulaValue(FORMULA.LEVELUP_REWARD_RUBY)}";
        _lblStaminaValue.Text = $"{stamina}";
        if (NetModule.GetMoneyInfo() is { mResult: 0 } money) Player.Ruby = money.mRuby;
        Player.Stamina += stamina;
        TakeBackground(dark: true);
        ShowGrowth(curLevel);
        if (skillindex != 0) ShowNewSkill(skillindex); else ShowNextSkill(curLevel);
    }

    /// <summary>What a level means for the active character's class; null beyond the table.</summary>
    static EXPData.CLASSSTATGROUP? Growth(int level)
    {
        int position = Player.ActiveCharacterClass.Place();
        return DataMgr.Inst.GetExpData(level)?.StructCLASSSTATGROUP is { } classes && (uint)position < classes.Length
            ? classes[position] : null;
    }

    void ShowGrowth(int level)
    {
        if (level < 2 || _levelUpStates.Length < 3 || Growth(level - 1) is not { } before
            || Growth(level) is not { } after)
            return;
        _levelUpStates[0].Init(Words.Of(BaseAttack), $"{before.Attack}", $"{after.Attack}");
        _levelUpStates[1].Init(Words.Of(BaseArmour), $"{before.Armor}", $"{after.Armor}");
        _levelUpStates[2].Init(Words.Of(BaseLife), Words.Amount((int)before.Life), Words.Amount((int)after.Life));
    }

    void ShowNewSkill(int skill)
    {
        _grpSkill.SetActive(true);
        _lblSkill.Node.SetActive(true);
        _lblNoSkill.Node.SetActive(false);
        UIBadgeMgr.Inst.AddNewSkillID(skill);
        if (Player.IsLobby()) LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "onRefreshNewBadge");
        if (DataMgr.Inst.GetActiveSkillData(skill) is { } active)
        {
            Show(active.AtlasName, active.ResourceName, active.UpgradeLevel, active.StringIndex, active.Element_Type);
        }
        else if (DataMgr.Inst.GetPassiveSkillData(skill) is { } passive)
        {
            Show(passive.AtlasName, passive.ResourceName, passive.UpgradeLevel, passive.StringIndex, null);
        }
        else return;
        Player.WearNewSkill(skill, Player.GetLevel());
        GameUIMgr.Inst.SendMessageTutorialByStartType(TUTORIALSTARTTYPE.UIGETSKILLFIRST, _deleFirstTakeSkill);
    }

    void Show(string atlas, string icon, int level, int name, ELEMENTTYPE? element)
    {
        GameUIMgr.Inst.SetItemIcon(atlas, icon, _sprSkill);
        _lblSkill.Text = $"{Words.Of(SkillLabel)}{level} {Words.Of(name)}";
        _sprElement.Node.SetActive(element is not null);
        _lblElement.Node.SetActive(element is not null);
        if (element is not { } kind) return;
        GameUIMgr.Inst.SetImageByElementType(kind, _sprElement);
        _lblElement.Text = Words.Of((int)kind);
    }

    void ShowNextSkill(int level)
    {
        _grpSkill.SetActive(false);
        while (level <= LastSearchedLevel && Growth(level) is not { GetSkill: not 0 }) level++;
        bool found = level <= LastSearchedLevel;
        _lblNoSkill.Node.SetActive(found);
        if (found) _lblNoSkill.Text = Words.Format(NextSkill, level);
    }

    public override bool HoldsCount => false;
    public override void GoBack() => OnClick_Confirm();

    public void OnClick_Confirm()
    {
        Node.SetActive(false);
        if (_delegateConfirmFunc is { } next && !next()) _delegateLevelUpFinishFunc?.Invoke();
    }
}
