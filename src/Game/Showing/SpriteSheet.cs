/*
 * Shows the sprites of one atlas on a sheet, a page at a time. Open gathers their names in ordinal
 * order, offers one choice per 45 of them and leaves the drawing to the Choose handler, which
 * destroys the page before and builds the new one from the same names.
 */
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Lays the sprites of an atlas out, page by page, with their names.</summary>
static class SpriteSheet
{
    const int Across = 9, Down = 5, Cell = 130;

    public static void Open(Show show, string atlas)
    {
        var root = new Node("Sprites").AddComponent<UIRoot>();
        var names = Interface.Sprites.All.Where(s => s.Atlas == atlas).Select(s => s.Name)
            .Order(StringComparer.Ordinal).ToArray();
        show.Choices = [.. names.Chunk(Across * Down).Select(page => $"{page[0]} to {page[^1]}")];
        show.Choose = choice =>
        {
            if (root.Node.Child("Page") is { } old) EngineObject.DestroyNow(old);
            var page = new Node("Page", root.Node);
            // The choice's place in the list is the page number: the second gives 1 * 9 * 5 = 45.
            int first = Array.IndexOf(show.Choices, choice) * Across * Down;
            for (int i = 0; i < Across * Down && first + i < names.Length; i++)
            {
                var cell = new Node(names[first + i], page)
                {
                    LocalPosition = new((i % Across - (Across - 1) / 2f) * Cell, 296 - i / Across * Cell, 0)
                };
                var sprite = cell.AddComponent<Sprite>();
                sprite.Art = names[first + i];
                sprite.SetNativeSize();
                // Shrinks to fit 114 by 94 but never enlarges: 228 by 94 gives 0.5.
                float scale = MathF.Min(1, MathF.Min((Cell - 16) / sprite.Width, (Cell - 36) / sprite.Height));
                (sprite.Width, sprite.Height) = (sprite.Width * scale, sprite.Height * scale);
                var label = new Node("name", cell) { LocalPosition = new(0, -56, 0) }.AddComponent<Label>();
                Styles.Apply(label, "small");
                (label.Text, label.Width, label.Wrap) = (names[first + i], Cell - 6, false);
            }
        };
    }
}
