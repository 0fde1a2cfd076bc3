using SkiaSharp;

namespace Content;

/// <summary>Nested coordinate systems, each with a position, an angle in degrees (clockwise), a scale, and -1 to mirror.</summary>
public static class Frames
{
    public static SKMatrix At(float x, float y, float angle = 0, float size = 1, float flip = 1) =>
        SKMatrix.CreateTranslation(x, y)
            .PreConcat(SKMatrix.CreateRotationDegrees(angle))
            .PreConcat(SKMatrix.CreateScale(size * flip, size));

    public static SKMatrix Then(this SKMatrix frame, float x, float y, float angle = 0, float size = 1, float flip = 1) =>
        frame.PreConcat(At(x, y, angle, size, flip));

    public static float Size(this SKMatrix frame) => MathF.Sqrt(frame.ScaleX * frame.ScaleX + frame.SkewY * frame.SkewY);

    /// <summary>Returns the rotation of a frame in degrees clockwise, whether it is mirrored or not.</summary>
    public static float Turn(this SKMatrix frame) => MathF.Atan2(-frame.SkewX, frame.ScaleY) * 180 / MathF.PI;

    public static bool IsMirrored(this SKMatrix frame) => frame.ScaleX * frame.ScaleY - frame.SkewX * frame.SkewY < 0;
}
