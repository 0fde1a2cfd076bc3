/// <summary>Highlights the circle that a unit can't leave, and darkens the rest of the field.</summary>
public class BattleFieldSpot : Component
{
    /// <summary>Tall windows show more than the standard canvas.</summary>
    private const float FillScale = SystemConfig.VERTICAL_SCREEN_HEIGHT / SystemConfig.BASE_SCREEN_HEIGHT;

    private readonly GameUtility.CLerp alpha = new(0.4f) { start = 0, easing = GameUtility.EaseOutCubic };
    private MeshRenderer quad;
    private bool isShown;

    /// <summary>The circle's radius, and how soft its edge is.</summary>
    [NotKept] public float length, spot;
    [NotKept] public Transform target;
    [NotKept] public int renderQueue = 3000;

    /// <summary>Whether the spot is visible. It fades in and out from its current alpha.</summary>
    public bool view
    {
        get => isShown;
        set
        {
            if (isShown == value) return;
            isShown = value;
            alpha.next = value ? 1 : 0;
            if (quad != null) quad.enabled = true;
        }
    }

    protected override void OnStart()
    {
        quad = sceneObject.Add<MeshRenderer>();
        quad.material = new("Hidden/VJ/Unlit/FieldSpot") { mainTexture = Texture.white, renderQueue = renderQueue };
        quad.material.SetFloat("UVScale", FillScale);
        var corners = new Vector2[] { new(-0.5f, -0.5f), new(0.5f, -0.5f), new(-0.5f, 0.5f), new(0.5f, 0.5f) };
        quad.mesh = new()
        {
            vertices = Array.ConvertAll(corners, static corner => new Vertex(corner * SystemConfig.virtualScreenHeight * FillScale, corner, Color.white)),
            triangles = [0, 1, 3, 3, 2, 0],
        };
        quad.enabled = isShown;
    }

    protected override void OnAfterFrame()
    {
        if (!alpha.isEnd)
        {
            alpha.time = 1;
            if (alpha.isEnd) quad.enabled = isShown;
        }
        if (quad.enabled && target != null) Light(quad.material);
    }

    private void Light(Material light)
    {
        Vector2 centre = target.position * 0.5f;
        float radius = length * target.worldScale.y * 0.5f;
        light.SetVector("Position", new(centre.x, centre.y, 0, 0));
        light.SetFloat("Length", radius * radius);
        light.SetFloat("Alpha", alpha);
        light.SetFloat("Spot", spot * spot);
    }

    protected override void OnDestroyed()
    {
        if (quad == null) return;
        Destroy(quad.material);
        Destroy(quad.mesh);
    }
}
