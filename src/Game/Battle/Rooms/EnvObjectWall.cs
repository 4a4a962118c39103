using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A gate. Closed it holds everybody up.</summary>
public sealed class EnvObjectWall : EnvObject
{
    readonly List<EnvObjectWallStuff> _wallList = [];
    BoxCollider? _boxCollider;
    bool _open;

    /// <summary>Told after each change, for the door that the place has there.</summary>
    public event Action<bool>? Changed;

    public BoxCollider? BoxCollider =>
        _boxCollider != null ? _boxCollider : _boxCollider = Node.GetComponent<BoxCollider>();

    protected override void OnStart()
    {
        base.OnStart();
        Node.Tag = "Untagged";
        if (BoxCollider is { } box) box.Enabled = !_open;
    }

    public bool Open
    {
        get => _open;
        set
        {
            _open = value;
            if (BoxCollider is { } box) box.Enabled = !value;
            foreach (var piece in _wallList)
                if (value)
                    Swap(ref piece.GoWallCreate, ref piece.GoWallDestroy, piece.DestroyParticleObj,
                        piece.DestroyAudioClip, piece);
                else Swap(ref piece.GoWallDestroy, ref piece.GoWallCreate, piece.CreateParticleObj,
                    piece.CreateAudioClip, piece);
            Changed?.Invoke(value);
        }
    }

    void Swap(ref EffectObject? old, ref EffectObject? live, Template? effect,
        AudioClip? sound, EnvObjectWallStuff piece)
    {
        if (old != null) old.Node.Recycle();
        old = null;
        if (live == null && effect != null && ResourceMgr.Inst.LoadParticle(effect, null, null, true) is { } made)
        {
            live = made;
            made.Node.SetParent(Node, keepWorld: false);
            (made.Node.LocalPosition, made.Node.LocalEuler, made.Node.LocalScale) =
                (piece.Position, piece.Rotation, piece.Scale);
        }
        if (InGameMain.Inst.IsGameStart) BattleSounds.Play(sound, piece.AudioClipVolume, Node.Position);
    }
}
