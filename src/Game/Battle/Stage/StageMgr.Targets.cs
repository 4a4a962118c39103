using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

public sealed partial class StageMgr
{
    public List<TargetInfo>? FindTargetInRange(int targetLayer, Vector3 pos, float range) => null;
    public List<TargetInfo>? FindTargetInCollider(int targetLayer, BoxCollider collider, Vector3 pos, bool sort) => null;
    public List<TargetInfo>? FindTargetByProjectile(int targetLayer, Vector3 pos, float radius) => null;
    public List<TargetInfo>? FindTargetInMainCamera(int targetLayer) => null;
    public CommonChar? FindNearestTarget(int targetLayer, Vector3 pos, float distance) => null;
    public CommonChar? FindNearestTargetInSameDir(int targetLayer, Vector3 pos, Vector3 dir, float distance) => null;
}
