using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

// What the screen shows of the victory, one thing after the other.
public sealed partial class UIResultNormalStage
{
    const int Added = 105101;

    /// <summary>The event that raises what a clear pays.</summary>
    const int GoldEvent = 1002;

    Label _clearTime = null!, _rewardGold = null!;
    /// <summary>What the second and the third star give, once each.</summary>
    Node _rank2 = null!, _rank3 = null!;
    Sprite[] _sprRank2Star = [], _sprRank3Star = [];
    Label _lblrank2Text = null!, _lblrank2Gold = null!, _lblrank3Text = null!, _lblrank3Ruby = null!;
    Sprite _sprRank2Gold = null!, _sprRank3Ruby = null!;
    UICtrlStageCombo? _uiCtrlStageCombo;
    Label? _lblStageComboReward;
    Node? _goStageComboComplete;
    /// <summary>The first wins and the combos, of which only what there is takes a place.</summary>
    Grid? extras;
    /// <summary>A level was gained that hasn't been celebrated yet.</summary>
    bool _isLevelUp;
    /// <summary>A notice about something new is open.</summary>
    bool telling;

    void showClearInfo(int exp, StageData stageData, List<BuffInfo> listBuffInfo)
    {
        float multiply = listBuffInfo.Find(buff => buff.event_id == GoldEvent)?.multiply ?? 1;
        _rewardGold.Text = Words.Amount((long)MathF.Round(multiply * stageData.AlwaysClearReward_Gold));
        _clearTime.Text = GameUIMgr.Inst.GetStringRemainTime(StageMgr.Inst.TotalClearTimeOfStage);
    }

    /// <summary>Compares the new stars with those that the place had before.</summary>
    void showClearExtendInfo(byte newLevel)
    {
        var spot = Player.GetCurrSpot()!;
        int old = spot.Info!.mClearLevel;
        bool main = spot.IsOwnStage && Player.IsMainSpot(spot.Data.SpotType);
        _rank2.SetActive(main && old < 2);
        _rank3.SetActive(main && old < 3);
        if (!main || old > 2) return;
        if (old == 2) _rank3.LocalPosition = _rank2.LocalPosition;
        _lblrank2Gold.Text = Words.Amount(_stageData.FirstClearReward_2Star_Gold);
        _lblrank3Ruby.Text = Words.Amount(_stageData.FirstClearReward_3Star_Ruby);
        if (old < 2 && newLevel < 2) Dim(_sprRank2Star, _lblrank2Text, _sprRank2Gold, "icon_gold_off", _lblrank2Gold);
        if (newLevel < 3) Dim(_sprRank3Star, _lblrank3Text, _sprRank3Ruby, "icon_ruby_off", _lblrank3Ruby);
    }

    static void Dim(Sprite[] stars, Label text, Sprite icon, string iconOff, Label amount)
    {
        foreach (var star in stars) star.Art = "star_off";
        icon.Art = iconOff;
        text.Color = amount.Color = GameUIMgr.Inst.GetColorTextOff();
    }

    void showExpBar(int rewardExp, List<NewSkillInfo> mNewSkill)
    {
        var (oldLevel, oldExp) = (Player.GetLevel(), Player.GetExp());
        Player.SetExp(rewardExp);
        int newLevel = Player.GetLevel();
        _isLevelUp = newLevel > oldLevel;
        _uiControlExpGrowth.ShowExp(oldLevel, newLevel, oldExp, rewardExp - oldExp, 1, showTooltipNewOpenContent,
            mNewSkill, _isLevelUp ? levelUPFin : null);
    }

    void levelUPFin() => _isLevelUp = false;

    Sprite? frame;
    Node? pay, growth;

    /// <summary>Closes the window above the loot when nothing was found.</summary>
    void ArrangeLoot()
    {
        const float well = 138;
        if (frame == null || !_loot.IsEmpty || _loot.Hammer.IsOffered) return;
        _loot.Node.SetActive(false);
        frame.Height -= (int)well;
        if (extras != null) extras.Node.LocalPosition += new Vector3(0, well, 0);
    }

    void showStageCombo(StageData stageData, bool isStageComboReward)
    {
        if (_uiCtrlStageCombo == null) return;
        var stage = StageMgr.Inst;
        bool cleared = stage.StageComboClear == 1;
        // beside the road nobody pays for combos
        _uiCtrlStageCombo.Node.SetActive(Game.Mode.HasStars && (!cleared || isStageComboReward)
            && UICtrlStageCombo.isShowComboReward(stageData)
            && _uiCtrlStageCombo.InitStageCombo(stageData, cleared, ref stage.StageComboMaxCount));
        bool complete = Player.GetCurrSpotByComboClear() == 1;
        _goStageComboComplete.Show(complete);
        _lblStageComboReward.Show(complete);
        string reward = Data.GetItemData(stageData.ComboReward_ItemIndex) is { } item ? Words.Of(item.StringIndex) : "";
        _lblStageComboReward.Write(Words.Format(Added, Text.Str(reward, " x", stageData.ComboReward_Amount)));
    }

    /// <summary>A lesson pays no gold and no experience; what stands here is the gift that follows it.</summary>
    void ShowGift()
    {
        pay.Show(false);
        growth.Show(false);
        if (GameUIMgr.Inst.Gift is { } gift) _loot.Promise(gift);
    }

    void ArrangeExtras()
    {
        if (extras == null) return;
        _rank3.Parent!.SetActive(_rank3.ActiveSelf);
        if (_uiCtrlStageCombo != null) _uiCtrlStageCombo.Node.Parent!.SetActive(_uiCtrlStageCombo.Node.ActiveSelf);
        extras.Reposition();
    }

    /// <summary>Tells what has opened; closing a notice shows the next.</summary>
    void showTooltipNewOpenContent()
    {
        telling = _listOpenContentDetailInfo.Count > 0;
        if (!telling) return;
        var next = _listOpenContentDetailInfo[0];
        _listOpenContentDetailInfo.RemoveAt(0);
        if (next.Formula == FORMULA.OPEN_GAMBLEHAMMER)
        {
            bool told = false;
            GameUIMgr.Inst.SendMessageTutorialByStartType(TUTORIALSTARTTYPE.UIGAMBLEHAMMER, () =>
            {
                told = true;
                next.See();
                showTooltipNewOpenContent();
            });
            if (told || GameUIMgr.Inst.IsTutorialing()) return;
        }
        next.Show(showTooltipNewOpenContent);
    }
}
