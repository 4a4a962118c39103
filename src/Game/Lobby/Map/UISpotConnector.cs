using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The marks along the way from one place of the field map to the next.</summary>
public sealed class UISpotConnector : Component
{
    const int FirstDepth = 200;

    /// <summary>The points of the way, in the order of travel.</summary>
    Node[] _spot = [];
    /// <summary>One mark; its foot stands on a point, its head reaches for the next.</summary>
    Template? _ConnectorSprite;
    readonly List<Sprite> marks = [];

    /// <summary>Lays a mark between each two points.</summary>
    public void Execute()
    {
        if (_ConnectorSprite == null) return;
        for (int i = 0; i + 1 < _spot.Length; i++)
        {
            var node = _ConnectorSprite.Instantiate(Node);
            node.Name = $"Sprite_SpotConnector_{i + 1}";
            Vector3 from = _spot[i].LocalPosition, way = _spot[i + 1].LocalPosition - from;
            float angle = MathF.Acos(Math.Clamp(way.Y / MathF.Max(way.Length(), 0.001f), -1, 1)) * 180 / MathF.PI;
            node.Position = _spot[i].Position;
            node.LocalEuler = new(0, 0, way.X > 0 ? -angle : angle);
            var mark = node.GetComponent<Sprite>()!;
            mark.Depth = i + FirstDepth;
            mark.Height = way.Length() / node.LocalScale.Y;
            marks.Add(mark);
        }
    }

    /// <summary>Shows a way that can be walked, as far as the given share, or one that is still closed.</summary>
    public void Show(bool open, float share = 1)
    {
        for (int i = 0; i < marks.Count; i++)
            marks[i].Art = open && i < share * marks.Count ? "spot_way" : "spot_way_off";
    }
}
