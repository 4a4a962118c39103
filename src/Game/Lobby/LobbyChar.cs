using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>One of the player's characters as it stands in the city. It moves now and then, answers taps,
/// and turns when it is dragged.</summary>
public sealed class LobbyChar : Component
{
    const float Blend = .2f;

    List<string> _idleAnims = [], _clickAnims = [];
    Node? _baseBodyTrans;
    Animation? _animation;
    DelegateInt? _onSelectClass;
    DefaultDelegate? _callbackFinishChange;
    /// <summary>A tap chooses this character; otherwise it answers with a clip.</summary>
    bool _showSelectClass;
    int _slotIndex, _lobbCharLayer = 8;
    Quaternion _curRot = Quaternion.Identity;
    bool _isCharacterChangeAnim;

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
        (_slotIndex, _showSelectClass, _onSelectClass, _callbackFinishChange) =
            (slotIndex, showSelectClass, callbackSelectClass, callbackFinishChange);
        _isCharacterChangeAnim = false;
        if (_curRot != Quaternion.Identity) Node.LocalRotation = _curRot;
        if (Node.FindDeep("baseBody", StringComparison.OrdinalIgnoreCase) is { } body) _baseBodyTrans = body;
        string skin = costumeVisable == 0 ? HeroLook.SkinOfMask(maskID, defaultSkinName)
            : HeroLook.SkinOf(costumeID, defaultSkinName);
        changeSkin(charClass, skin, "");
        if (_baseBodyTrans == null) return;
        HeroLook.Dress(_baseBodyTrans, skin, maskID, Weapon);
        _animation = _baseBodyTrans.GetComponentInChildren<Animation>(includeInactive: true);
        if (!dontPlayIdle) PlayIdleAnim();
    }

    public void changeSkin(CHARACTERCLASS charClass, string meshname, string materialName)
    {
        if (_baseBodyTrans != null) DestroyNow(_baseBodyTrans);
        (_baseBodyTrans, _animation) = (null, null);
        string path = $"{GlobalFunction.MakeSkinResourcePath(charClass)}/{meshname}";
        if (ContentPackMgr.LoadAsset<Template>("content/resources/" + path, path, Template.Extension, false,
            ContentPackGroup.Normal) is not { } template)
            return;
        if (ResourceMgr.LoadTemplateObject(template, true) is not { } body)
        {
            Log.Error($"##[Error] Load Fail {template.Name}");
            return;
        }
        _baseBodyTrans = body;
        body.Name = "baseBody";
        body.SetParent(Node);
        (body.LocalPosition, body.LocalRotation, body.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        body.SetActive(true);
        GlobalFunction.SetLayerInChildren(body, _lobbCharLayer);
    }

    public void PlayIdleAnim() { if (!_isCharacterChangeAnim) PlayOnly(Idle()); }
    public void PlayAnimByTouch() { if (!_isCharacterChangeAnim) PlayOnly(Answer()); }

    void PlayOnly(IEnumerator<Wait> next)
    {
        StopAllRoutines();
        StartRoutine(next);
    }

    IEnumerator<Wait> Idle()
    {
        if (_idleAnims.Count == 0) yield break;
        while (_baseBodyTrans == null) yield return Wait.Frame;
        if (_animation == null) _animation = _baseBodyTrans.GetComponentInChildren<Animation>(includeInactive: true);
        while (Draw(_idleAnims) is { } clip) yield return Play(clip);
    }

    IEnumerator<Wait> Answer()
    {
        if (_clickAnims.Count == 0) yield break;
        if (Draw(_clickAnims) is { } clip) yield return Play(clip);
        PlayIdleAnim();
    }

    /// <summary>One of the names that the body has a clip for; null when it has none.</summary>
    string? Draw(List<string> names)
    {
        if (_animation == null) return null;
        var known = names.FindAll(name => _animation[name] is not null);
        return known.Count > 0 ? known[RandomNumber.Inst.Next(0, known.Count - 1)] : null;
    }

    Wait Play(string clip)
    {
        _animation!.Rewind(clip);
        _animation.CrossFade(clip, Blend);
        return Wait.Seconds(_animation.Length(clip));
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
