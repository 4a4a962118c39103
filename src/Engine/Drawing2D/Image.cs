namespace Brightmere.Engine;

/// <summary>A picture with a texture of its own: a background, a portrait, or what a camera draws into.</summary>
/// <param name="Texture">The graphics card's number; 0 draws nothing.</param>
/// <param name="Width">Size in pixels.</param>
/// <param name="UpsideDown">True for textures that a camera drew into.</param>
public sealed record Image(int Texture, int Width, int Height, bool UpsideDown = false);
