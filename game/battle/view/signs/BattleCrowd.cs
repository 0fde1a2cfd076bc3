using System.Runtime.InteropServices;

/// <summary>
/// Keeps the signs of units apart. Each sign moves to free space near its place, where it covers no face and no other sign.
/// Signs in front choose first. The search is skipped while nothing moves.
/// </summary>
public sealed class BattleCrowd
{
    /// <summary>The current distance of a sign from its place, and the distance that it moves to.</summary>
    public sealed class Sign
    {
        public Vector2 offset { get; internal set; }
        public Vector2 goal { get; internal set; }
    }

    private const float Aside = 0.7f, Up = 1.8f, OnSign = 0.2f, OnFace = 0.14f, Staying = 14, Nearing = 0.25f, Arrived = 0.5f;

    private static readonly float[] waysAside = [0, -32, 32, -64, 64, -92, 92], waysUp = [0, 18, -18, 36, -36];
    private static readonly Rect canvas = new(-GameManager.halfScreen.x, -GameManager.halfScreen.y, 2 * GameManager.halfScreen.x, 2 * GameManager.halfScreen.y);

    private List<(Sign sign, Rect area)> signs = [], lastSigns = [];
    private List<Rect> faces = [], lastFaces = [];

    /// <param name="area">On the canvas. y points up.</param>
    public void AddFace(Rect area) => faces.Add(area);

    /// <param name="area">The area that the sign would cover if nothing else were near.</param>
    public void AddSign(Sign sign, Rect area)
    {
        int place = signs.Count;
        while (place > 0 && signs[place - 1].area.y > area.y) place--;
        signs.Insert(place, (sign, area));
    }

    /// <summary>Moves all signs by one frame. Called after all faces and signs have been added.</summary>
    public void Arrange()
    {
        if (!IsSame(signs, lastSigns) || !IsSame(faces, lastFaces))
        {
            for (int i = 0; i < signs.Count; i++) signs[i].sign.goal = FindRoom(i);
        }
        foreach (var (sign, _) in signs)
        {
            var way = sign.goal - sign.offset;
            sign.offset = way.lengthSquared < Arrived * Arrived ? sign.goal : sign.offset + way * Nearing;
        }
        (signs, lastSigns, faces, lastFaces) = (lastSigns, signs, lastFaces, faces);
        signs.Clear();
        faces.Clear();
    }

    private static bool IsSame<T>(List<T> now, List<T> before) where T : IEquatable<T> =>
        CollectionsMarshal.AsSpan(now).SequenceEqual(CollectionsMarshal.AsSpan(before));

    private Vector2 FindRoom(int place)
    {
        var (sign, home) = signs[place];
        var (best, least) = (Vector2.zero, float.MaxValue);
        foreach (float up in waysUp)
        {
            foreach (float aside in waysAside)
            {
                var way = new Vector2(aside, up);
                float cost = Aside * Math.Abs(aside) + Up * Math.Abs(up) - (way == sign.goal ? Staying : 0);
                if (cost >= least) continue;
                var area = Moved(home, way);
                cost += OnSign * (area.width * area.height - area.Shared(canvas));
                for (int i = 0; i < place; i++) cost += OnSign * area.Shared(Moved(signs[i].area, signs[i].sign.goal));
                foreach (var face in faces) cost += OnFace * area.Shared(face);
                if (cost < least) (best, least) = (way, cost);
            }
        }
        return best;
    }

    private static Rect Moved(Rect area, Vector2 way) => new(area.x + way.x, area.y + way.y, area.width, area.height);
}
