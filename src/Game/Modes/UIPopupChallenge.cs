using Brightmere.Engine;
using Brightmere.GameData;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

/// <summary>The ways to measure oneself against others. Closing it leads to the city.</summary>
public sealed class UIPopupChallenge : BasePopup
{
    const int ArenaLocked = 106045;

    ExUIBadgeButton _btnCorpsBattle = null!, _btnWorldBoss = null!;
    /// <summary>Today's boss.</summary>
    Picture _textureWorldBoss = null!;
    Node _goLightEffectArena = null!, _goArenaBtnLock = null!, _aboutArena = null!;
    ExLabel _lbArenaBtnLock = null!;
    bool _lockArena;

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
        _lockArena = GlobalFunction.IsLockContent(FORMULA.OPEN_ARENA);
        _goArenaBtnLock.SetActive(_lockArena);
        _aboutArena.SetActive(!_lockArena);
        _goLightEffectArena.SetActive(UIBadgeMgr.Inst.CheckNewOpenContentID(FORMULA.OPEN_ARENA));
        if (_lockArena) _lbArenaBtnLock.Text = GlobalFunction.TextOfLock(ArenaLocked, FORMULA.OPEN_ARENA);
    });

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

    void OnClick_InfiniteTower() => LobbyMgr.Inst.Enter(nameof(UIPopupInfiniteTower), []);

    public override void OnClick_Exit()
    {
        base.OnClick_Exit();
        LobbyMgr.Inst.ShowCity();
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityMenu), "onRefreshUI");
        LobbyMgr.Inst.ShowBanner2();
    }
}
