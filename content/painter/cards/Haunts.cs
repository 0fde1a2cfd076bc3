using SkiaSharp;

namespace Content;

/// <summary>The cards of spirits, which stand in front of a motif such as flames, waves, leaves or the moon.</summary>
internal static class Haunts
{
    public static void Any(CardStage stage)
    {
        var canvas = stage.Canvas;
        using var island = Curve.Closed("30,900 60,420 330,70 690,30 1060,80 1290,440 1290,900 1180,1240 690,1310 160,1240");
        canvas.Within(island, () => Motifs.Behind(canvas, stage.Ground));
        stage.Stand(stage.Actor(), Palette.Mix(stage.Ground.Main, Palette.White, .6f));
        canvas.Within(island, () => Motifs.Before(canvas, stage.Ground));
    }
}
