/// <summary>Pictures that follow each other in a circle while one waits.</summary>
public sealed class Indicator : Component
{
    public UISprite sprite;
    public string[] spriteNames = [];
    /// <summary>Seconds for each picture.</summary>
    public float frameTime;

    private int frame;
    private float time;

    public void Init() => Show(0);

    public void End() { }

    protected override void OnFrame()
    {
        time += Time.delta;
        if (time >= frameTime) Show(frame + 1);
    }

    private void Show(int next)
    {
        if (spriteNames.Length == 0) return;
        (frame, time) = (TrimFrame(next), 0);
        sprite.spriteName = spriteNames[frame];
    }

    public int TrimFrame(int next) => next < 0 ? spriteNames.Length - 1 : next >= spriteNames.Length ? 0 : next;
}
