/// <summary>A small game for waiting times: the player throws letters by flicking, and then targets appear.</summary>
public class FingeringManager : Component
{
    /// <summary>The smallest distance of a target from the edges of the screen.</summary>
    private const int Margin = 100;

    public FingeringShuriken shuriken;
    public FingeringSignboard signboard;
    public Transform fingeringRoot;

    private readonly List<FingeringBase> fingerings = [];
    private bool enableSignboard;

    protected override void OnFrame()
    {
        var input = InputManager.getInstance;
        if (input == null) return;
        fingerings.RemoveAll(static piece => piece == null);
        if (input.isTouch_Touch) enableSignboard = false;
        if (input.FlickDir != PageFlickDir.None) CreateFingering(shuriken).Throw(input.TouchPos_Center.FlipY(), input.Inertia.FlipY());
        if (!enableSignboard) enableSignboard = fingerings.Exists(static piece => piece is FingeringShuriken);
        else if (!fingerings.Exists(static piece => piece is FingeringSignboard))
            CreateFingering(signboard).transform.localPosition = AnywhereAbove(input.ScreenSize / 2);
        foreach (var letter in fingerings.OfType<FingeringShuriken>())
        {
            foreach (var target in fingerings.OfType<FingeringSignboard>().Where(letter.IsCollide))
            {
                letter.CollideCallback();
                target.CollideCallback();
            }
        }
    }

    /// <param name="corner">The upper right corner of the screen, relative to its middle.</param>
    private static Vector2 AnywhereAbove(Vector2 corner)
    {
        var (x, y) = ((int)corner.x - Margin, (int)corner.y - Margin);
        return new(Random.Shared.Next(-x, x), Random.Shared.Next(y / 2, y));
    }

    private T CreateFingering<T>(T template) where T : FingeringBase
    {
        var piece = template.Copy(fingeringRoot);
        fingerings.Add(piece);
        return piece;
    }
}
