using System.Numerics;

namespace Brightmere.Engine;

/// <summary>Where each bone stands against its holder.</summary>
public sealed class BodyPose
{
    public readonly Vector3[] Place = new Vector3[(int)Bone.Count],
        Size = Enumerable.Repeat(Vector3.One, (int)Bone.Count).ToArray();
    public readonly Quaternion[] Turn = Enumerable.Repeat(Quaternion.Identity, (int)Bone.Count).ToArray();
    /// <summary>The whole body's height; it grows thinner as it grows taller.</summary>
    public float Tall = 1;

    public void Set(BodyPose other)
    {
        other.Place.CopyTo(Place, 0); other.Size.CopyTo(Size, 0); other.Turn.CopyTo(Turn, 0);
        Tall = other.Tall;
    }

    /// <summary>Goes a share of the way to another pose.</summary>
    public void Mix(BodyPose other, float share)
    {
        for (int i = 0; i < Place.Length; i++)
        {
            Place[i] = Vector3.Lerp(Place[i], other.Place[i], share);
            Size[i] = Vector3.Lerp(Size[i], other.Size[i], share);
            Turn[i] = Quaternion.Lerp(Turn[i], other.Turn[i], share);
        }
        Tall += (other.Tall - Tall) * share;
    }
}
