namespace Content;

/// <summary>A loose part that swings on a spring: hair, the ends of a scarf, a tail.</summary>
/// <param name="Speed">How often it swings per second.</param>
/// <param name="Calm">The damping. With 1 it doesn't overshoot.</param>
/// <param name="Most">The largest angle by which it can lag behind, in degrees.</param>
internal sealed record Cloth(FigurePart Part, Vector2 Hanging, float Speed, float Calm, float Most)
{
    private const float Degrees = 180 / MathF.PI;

    private float lag, speed;

    /// <summary>In degrees anticlockwise, relative to the part that carries it.</summary>
    public float Lag => Most * MathF.Tanh(lag / Most);

    /// <summary>Returns null for parts that don't swing.</summary>
    public static Cloth Of(PuppetPart part)
    {
        if (part.Cells.Count == 0) return null;
        var cell = part.Cells[0];
        var middle = new Vector2(-cell.Pivot.X * cell.Area.Width, -cell.Pivot.Y * cell.Area.Height);
        if (middle.length < 12) return null;
        return part.Part switch
        {
            FigurePart.Tail => new Cloth(part.Part, middle, 1.5f, 0.3f, 34),
            FigurePart.Back => new Cloth(part.Part, middle, 1.9f, 0.45f, 12),
            FigurePart.HairBack => new Cloth(part.Part, middle, 2.2f, 0.35f, 16),
            FigurePart.HeadWear => new Cloth(part.Part, middle, 4.5f, 0.4f, 3),
            FigurePart.HairFront => new Cloth(part.Part, middle, 4, 0.4f, 2.5f),
            _ => null,
        };
    }

    /// <summary>Simulates one short step, for a given rotation of the carrier and the pull and twist that act on the part.</summary>
    public void Swing(float carrierTurn, Vector2 pull, float twist, float step)
    {
        var hanging = Rig.Rotate(Hanging, carrierTurn + Lag);
        float torque = (hanging.x * pull.y - hanging.y * pull.x) / hanging.lengthSquared * Degrees * 0.4f;
        float stiffness = 2 * MathF.PI * Speed;
        speed += (torque - 0.5f * twist - stiffness * stiffness * lag - 2 * Calm * stiffness * speed) * step;
        lag += speed * step;
    }
}
