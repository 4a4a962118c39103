/*
 * Lowers _MaskAlpha from 1 to 0 with the inherited routine.
 */
namespace Brightmere.Game;

public sealed class MaskAlphaAni() : MaskAnimation("_MaskAlpha", 1, 0);
