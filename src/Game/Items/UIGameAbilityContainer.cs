using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>
/// Three blocks of ability lines below each other: main, sub and optional ones. Call Init, then set the lines in use,
/// then Sort once, which moves the later blocks up over the lines that aren't.
/// </summary>
public sealed class UIGameAbilityContainer : Component
{
    Grid _gridMain = null!, _gridSub = null!;
    Grid? _gridOption;
    UIGameAbilitySimpleInfo[] _mainAbil = [], _subAbil = [], _optionAbil = [];
    Vector3 _originLocalPosMain, _originLocalPosSub, _originLocalPosOption, _localPosMain,
        _localPosSub, _localPosOption;

    protected override void OnCreate()
    {
        (_originLocalPosMain, _originLocalPosSub) = (_gridMain.Node.LocalPosition, _gridSub.Node.LocalPosition);
        if (_gridOption != null) _originLocalPosOption = _gridOption.Node.LocalPosition;
    }

    public void Init()
    {
        (_localPosMain, _localPosSub, _localPosOption) =
            (_originLocalPosMain, _originLocalPosSub, _originLocalPosOption);
        foreach (var lines in (ReadOnlySpan<UIGameAbilitySimpleInfo[]>)[_mainAbil, _subAbil, _optionAbil])
            foreach (var line in lines) line.Show(false);
    }

    /// <summary>The line at an index, shown; null beyond the block.</summary>
    static UIGameAbilitySimpleInfo? Use(UIGameAbilitySimpleInfo[] block, int index)
    {
        if ((uint)index >= block.Length) return null;
        block[index].Show(true);
        return block[index];
    }

    public void SetMainAbility(int index, ABILITY abil, float value, bool good)
    {
        if (Use(_mainAbil, index) is { } line) line.InitMain(abil, value, good);
    }
    public void SetMainAbility(int index, ABILITY abil, float value, bool good, float nextValue, bool goodNext)
    {
        if (Use(_mainAbil, index) is { } line) line.InitMainWithComparison(abil, value, good, nextValue, goodNext);
    }
    public void SetMainAbility(int index, ABILITY abil, float value, Color color, float nextValue, Color colorNext)
    {
        if (Use(_mainAbil, index) is { } line) Compare(line, abil, value, color, nextValue, colorNext);
    }

    public void SetFixedSubAbility(int index, ABILITY abil, float value, bool good)
    {
        if (Use(_subAbil, index) is { } line) line.InitFixedSubAbil(abil, value, good);
    }
    public void SetFixedSubAbility(int index, ABILITY abil, float value, bool good, float nextValue, bool goodNext)
    {
        if (Use(_subAbil, index) is { } line)
            line.InitFixedSubAbilWithComparison(abil, value, good, nextValue, goodNext);
    }

    public void SetRandomSubAbility(int index, ABILITY abil, float value, bool good)
    {
        if (Use(_subAbil, index) is { } line) line.InitRandomSubAbil(abil, value, good);
    }
    public void SetRandomSubAbility(int index, ABILITY abil, float value, bool good, float nextValue, bool goodNext)
    {
        if (Use(_subAbil, index) is { } line)
            line.InitRandomSubAbilWithComparison(abil, value, good, nextValue, goodNext);
    }

    public void SetSubAbility(int index, ABILITY abil, float value, Color color, float nextValue, Color colorNext)
    {
        if (Use(_subAbil, index) is { } line) Compare(line, abil, value, color, nextValue, colorNext);
    }

    /// <summary>What reads the same before and after keeps its colour.</summary>
    static void Compare(UIGameAbilitySimpleInfo line, ABILITY abil, float now, Color color, float next, Color changed)
    {
        bool same = GlobalFunction.ChangeAbilityToString(abil, now) == GlobalFunction.ChangeAbilityToString(abil, next);
        line.InitWithComparison(abil, now, next, color, color, same ? color : changed);
    }

    public void SetOptionAbility(int index, ABILITY abil, float value, Color color)
    {
        if (Use(_optionAbil, index) is { } line) line.Init(abil, value, color, color);
    }

    public void Sort()
    {
        _gridMain.Reposition();
        _gridSub.Reposition();
        float gap = Unused(_gridMain, _mainAbil);
        _localPosSub.Y += gap;
        _gridSub.Node.LocalPosition = _localPosSub;
        if (_gridOption == null) return;
        _gridOption.Reposition();
        _localPosOption.Y += gap + Unused(_gridSub, _subAbil);
        _gridOption.Node.LocalPosition = _localPosOption;
    }

    static float Unused(Grid grid, UIGameAbilitySimpleInfo[] lines) => grid.CellHeight * (lines.Length - grid.Count);
}
