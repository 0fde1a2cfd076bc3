/// <summary>An effect that drifts over a map: a panel with an endlessly repeated picture, which scrolls, sways and fades towards its border.</summary>
public class EnvEffect : Component
{
    private const int Corners = 4, StepsPerSecond = 60;
    private const float Unit = 1 / 65536f;

    private readonly Vertex[] vertices = new Vertex[Corners * Corners];
    private readonly Vector2[] places = new Vector2[Corners * Corners];
    private EnvEff envEff;
    private MeshRenderer drawn;
    private Vector3 position;
    /// <summary>Its age in sixtieths of a second.</summary>
    private float age;

    public int mapObjId => envEff.mapObjId;

    /// <param name="renderQueue">Effects of the same layer share it. Later ones are drawn in front.</param>
    public void Init(EnvEff data, Texture texture, int renderQueue)
    {
        (envEff, position) = (data, transform.localPosition);
        int[] columns = [0, data.left, data.w - data.right, data.w], rows = [0, data.top, data.h - data.bottom, data.h];
        for (int i = 0; i < vertices.Length; i++)
        {
            int column = i % Corners, row = i / Corners;
            places[i] = new(columns[column], rows[row]);
            var color = data.color.ToColor();
            bool isInner = column is 1 or 2 && row is 1 or 2;
            vertices[i] = new(new Vector2(data.x, data.y).FlipY() + places[i].FlipY(), default, isInner ? color : color.WithAlpha(0));
        }
        bool isWhole = data.vu == 0 && data.vv == 0 && data.w < texture.width * data.scale * Unit + 1 && data.h < texture.height * data.scale * Unit + 1;
        texture.wrap = isWhole ? TextureWrap.Clamp : TextureWrap.Repeat; // with repetition, a single picture would show its lower edge at the top, too
        drawn = sceneObject.Add<MeshRenderer>();
        drawn.material = new Material(EnvEff.GetBlendShaderNames()[data.blend]) { mainTexture = texture, renderQueue = renderQueue };
        drawn.mesh = new Mesh { triangles = [.. Triangles()] };
        Scroll();
    }

    /// <summary>In two corners, the cell is divided the other way round, so that all four corners fade alike.</summary>
    private static IEnumerable<int> Triangles()
    {
        for (int row = 0; row < Corners - 1; row++)
        {
            for (int column = 0; column < Corners - 1; column++)
            {
                int at = Corners * row + column;
                int[] cell = row + column == 2 && row != column ? [at, at + 5, at + 4, at, at + 1, at + 5] : [at, at + 1, at + 4, at + 4, at + 1, at + 5];
                foreach (int corner in cell) yield return corner;
            }
        }
    }

    protected override void OnFrame()
    {
        if (envEff == null) return;
        age += Time.delta * StepsPerSecond;
        Scroll();
        if (envEff.isMove) transform.localPosition = position + new Vector3(Sway(envEff.mx, envEff.mtx), Sway(envEff.my, envEff.mty), 0);
    }

    private void Scroll()
    {
        var texture = drawn.material.mainTexture;
        float width = texture.width * envEff.scale * Unit, height = texture.height * envEff.scale * Unit;
        var moved = new Vector2(envEff.vu * Unit * age % width, envEff.vv * Unit * age % height);
        for (int i = 0; i < vertices.Length; i++) vertices[i].uv = new((places[i].x - moved.x) / width, (envEff.h - places[i].y + moved.y) / height);
        drawn.mesh.vertices = vertices;
    }

    /// <summary>Returns the offset of the swaying. After each period, it starts again from the beginning.</summary>
    private float Sway(int speed, int period) => period == 0 ? 0 : speed * Unit * (age % period - period / 2);

    protected override void OnDestroyed()
    {
        if (drawn == null) return;
        Destroy(drawn.mesh);
        Destroy(drawn.material);
    }
}
