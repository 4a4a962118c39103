using System.Globalization;
using Brightmere.GameData;

namespace Brightmere.Game;

public sealed partial class MoviePlayer
{
    /// <summary>Where the subtitles of a language lie; templates write "Korean intro/subtitles-ko".</summary>
    public sealed class SubtitleFileData
    {
        public string Path = "";
        public DeviceLanguage Language;

        public static SubtitleFileData Parse(string text, IFormatProvider? _) =>
            text.Split(' ') is [var language, var path] && Enum.TryParse(language, out DeviceLanguage known)
                ? new() { Language = known, Path = path }
                : throw new FormatException("must be a language and a path");
    }

    /// <summary>A subtitle and its time, in seconds from the film's start.</summary>
    public sealed class SubtitleData
    {
        public float StartTime, EndTime;
        public string Content = "";
    }

    /// <summary>Reads a subtitle file: each SYNC mark with its milliseconds ends the text before it and begins the
    /// next; the last one only ends.</summary>
    public static void ParseSubtitles(string text, List<SubtitleData> into)
    {
        into.Clear();
        text = text.Replace("<br>", "\n").Replace("<br />", "\n").Replace("&nbsp;", "").Replace("</ P ></ SYNC >", "");
        SubtitleData? current = null;
        string content = "";
        bool inside = false;
        foreach (string piece in text.Split('\n', '\r', '<', '>').Skip(1))
        {
            if (piece == "") continue;
            if (piece.StartsWith("SYN", StringComparison.Ordinal))
            {
                inside = true;
                string[] parts = piece.Split(' ', '=');
                int start = Array.IndexOf(parts, "Start", 1);
                if (start < 0 || start + 1 >= parts.Length) continue;
                if (!float.TryParse(parts[start + 1].Trim('"', '\'', ' '), CultureInfo.InvariantCulture,
                    out float time))
                    continue;
                time /= 1000;
                if (current is not null)
                {
                    (current.Content, current.EndTime) = (content, time);
                    into.Add(current);
                }
                current = new() { StartTime = time };
                content = "";
            }
            else if (inside && !piece.StartsWith("P Clas", StringComparison.Ordinal) && piece is not ("/P" or "/SYNC"))
                content += content == "" ? piece : "\n" + piece;
        }
    }
}
