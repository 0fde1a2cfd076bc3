namespace Gimmick;

/// <summary>A short reaction of a field effect or a boss to a hit. Its time runs from 1 down to 0.</summary>
public abstract class EffectTimer
{
    private const float Shortest = 0.1f;

    private float _t, _inv = 1;

    public bool isTime => _t > 0;

    /// <summary>Restarts the time with this duration in seconds.</summary>
    public float clock { set => (_t, _inv) = (1, 1 / Math.Max(Shortest, value)); }

    /// <summary>The time that is left. Setting it subtracts the given seconds.</summary>
    public float time { get => _t; set => _t = Math.Max(0, _t - _inv * value); }

    public abstract void Update();
}

public class FlashEffect : EffectTimer
{
    private Color color = Color.black, _result = Color.black;

    public Color result => _result;

    public void Set(Color color, float frames)
    {
        clock = frames * Utility.fpsInv;
        this.color = _result = color;
    }

    public override void Update()
    {
        time = Time.delta;
        _result.a = MathF.Sin(time * MathF.PI / 2) * color.a * GameUtility.EaseOutCubic(time);
    }
}

public class ShakeEffect : EffectTimer
{
    private Vector2 scalar, speed;

    public Vector2 result { get; private set; }

    /// <param name="speed">The number of swings over the whole time.</param>
    public void Set(Vector2 scalar, Vector2 speed, float frames)
    {
        clock = frames * Utility.fpsInv;
        (this.scalar, this.speed) = (scalar, speed);
    }

    public override void Update()
    {
        time = Time.delta;
        float strength = GameUtility.EaseOutCubic(time), angle = time * 2 * MathF.PI;
        result = new(strength * MathF.Sin(angle * speed.x) * scalar.x, strength * MathF.Sin(angle * speed.y) * scalar.y);
    }
}

public static class Utility
{
    public const float fpsInv = 0.016666668f;

    /// <summary>By <see cref="ExpandType"/>.</summary>
    public static readonly string[] expandSpriteNames =
        ["", "battle_field_effects_arrow_horizontal", "battle_field_effects_arrow_vertical", "battle_field_effects_arrow_every_direction"];

    public static string GetExpandName(ExpandType type) => expandSpriteNames.ElementAtOrDefault((int)type) ?? "";
}
