using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Steers the player's character into one of eight directions, by a finger or by the keys W, A, S and D.
/// A double tap or press dashes.</summary>
public sealed class UIStick : Component
{
    const int Nobody = -1;
    const float DoubleTapReach = 1.5f, FadeTime = .3f;

    static readonly (Key Key, Vector3 Way)[] keys =
        [(Key.D, Vector3.UnitX), (Key.A, -Vector3.UnitX), (Key.W, Vector3.UnitY), (Key.S, -Vector3.UnitY)];
    static readonly Vector3[] _arrMoveDir =
    [
        .. new Vector3[]
        {
            new(0, 1, 0), new(1, 1, 0), new(1, 0, 0), new(1, -1, 0), new(0, -1, 0),
            new(-1, 1, 0), new(-1, 0, 0), new(-1, -1, 0)
        }
            .Select(Vector3.Normalize)
    ];
    static readonly float _halfStep = MathF.Cos(22.5f * MathF.PI / 180) - 1e-5f;

    public Sprite SpriteStick = null!, SpriteStickArrow = null!;
    /// <summary>How far the knob goes, and how far from the middle the arrow stands.</summary>
    public float Radius = 100, RadiusArrow = 100;

    int _fingerCurrentDragIndex = Nobody;
    Vector3 _moveDir;
    Key _lastInputKey;
    readonly float _doubleInputTerm = .25f;
    float _lastInputTime;
    int _keysHeld;

    protected override void OnCreate() => SpriteStick.Alpha = SpriteStickArrow.Alpha = 0;

    /// <summary>A pixel as seen from the middle of the stick, in units.</summary>
    Vector3 convertToSceenPos(Vector2 pixel) =>
        UIRoot.Current is { } root ? Node.ToLocal(root.ToWorld(pixel)) with { Z = 0 } : default;

    static Vector3 convertTouchPosTo8Dir(Vector3 offset)
    {
        float length = offset.Length();
        foreach (var way in _arrMoveDir) if (length > 0 && Vector3.Dot(way, offset) >= length * _halfStep) return way;
        return Vector3.Zero;
    }

    static Vector3 OnGround(Vector3 way) => new(way.X, 0, way.Y);

    protected override void OnUpdate()
    {
        var main = InGameMain.Inst;
        if (UIActionButtonMgr.IsBlocked(main)) { TouchClear(); return; }
        _moveDir = Vector3.Zero;
        foreach (var touch in Input.Touches)
        {
            if (_fingerCurrentDragIndex == Nobody && IsCovered(touch.Position)) continue;
            var offset = convertToSceenPos(touch.Position);
            switch (touch.Phase)
            {
                case TouchPhase.Began: touchBegan(touch.Id, offset, touch.TapCount); break;
                case TouchPhase.Moved: touchMove(touch.Id, offset); break;
                case TouchPhase.Stationary: touchStationary(touch.Id, offset); break;
                case TouchPhase.Ended: touchEnded(touch.Id, offset); break;
                default: touchCanceled(touch.Id, touch.Position); break;
            }
        }
        if (PressedKey()) return;
        onMoveGamePlayer(_moveDir);
        main.InputStickDir = _moveDir;
    }

    /// <summary>A window lies over the stick there; a lesson's page doesn't count.</summary>
    static bool IsCovered(Vector2 pixel) => !GameUIMgr.Inst.IsTutorialing()
        && UIRoot.HitAt(pixel, Touching.Layers) is { } hit && hit.GetComponentInParent<BattleLayout>() is null;

    /// <summary>True when a key went down: that frame only dashes or remembers it.</summary>
    bool PressedKey()
    {
        for (int i = 0; i < keys.Length; i++)
        {
            var (key, way) = keys[i];
            // a held key repeats its press, so only its own change counts
            bool held = UIActionButtonMgr.IsKeyHeld(key), before = (_keysHeld >> i & 1) != 0;
            _keysHeld = held ? _keysHeld | 1 << i : _keysHeld & ~(1 << i);
            if (!held) continue;
            if (before)
            {
                if (way.X != 0) _moveDir.X = way.X; else _moveDir.Z = way.Y;
                continue;
            }
            if (_lastInputKey == key && Clock.Time - _lastInputTime <= _doubleInputTerm)
            {
                (_lastInputKey, _lastInputTime) = (Key.None, 0);
                onDashGamePlayer(way);
            }
            else (_lastInputKey, _lastInputTime) = (key, Clock.Time);
            return true;
        }
        return false;
    }

    void touchBegan(int finger, Vector3 offset, int touchCount)
    {
        if (_fingerCurrentDragIndex != Nobody || offset.Length() > Radius * (touchCount == 2 ? DoubleTapReach : 1))
            return;
        if (touchCount == 2) { onDashGamePlayer(offset); return; }
        _fingerCurrentDragIndex = finger;
        SpriteStick.Node.LocalPosition = offset;
        Fade(1, FadeTime);
    }

    void touchStationary(int finger, Vector3 offset)
    {
        if (_fingerCurrentDragIndex == Nobody) touchBegan(finger, offset, 1); else touchMove(finger, offset);
    }

    void touchMove(int finger, Vector3 offset)
    {
        if (finger != _fingerCurrentDragIndex) return;
        if (offset.Length() > Radius) offset *= Radius / offset.Length();
        SpriteStick.Node.LocalPosition = offset;
        var way = convertTouchPosTo8Dir(offset);
        _moveDir = OnGround(way);
        SpriteStickArrow.Alpha = way == Vector3.Zero ? 0 : 1;
        SpriteStickArrow.Node.LocalPosition = way * RadiusArrow;
        SpriteStickArrow.Node.LocalEuler = new(0, 0, MathF.Atan2(-way.X, way.Y) * 180 / MathF.PI);
    }

    void touchEnded(int finger, Vector3 offset)
    {
        if (finger != _fingerCurrentDragIndex) return;
        _fingerCurrentDragIndex = Nobody;
        _moveDir = Vector3.Zero;
        SpriteStick.Node.LocalPosition = Vector3.Zero;
        Fade(0, FadeTime);
    }

    void touchCanceled(int finger, Vector2 offset) => touchEnded(finger, default);

    void Fade(float alpha, float seconds)
    {
        TweenAlpha.Begin(SpriteStick.Node, seconds, alpha).GameTime = true;
        TweenAlpha.Begin(SpriteStickArrow.Node, seconds, alpha).GameTime = true;
    }

    void onDashGamePlayer(Vector3 offset)
    {
        var main = InGameMain.Inst;
        if (UIActionButtonMgr.IsBlocked(main) || main.GamePlayer is not { } player) return;
        var way = convertTouchPosTo8Dir(offset);
        main.InputStickDir = _moveDir = OnGround(way);
        player.UseDashSkill();
    }

    void onMoveGamePlayer(Vector3 way)
    {
        // an idle stick leaves a character that fights by itself alone
        if (StageMgr.Inst.IsAutoBattleOn && way == Vector3.Zero || InGameMain.Inst.GamePlayer is not { } player) return;
        player.Move(way.Z, way.X);
    }

    /// <summary>Lets go of the knob and stands still.</summary>
    public void TouchClear()
    {
        InGameMain.Inst.InputStickDir = _moveDir = Vector3.Zero;
        if (_fingerCurrentDragIndex == Nobody && SpriteStick.Alpha == 0 && SpriteStickArrow.Alpha == 0) return;
        _fingerCurrentDragIndex = Nobody;
        SpriteStick.Node.LocalPosition = Vector3.Zero;
        Fade(0, 0);
    }
}
