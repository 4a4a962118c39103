using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>A box on the ground that strikes those inside it again and again,
/// and may go along with its owner.</summary>
public sealed class DamageZone : BaseSkillObject
{
    const float Height = 1.5f;

    readonly List<CommonChar> _changedTargetStatusList = [];
    BoxCollider _collider = null!;

    public override void Fire()
    {
        _collider = Node.GetOrAddComponent<BoxCollider>();
        _collider.Size = new(_fxData.Arg[2], Height, _fxData.Arg[3]);
        _startPos = new(_startPos.X + _skillObjectData.SkillObject_Arg[0] * Facing, 0, _startPos.Z);
        Node.Position = _startPos;
        Text.DebugStr("##[Info] SkillObject damagezone Fire  unscaled time : ", Clock.RealTime);
        StartRoutine(intervalDamage(_fxData.Arg[0], _fxData.Arg[1], (int)_skillObjectData.SkillObject_Arg[1]));
    }

    /// <summary>attachToOwner: 0 stays, 1 goes along, 2 goes along on the ground.</summary>
    IEnumerator<Wait> intervalDamage(float duration, float interval, int attachToOwner)
    {
        OnStartEvent();
        _changedTargetStatusList.Clear();
        _dmgInfo.IsDotDamage = true;
        var zone = SpawnFirst(_fxData.FirstFX, _startPos);
        PlaySounds(_fxData.FirstFX);
        for (float rest = interval; duration > 0; duration -= Clock.Delta)
        {
            if (attachToOwner > 0 && _ownerChar != null && _ownerChar.CurLife > 0)
            {
                var position = _ownerChar.Node.Position;
                if (attachToOwner == 2) position.Y = 0;
                Node.Position = position;
                Place(zone, position);
            }
            var inside = StageMgr.Inst.FindTargetInCollider(_targetLayer, _collider, _collider.Center, false, _found);
            for (int i = 0; i < inside?.Count && i < _skillObjectData.NumberOfTarget; i++)
            {
                var victim = inside[i].Obj;
                if (victim == null || victim.IsDead()) continue;
                if (_fxData.TargetStatusGroup.TargetStatus != STATUS.NONE && !_changedTargetStatusList.Contains(victim))
                {
                    ApplyTargetStatus(TARGETTYPE.ENEMY, victim, duration);
                    _changedTargetStatusList.Add(victim);
                }
                if (rest > 0) continue;
                PlayOn(victim, _fxData.EventTargetFx, interval);
                victim.TakeHit(_dmgInfo);
                OnHitEvent(victim, 1);
            }
            rest = rest > 0 ? rest - Clock.Delta : interval;
            yield return Wait.Frame;
        }
        CreateNextSkillObject(null, _startPos);
        PlayAt(Node.Position, _fxData.SecondFX, null, 0);
        End(zone);
        Finish();
    }
}
