using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The interface of a duel between two players.</summary>
public sealed class InGameUIPVP : BattleLayout
{
    public UIHPBar AllyHPBar = null!, EnemyHPBar = null!;
    public Label AllyName = null!, EnemyName = null!;
    public UIInGameCountTime UIPVPBattleTime = null!;
    Sprite _sprAllyFace = null!, _sprEnemyFace = null!;
    PC? _ally, _enemy;

    public void Init(PC ally, PC enemy, string allyName, string enemyName)
    {
        (_ally, _enemy) = (ally, enemy);
        (AllyName.Codes, EnemyName.Codes) = (false, false);
        (AllyName.Text, EnemyName.Text) = (allyName, enemyName);
        GameUIMgr.Inst.SetImageByCharacterClass(_sprAllyFace, ally.CharProp.CharClass);
        GameUIMgr.Inst.SetImageByCharacterClass(_sprEnemyFace, enemy.CharProp.CharClass);
        ally.OnChangeHP = ChangeAllyHPBar;
        enemy.OnChangeHP = ChangeEnemyHPBar;
        AllyHPBar.Finished = EnemyHPBar.Finished = true;
        ChangeAllyHPBar(ally.CharProp.GetLife(), ally.CharProp.GetLife());
        ChangeEnemyHPBar(enemy.CharProp.GetLife(), enemy.CharProp.GetLife());
    }

    public void ChangeAllyHPBar(float HP, float maxHP) => AllyHPBar.SetHP(HP, maxHP);
    public void ChangeEnemyHPBar(float HP, float maxHP) => EnemyHPBar.SetHP(HP, maxHP);

    public void ShowUI(bool show)
    {
        if (!show) Stick.TouchClear();
        Refresh(AllyHPBar, _ally);
        Refresh(EnemyHPBar, _enemy);
        Node.SetActive(show);
        InGameUIHandler.Inst.ShowPCPosMark();
    }

    static void Refresh(UIHPBar bar, PC? fighter)
    {
        if (fighter == null) return;
        bar.Finished = true;
        bar.SetHP(fighter.CurLife, fighter.CharProp.GetLife());
    }
}
