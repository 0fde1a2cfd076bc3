public static partial class Library_Orvane
{
    public static class DrawManager
    {
        public enum KindDrawQueue { NON = -1, SHADER_SETTING, USER_SETTING, BACKGROUND, GEOMETRY, ALPHATEST, TRANSPARENT, OVERLAY }

        /// <summary>The render queue of each kind. Shaders have no queue of their own here, so SHADER_SETTING is the queue for transparent objects.</summary>
        public static readonly int[] ValueKindDrawQueue = [3000, 0, 1000, 2000, 2450, 3000, 4000];

        /// <summary>An item to draw: the mesh of a part, or a whole figure that plays in the part's place.</summary>
        public readonly record struct InformationMeshData(float Priority, Transform DataTransform, SmartMesh DataMesh, Material Material,
            Script_Orvane_PartsInstance PartsInstance);

        /// <summary>Consecutive meshes with the same material. They end at an index in the list of triangles.</summary>
        public readonly record struct ListMeshDraw(Material MaterialOriginal, int End);
    }

    public sealed partial class AnimationData
    {
        /// <summary>Returns the priority. The part's id is added as a fraction, to sort parts of the same priority.</summary>
        public float DrawPriorityGet(int frame) => MathF.Floor(PriorityGet(frame)) + ID * 0.001f;

        /// <summary>Returns -1 if the part shows no texture.</summary>
        public int TextureNoGet(int frame) => KindDataFormat == KindAnimationData.PLAIN ? DataPlain?.CellGet(frame).TextureNo ?? -1
            : AnimationDataFlags is { Length: > 0 } flags ? flags[frame].TextureNo : -1;
    }

    /// <summary>Tables of materials with four for each texture, in the order mix, add, subtract, multiply.</summary>
    public static partial class UtilityMaterial
    {
        private static readonly string[] Shader_OrvaneTriangleX = ["Custom/Orvane5_Old/Mix", "Custom/Orvane5_Old/Add",
            "Custom/Orvane5_Old/Sub", "Custom/Orvane5_Old/Mul"];

        public static int CountTextureBlock => Shader_OrvaneTriangleX.Length;

        public static Material[] TableCreateMaterial(params Texture[] textures) =>
            [.. textures.SelectMany(static texture => Shader_OrvaneTriangleX.Select(shader => new Material(shader) { mainTexture = texture }))];

        public static Material[] TableCopyMaterial(Material[] table) => [.. table.Select(static material => material == null ? null : new Material(material))];

        public static int IndexGetMaterial(int texture) => texture < 0 ? -1 : texture * CountTextureBlock;
    }

    [Offered]
    public static partial class UtilityMaterial
    {
        public static int TextureGetCount(Material[] table) => table.Length / CountTextureBlock;

        /// <summary>Returns false if the table has no such index.</summary>
        public static bool TextureChange(int index, Texture texture, Material[] table)
        {
            if (index < 0 || index >= TextureGetCount(table)) return false;
            foreach (var material in table.AsSpan(IndexGetMaterial(index), CountTextureBlock)) material.mainTexture = texture;
            return true;
        }

        /// <summary>Changes as many textures as both arrays have. Returns false if there are none.</summary>
        public static bool TextureChange(Texture[] textures, Material[] table)
        {
            int count = Math.Min(textures?.Length ?? 0, TextureGetCount(table ?? []));
            for (int i = 0; i < count; i++) TextureChange(i, textures[i], table);
            return count > 0;
        }
    }
}

public sealed partial class Script_Orvane_PartsRoot
{
    private readonly List<Library_Orvane.DrawManager.InformationMeshData> arrayListMeshDraw = [];

    /// <summary>The visible parts, from back to front. The list is kept until the frame changes.</summary>
    internal IReadOnlyList<Library_Orvane.DrawManager.InformationMeshData> ArrayListMeshDraw => arrayListMeshDraw;

    public void DrawListClear() => arrayListMeshDraw.Clear();

    /// <summary>Returns null if the part shows no texture.</summary>
    public Material MaterialGet(int texture, Library_Orvane.KindColorOperation operation)
    {
        int index = Library_Orvane.UtilityMaterial.IndexGetMaterial(texture) + (int)operation - 1;
        return texture < 0 || operation == Library_Orvane.KindColorOperation.NON || index >= TableMaterial.Length ? null : TableMaterial[index];
    }

    /// <summary>Inserts an item after all that have the same or a lower priority.</summary>
    internal void MeshAdd(in Library_Orvane.DrawManager.InformationMeshData shown)
    {
        int place = arrayListMeshDraw.Count;
        while (place > 0 && arrayListMeshDraw[place - 1].Priority > shown.Priority) place--;
        arrayListMeshDraw.Insert(place, shown);
    }
}

[Offered]
public partial class Script_Orvane_PartsRoot
{
    public int TextureGetCount() => Library_Orvane.UtilityMaterial.TextureGetCount(TableMaterial);

    /// <summary>Also creates new materials, because some may be missing. Returns false if the figure has no such texture.</summary>
    public bool TextureChange(int index, Texture texture)
    {
        if (index < 0 || index >= TextureGetCount()) return false;
        Library_Orvane.UtilityMaterial.TableCreateMaterial(texture).CopyTo(TableMaterial, Library_Orvane.UtilityMaterial.IndexGetMaterial(index));
        return true;
    }
}
