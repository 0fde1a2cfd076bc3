/// <summary>A chart of a unit's strengths, with five axes.</summary>
public sealed class RadarChart : Component
{
    private const int VerticesCount = 5;

    public UIPanel panel;

    private MeshRenderer shown;

    /// <param name="range">In the chart's own steps, from 0 to 70.</param>
    public void RadarChart_Input(int attack, int HP, int range, int luck, int cost)
    {
        if (shown == null)
        {
            shown = sceneObject.GetOrAdd<MeshRenderer>();
            (shown.mesh, shown.material) = (new(), new("Unlit/Transparent Colored") { mainTexture = Texture.white });
        }
        int[] reaches = [Strength(attack), Strength(HP), range, luck <= 1 ? 0 : Math.Min(60, (luck + 29) / 30 * 20),
            cost <= 1 ? 0 : cost <= 10 ? 10 : Math.Min(70, (cost + 19) / 15 * 10)];
        Vertex[] corners = [new(Vector3.zero, default, Color.white), .. reaches.Select(static (reach, axis) =>
        {
            var (sin, cos) = MathF.SinCos((90 - 360f / VerticesCount * axis) * MathF.PI / 180);
            return new Vertex(new(reach * cos, reach * sin), default, new(0.85f, 0.26f, 0.17f, 0.8f));
        })];
        shown.mesh.vertices = corners;
        shown.mesh.triangles = [.. Enumerable.Range(0, VerticesCount).SelectMany(static axis => (int[])[0, axis + 1, (axis + 1) % VerticesCount + 1])];
        shown.material.renderQueue = panel.startingRenderQueue + 50;

        static int Strength(int value) => value <= 1 ? 0 : Math.Min(70, 20 + (value - 1) / 500 * 10);
    }

    protected override void OnDestroyed()
    {
        if (shown != null) Destroy(shown.mesh);
    }
}
