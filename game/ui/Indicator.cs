/// <summary>Shows sprites in turn while something is loading.</summary>
public sealed class Indicator : Component
{
    public UISprite sprite;
    public string[] spriteNames = [];
    /// <summary>Seconds per sprite.</summary>
    public float frameTime = 0.1f;

    private int frame;
    private float time;

    /// <summary>Starts with the first sprite.</summary>
    public void Init() => Show(0);

    protected override void OnFrame()
    {
        time += Time.delta;
        if (time >= frameTime) Show(frame + 1);
    }

    private void Show(int next)
    {
        if (spriteNames.Length == 0) return;
        (frame, time) = (next % spriteNames.Length, 0);
        sprite.spriteName = spriteNames[frame];
    }
}
