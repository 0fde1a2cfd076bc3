/// <summary>A target for letters. It appears, waits until it is hit, and disappears.</summary>
public class FingeringSignboard : FingeringBase
{
    private const float FadeTime = 0.1f, HitTime = 0.5f;

    private bool isHit;

    public override bool isSolid => isHit ? time < HitTime : time > FadeTime;

    public override void CollideCallback()
    {
        if (!isHit) (isHit, time) = (true, 0);
    }

    protected override void OnStart() => sprite.alpha = 0;

    protected override void OnFrame()
    {
        time += Time.delta;
        sprite.alpha = Math.Clamp((isHit ? HitTime + FadeTime - time : time) / FadeTime, 0, 1);
        if (isHit && time > HitTime + FadeTime) Destroy(sceneObject);
    }
}
