using Brightmere.Engine;
using Brightmere.GameData;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

/// <summary>The ways to measure oneself against others. Closing it leads to the city.</summary>
public sealed class UIPopupChallenge : BasePopup
{
    const int WinFirst = 106045;

    ExUIBadgeButton _btnCorpsBattle = null!, _btnWorldBoss = null!;
    /// <summary>Today's boss.</summary>
    Picture _textureWorldBoss = null!;
    Node _goLightEffectArena = null!, _goArenaBtnLock = null!, _aboutArena = null!,
        _goInfiniteTowerBtnLock = null!, _aboutTower = null!;
    ExLabel _lbArenaBtnLock = null!, _towerOpensWith = null!;
    bool _lockArena, _lockTower;

    public override bool Init(object[] paramList)
    {
        onRefreshUI();
        return true;
    }

    void onRefreshUI()
    {
        checkOpenContent();
        corpBattleBadgeCheck();
        WorldBossBadgeCheck();
    }

    void checkOpenContent() => Guarded(() =>
    {
        _lockArena = ShowLock(FORMULA.OPEN_ARENA, _goArenaBtnLock, _aboutArena, _lbArenaBtnLock);
        _lockTower = ShowLock(FORMULA.OPEN_TOWER, _goInfiniteTowerBtnLock, _aboutTower, _towerOpensWith);
        _goLightEffectArena.SetActive(UIBadgeMgr.Inst.CheckNewOpenContentID(FORMULA.OPEN_ARENA));
    });

    static bool ShowLock(FORMULA opens, Node shade, Node about, ExLabel reason)
    {
        bool locked = GlobalFunction.IsLockContent(opens);
        shade.SetActive(locked);
        about.SetActive(!locked);
        if (locked) reason.Text = GlobalFunction.TextOfLock(WinFirst, opens);
        return locked;
    }

    void corpBattleBadgeCheck() =>
        _btnCorpsBattle.ShowBadegeNew(UIBadgeMgr.Inst.CheckCorpsBattle(LobbyMgr.Inst.ListCorpsBattle));

    void WorldBossBadgeCheck()
    {
        _btnWorldBoss.ShowBadegeNew(GameUIMgr.Inst.IsNewWorldBossForLobby(true));
        if (DataMgr.Inst.GetWorldBossData(LobbyInfo.General_CityInfo?.mWorldBossID ?? 0) is { } boss)
            _textureWorldBoss.Image = ContentPackMgr.LoadAssetUI<Image>("UI/texture/npc/" + boss.BossResourceName_title,
                ".png");
    }

    void OnClick_WorldBoss()
    {
        _btnWorldBoss.ShowBadegeNew(false);
        LobbyMgr.Inst.Enter(nameof(UIPopupWorldBoss), []);
    }

    void OnClick_CropsBattle() => LobbyMgr.Inst.Enter(nameof(UICorpsBattle), []);

    void OnClick_Arena()
    {
        if (_lockArena) return;
        LobbyMgr.Inst.Enter(nameof(UIArenaSingle), []);
        UIBadgeMgr.Inst.RemoveOpenContent(FORMULA.OPEN_ARENA);
    }

    void OnClick_InfiniteTower()
    {
        if (!_lockTower) LobbyMgr.Inst.Enter(nameof(UIPopupInfiniteTower), []);
    }

    public override void OnClick_Exit()
    {
        base.OnClick_Exit();
        LobbyMgr.Inst.ShowCity();
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityMenu), "onRefreshUI");
        LobbyMgr.Inst.ShowBanner2();
    }
}
