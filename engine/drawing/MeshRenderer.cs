namespace Engine;

/// <summary>Draws a mesh, each of its parts with the material of the same place in the list.</summary>
public sealed class MeshRenderer : Renderer
{
    public Mesh mesh;
    public Material[] materials = [];

    public Material material { get => materials.Length > 0 ? materials[0] : null; set => materials = [value]; }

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
