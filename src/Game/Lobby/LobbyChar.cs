using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>One of the player's characters as it stands in the city. It moves now and then, answers taps,
/// and turns when it is dragged.</summary>
public sealed class LobbyChar : StandingHero
{
    List<string> _idleAnims = [], _clickAnims = [];
    DelegateInt? _onSelectClass;
    DefaultDelegate? _callbackFinishChange;
    /// <summary>A tap chooses this character; otherwise it answers with a clip.</summary>
    bool _showSelectClass;
    int _slotIndex, _lobbCharLayer = 8;
    Quaternion _curRot = Quaternion.Identity;
    bool _isCharacterChangeAnim;

    private protected override float Blend => .2f;

    /// <summary>The item in its hand; 0 for what the body brings along.</summary>
    public int Weapon { get; set; }

    protected override void OnStart()
    {
        _curRot = Node.LocalRotation;
        PlayIdleAnim();
    }

    public void InitData(int slotIndex, CHARACTERCLASS charClass, int maskID, byte costumeVisable, int costumeID,
        string assetBundleName, string defaultSkinName, bool showSelectClass, DelegateInt? callbackSelectClass,
        bool dontPlayIdle, DefaultDelegate? callbackFinishChange)
    {
        _slotIndex = slotIndex;
        _showSelectClass = showSelectClass;
        _onSelectClass = callbackSelectClass;
        _callbackFinishChange = callbackFinishChange;
        _isCharacterChangeAnim = false;
        if (_curRot != Quaternion.Identity) Node.LocalRotation = _curRot;
        if (Node.FindDeep("baseBody", StringComparison.OrdinalIgnoreCase) is { } body) _baseBodyTrans = body;
        string skin = costumeVisable == 0 ? HeroLook.SkinOfMask(maskID, defaultSkinName)
            : HeroLook.SkinOf(costumeID, defaultSkinName);
        changeSkin(charClass, skin, "");
        if (_baseBodyTrans == null) return;
        HeroLook.Dress(_baseBodyTrans, skin, maskID, Weapon);
        FindAnimation();
        if (!dontPlayIdle) PlayIdleAnim();
    }

    public void changeSkin(CHARACTERCLASS charClass, string meshname, string materialName)
    {
        if (MakeBody(charClass, meshname) is not { } body) return;
        _baseBodyTrans = body;
        body.Name = "baseBody";
        body.SetParent(Node);
        (body.LocalPosition, body.LocalRotation, body.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        body.SetActive(true);
        GlobalFunction.SetLayerInChildren(body, _lobbCharLayer);
    }

    public void PlayIdleAnim() { if (!_isCharacterChangeAnim) PlayOnly(Idle(_idleAnims)); }
    public void PlayAnimByTouch() { if (!_isCharacterChangeAnim) PlayOnly(Answer()); }

    IEnumerator<Wait> Answer()
    {
        if (_clickAnims.Count == 0) yield break;
        if (Draw(_clickAnims) is { } clip) yield return Play(clip);
        PlayIdleAnim();
    }

    /// <summary>Lets it leave, to come back as another. The seconds that it takes come back.</summary>
    public float PlayAnimChangeStart()
    {
        const string clip = "lobbychange_start";
        StopAllRoutines();
        _isCharacterChangeAnim = true;
        if (_animation == null || _animation[clip] is null) return 0;
        Play(clip);
        return _animation.Length(clip);
    }

    public void PlayAnimChangeEnd() => PlayOnly(ChangeEnd());

    IEnumerator<Wait> ChangeEnd()
    {
        const string clip = "lobbychange_end";
        if (_animation != null && _animation[clip] is not null)
        {
            // the new body stands nowhere before this clip
            _animation.Play(clip);
            yield return Wait.Seconds(_animation.Length(clip));
        }
        _isCharacterChangeAnim = false;
        _callbackFinishChange?.Invoke();
        PlayIdleAnim();
    }

    void onSelect()
    {
        Log.Info("##[Info] LobbChar is Selected !!!");
        if (!LobbyMgr.Inst.IsComplete) return;
        if (_showSelectClass) _onSelectClass?.Invoke(_slotIndex); else PlayAnimByTouch();
    }

    void onRotate(float delta) { if (LobbyMgr.Inst.IsComplete) Node.Rotate(Vector3.UnitY, delta); }
}
