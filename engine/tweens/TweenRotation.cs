namespace Engine;

/// <summary>Rotates by angles, so it can turn more than once.</summary>
public sealed class TweenRotation : UITween
{
    public Vector3 from, to;

    public Vector3 value { get => transform.localEulerAngles; set => transform.localEulerAngles = value; }

    protected override void Show(float shaped) => value = from + (to - from) * shaped;
}
