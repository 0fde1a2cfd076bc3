/// <summary>A letter that flies and turns, until it hits a target or an edge of the screen.</summary>
public class FingeringShuriken : FingeringBase
{
    private const float ArriveTime = 3, FadeTime = 1, StepsPerSecond = 60, TurnBySpeed = 0.3f;

    private Vector2 position, speed;
    private float angle;
    private bool isHit;

    public override bool isSolid => !isHit;

    /// <param name="velocity">In canvas units per sixtieth of a second.</param>
    public void Throw(Vector2 from, Vector2 velocity)
    {
        (position, speed) = (from, velocity);
        transform.localPosition = from;
        Play("SE_21_hit_miss");
    }

    public override void CollideCallback()
    {
        (isHit, time) = (true, 0);
        Play("SE_25_kunai_hitwall");
    }

    protected override void OnFrame()
    {
        time += Time.delta;
        if (isHit) sprite.alpha = Math.Max(0, 1 - time / FadeTime);
        else Fly(Time.delta * StepsPerSecond);
        if (time > (isHit ? FadeTime : ArriveTime)) Destroy(sceneObject);
    }

    private void Fly(float steps)
    {
        var wanted = position + speed * steps;
        var edge = InputManager.getInstance.ScreenSize / 2 - new Vector2(radius, radius);
        position = new(Math.Clamp(wanted.x, -edge.x, edge.x), Math.Clamp(wanted.y, -edge.y, edge.y));
        angle += speed.length * TurnBySpeed * steps;
        transform.localPosition = position;
        transform.localRotation = Quaternion.AboutZ(angle);
        if (position != wanted) CollideCallback();
    }
}
