namespace Engine;

/// <summary>Draws a mesh, each part with the material of the same index.</summary>
public sealed class MeshRenderer : Renderer
{
    [Kept] private Mesh ownMesh;

    /// <summary>While it is null, the renderer isn't registered for drawing.</summary>
    public Mesh mesh
    {
        get => ownMesh;
        set
        {
            bool isAsked = ownMesh is not null, willBe = value is not null;
            ownMesh = value;
            if (!isOn || isAsked == willBe) return;
            if (willBe) base.SwitchedOn();
            else base.SwitchedOff();
        }
    }

    public Material[] materials = [];

    public Material material { get => materials.Length > 0 ? materials[0] : null; set => materials = [value]; }

    internal override void SwitchedOn()
    {
        if (ownMesh is not null) base.SwitchedOn();
    }

    internal override void SwitchedOff()
    {
        if (ownMesh is not null) base.SwitchedOff();
    }

    protected internal override void Draw(DrawList list)
    {
        if (mesh == null) return;
        var geometry = mesh.geometry;
        ref readonly var place = ref transform.localToWorld;
        int first = 0;
        for (int part = 0; part < mesh.partCount && part < materials.Length; part++)
        {
            int length = mesh.GetTriangles(part).Length;
            var drawnWith = materials[part];
            if (length > 0 && drawnWith != null)
                list.Add(new Batch
                {
                    geometry = geometry, firstIndex = first, indexCount = length, material = drawnWith, place = place,
                    sortingOrder = sortingOrder, queue = drawnWith.renderQueue, z = place.m23,
                });
            first += length;
        }
    }
}
