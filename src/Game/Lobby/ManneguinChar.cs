using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>
/// A hero in a picture of a screen. He stands before a camera of his own, far from everything, moves now and then,
/// answers taps, turns when he is dragged, and puts masks on. The picture's size decides how finely he is drawn.
/// A screen may show several side by side.
/// </summary>
public sealed class ManneguinChar : StandingHero
{
    const float Facing = 180, Apart = -30;
    const int MostAtOnce = 20;
    const string CameraTag = "CameraForRT";

    static int added;

    Picture? _parentRenderTexture;
    /// <summary>The camera that a costume screen brought along.</summary>
    Node? _goCamRTByCostum;
    /// <summary>The lobby's camera that films this one alone, as long as it is on the screen.</summary>
    Node? ownCamera;
    float _offsetPosX, _offsetPosY, _offsetPosZ;
    List<string> IdleAnims = [], _clickAnims = [], _selectAnims = [];
    float _rotLambast = Facing, _rotPheadra = Facing, _rotReaper = Facing;
    Vector3 _mannequinPos, _rotChar;
    int _mannequinLayer;
    /// <summary>Seconds; a longer press is no tap.</summary>
    float _clickThresholdTime = .2f;
    /// <summary>Degrees for each unit that the finger moves.</summary>
    float _retateSpeed = .5f;
    bool _isPress;
    float _pressDownTime;

    private protected override float Blend => .15f;

    /// <summary>The hero's object; null until he is dressed.</summary>
    public Node? Model => _baseBodyTrans != null ? _baseBodyTrans : null;

    protected override void OnStart() => CheckPicture(FindCamera());
    protected override void OnEnable() => PlayIdleAnim();

    protected override void OnDisable()
    {
        StopAllRoutines();
        LeaveCamera();
        if (_baseBodyTrans != null) _baseBodyTrans.Recycle();
        (_baseBodyTrans, _animation) = (null, null);
    }

    public void Show(bool isShow) => _parentRenderTexture.Show(isShow);

    Node? FindCamera() => _goCamRTByCostum != null ? _goCamRTByCostum : FreeCamera();

    /// <summary>
    /// A camera before which nobody else stands; while it films this one it has no tag. When none is free, one more
    /// comes.
    /// </summary>
    Node? FreeCamera()
    {
        if (ownCamera != null) return ownCamera;
        // heroes of one picture stand side by side before its camera
        ownCamera = Node.Parent?.GetComponentsInChildren<ManneguinChar>().FirstOrDefault(other =>
            other.ownCamera != null && other._parentRenderTexture == _parentRenderTexture)?.ownCamera;
        if (ownCamera != null) return ownCamera;
        ownCamera = Node.FindWithTag(CameraTag);
        if (ownCamera == null && ResourceMgr.Inst.LoadCameraRenderTexture() is { } another)
        {
            another.LocalPosition += new Vector3(Apart * (added++ % MostAtOnce + 1), 0, 0);
            ownCamera = another;
        }
        if (ownCamera != null) ownCamera.Tag = "";
        return ownCamera;
    }

    void LeaveCamera()
    {
        if (ownCamera == null) return;
        ownCamera.Tag = CameraTag;
        ownCamera = null;
        if (_parentRenderTexture != null) _parentRenderTexture.Image = null;
    }

    /// <summary>Lets the camera draw what the widget shows, pixel by pixel.</summary>
    void CheckPicture(Node? eye)
    {
        if (_parentRenderTexture == null || eye == null || eye.GetComponent<Camera>() is not { } camera) return;
        float perUnit = Canvas.ScreenFor(Screen.Width, Screen.Height).PixelsPerUnit;
        int width = (int)(_parentRenderTexture.Width * perUnit), height = (int)(_parentRenderTexture.Height * perUnit);
        if (camera.Target is not { } old || old.Width != width || old.Height != height)
        {
            camera.Target?.Release();
            camera.Target = new RenderTexture(width, height);
        }
        _parentRenderTexture.Image = camera.Target.Image;
    }

    void updateMennequinPos() => StandBefore(FreeCamera(), _mannequinPos.Y, _mannequinPos.Z);
    void updateMennequinPosByCostum() => StandBefore(_goCamRTByCostum, _offsetPosY, _offsetPosZ);

    void StandBefore(Node? eye, float y, float z)
    {
        CheckPicture(eye);
        if (eye == null) Log.Info("##[info] can not find CameraForRT !!!");
        _mannequinPos = eye == null ? Vector3.Zero : new(eye.LocalPosition.X, y, z);
    }

    /// <summary>
    /// Shows a player as he looks to others, with costume, mask and weapon. Whose class nobody knows isn't shown.
    /// </summary>
    public void InitByPreset(OtherUserPresetInfo player)
    {
        var row = DataMgr.Inst.GetPCData(player.mCharID);
        Show(row is not null);
        if (row is null) return;
        updateMennequinPos();
        var costume = player.mCostumeVisable == 1 ? DataMgr.Inst.GetCostumeData(player.mCostumeID) : null;
        string skin = costume?.ResourceName ?? HeroLook.SkinOfMask(player.mMaskID, row.DefaultSkinName);
        int weapon = player.mListEquip.Find(piece =>
            DataMgr.Inst.GetEquipItemData(piece.mID)?.MinorParts == MINORPARTS.WEAPON)?.mID ?? 0;
        Dress(row.CharacterClass, skin, player.mMaskID, weapon);
        PlayIdleAnim();
    }

    /// <summary>Shows a class in the costume that belongs to a mask.</summary>
    public void InitDataByMask(CHARACTERCLASS charClass, int maskID, string defaultSkinName)
    {
        updateMennequinPos();
        DressOwn(charClass, HeroLook.SkinOfMask(maskID, defaultSkinName));
    }

    public void InitDataByCostum(CHARACTERCLASS charClass, CostumeData? costumeData, string defaultSkinName,
        bool useCostumePos)
    {
        if (!useCostumePos) updateMennequinPos();
        if (costumeData is null) Log.Warning("## Skin is null !!!");
        DressOwn(charClass, costumeData?.ResourceName ?? defaultSkinName);
    }

    /// <summary>Shows a costume before the camera of the costume screen.</summary>
    public void SetupCostum(Node? camera, CHARACTERCLASS charClass, CostumeData? costumData, string defaultSkinName)
    {
        _goCamRTByCostum = camera;
        updateMennequinPosByCostum();
        InitDataByCostum(charClass, costumData, defaultSkinName, useCostumePos: true);
    }

    /// <summary>The player's own hero has his mask on and his weapon in hand.</summary>
    void DressOwn(CHARACTERCLASS charClass, string skin)
    {
        var player = GameMgr.Inst.UserInfo;
        // before the first choice of a hero nobody wears anything
        if (charClass != player.ActiveCharacterClass) Dress(charClass, skin, 0, 0);
        else Dress(charClass, skin, player.UsingPresetInfo?.mMaskID ?? 0,
            player.GetItemMgr().GetEquippedItemClientBy(MINORPARTS.WEAPON)?.ItemID ?? 0);
    }

    void Dress(CHARACTERCLASS charClass, string skin, int maskID, int weaponID)
    {
        _mannequinLayer = Layers.Number("MANNEQUIN");
        if (Node.FindDeep("baseBody", StringComparison.OrdinalIgnoreCase) is { } authored) _baseBodyTrans = authored;
        changeSkin(charClass, skin, maskID, weaponID);
        if (_baseBodyTrans != null) FindAnimation();
        else Log.Info($"##[Info] ManneguinChar Not Find baseBody Class : {charClass}");
    }

    void changeSkin(CHARACTERCLASS charClass, string meshname, int maskID, int weaponID)
    {
        if (MakeBody(charClass, meshname) is not { } body) return;
        _mannequinPos.X += _offsetPosX;
        _rotChar = Node.LocalEuler with
        {
            Y = charClass switch
            {
                CHARACTERCLASS.LAMBAST => _rotLambast,
                CHARACTERCLASS.PHAEDRA => _rotPheadra,
                CHARACTERCLASS.REAPER => _rotReaper,
                _ => Node.LocalEuler.Y
            }
        };
        (body.LocalPosition, body.LocalEuler, body.LocalScale) = (_mannequinPos, _rotChar, Node.LocalScale);
        HeroLook.Dress(body, meshname, maskID, weaponID);
        body.SetActive(true);
        GlobalFunction.SetLayerInChildren(body, _mannequinLayer);
        _baseBodyTrans = body;
    }

    public void PlayIdleAnim() => PlayOnly(Idle(IdleAnims));
    public void PlayAnimByTouch() => PlayOnly(PlayOnce(_clickAnims));
    public void PlayAnimBySelect() => PlayOnly(PlayOnce(_selectAnims));
    /// <summary>
    /// Puts a mask on: first it lies in the hand, then on the face, where it stays until it is removed.
    /// </summary>
    public void PlayMaskChange(CHARACTERCLASS charClass, Node maskMesh) => PlayOnly(ChangeMask(charClass, maskMesh));

    IEnumerator<Wait> PlayOnce(List<string> names)
    {
        if (Draw(names) is { } clip) yield return Play(clip);
        PlayIdleAnim();
    }

    IEnumerator<Wait> ChangeMask(CHARACTERCLASS charClass, Node maskMesh)
    {
        if (_baseBodyTrans == null) yield break;
        var body = _baseBodyTrans;
        float onFace = charClass switch
        {
            CHARACTERCLASS.LAMBAST => .36f,
            CHARACTERCLASS.PHAEDRA => .26f,
            CHARACTERCLASS.REAPER => .2f,
            _ => 0
        };
        HeroLook.TakeMaskOff(body);
        maskMesh.Name = "mask";
        GlobalFunction.SetLayerInChildren(maskMesh, _mannequinLayer);
        Hang(maskMesh, body.FindDeep("effectdummy3", StringComparison.OrdinalIgnoreCase));
        if (_animation == null || _animation["maskchange"] is null) { PlayIdleAnim(); yield break; }
        Play("maskchange");
        yield return Wait.Seconds(onFace);
        Hang(maskMesh, body.FindDeep("effectdummy4", StringComparison.OrdinalIgnoreCase));
        yield return Wait.Seconds(_animation.Length("maskchange") - onFace);
        PlayIdleAnim();
    }

    static void Hang(Node mask, Node? point)
    {
        mask.SetParent(point);
        (mask.LocalPosition, mask.LocalRotation, mask.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
    }

    public void RemoveMaskFromFace()
    {
        if (_baseBodyTrans == null
            || _baseBodyTrans.FindDeep("effectdummy4", StringComparison.OrdinalIgnoreCase) is not { } face
            || face.Child("mask") is not { } mask) return;
        mask.SetParent(null);
        mask.Recycle();
    }

    void OnPress(bool pressed)
    {
        _isPress = pressed;
        if (pressed) _pressDownTime = Clock.Time;
        else if (Clock.Time - _pressDownTime <= _clickThresholdTime && _clickAnims.Count > 0) PlayAnimByTouch();
    }

    void OnDrag(Vector2 delta)
    {
        if (_isPress && _baseBodyTrans != null) _baseBodyTrans.Rotate(-Vector3.UnitY, _retateSpeed * delta.X);
    }
}
