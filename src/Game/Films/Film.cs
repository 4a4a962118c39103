using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A film as an author writes it: shots one after another, over one piece of music.</summary>
public sealed class Film
{
    public AudioClip? Music;
    public FilmShot[] Shots = [];
}

/// <summary>One shot: the eye moves over a painted picture, before which figures may act.</summary>
public sealed class FilmShot
{
    public float Seconds = 5;
    /// <summary>The shot before fades into this one for so long.</summary>
    public float Fade = .8f;
    /// <summary>The path of a painting, "UI/texture/story/story_1".</summary>
    public string Picture = "";
    /// <summary>What the eye looks at, first and last: the middle in parts of the picture (-0.5 to 0.5,
    /// up is positive), and how near it is.</summary>
    public float[] From = [0, 0, 1.05f], To = [0, 0, 1.15f];
    /// <summary>What the hero says: the number of a text. Longer films have subtitles of their own.</summary>
    public int Words;
    public FilmActor[] Cast = [];
    public FilmEffect[] Effects = [];
    public FilmSound[] Sounds = [];
    /// <summary>Where the camera for the figures stands and looks, in a battle's axes.</summary>
    public float[] Eye = [0, 1.7f, -9], Look = [0, 1.1f, 0];
    public float FieldOfView = 30;
}

/// <summary>A figure of a shot. At 180 degrees it looks to the viewer.</summary>
public sealed class FilmActor
{
    public string Figure = "", Clip = "idle";
    public float X, Z, Degrees = 180;
    /// <summary>Units a second along the picture.</summary>
    public float Walk;

    public Vector3 At(float seconds) => new(X + Walk * seconds, 0, Z);
}

/// <summary>What is heard of a shot, besides its effects.</summary>
public sealed class FilmSound
{
    public AudioClip? Sound;
    /// <summary>Seconds from the start of the shot.</summary>
    public float At;
}

/// <summary>An effect among the figures of a shot.</summary>
public sealed class FilmEffect
{
    public string Effect = "";
    /// <summary>Seconds from the start of the shot.</summary>
    public float At;
    public float X, Y = 1;
}
