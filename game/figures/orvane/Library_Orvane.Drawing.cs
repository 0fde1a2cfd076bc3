public static partial class Library_Orvane
{
    public static class DrawManager
    {
        public enum KindDrawQueue { NON = -1, SHADER_SETTING, USER_SETTING, BACKGROUND, GEOMETRY, ALPHATEST, TRANSPARENT, OVERLAY }

        /// <summary>By their kinds. A shader has no queue of its own here: what it draws is transparent.</summary>
        public static readonly int[] ValueKindDrawQueue = [3000, 0, 1000, 2000, 2450, 3000, 4000];

        /// <summary>Something to draw: the mesh of a part, or all of a figure that plays in the part's place.</summary>
        public readonly record struct InformationMeshData(float Priority, Transform DataTransform, SmartMesh DataMesh, Material Material,
            Script_Orvane_PartsInstance PartsInstance);

        /// <summary>Neighbours that have the same material, up to a place in the list of triangles.</summary>
        public readonly record struct ListMeshDraw(Material MaterialOriginal, int End);
    }

    public sealed partial class AnimationData
    {
        /// <summary>Parts of the same priority follow each other by their numbers.</summary>
        public float DrawPriorityGet(int frame) => MathF.Floor(PriorityGet(frame)) + ID * 0.001f;

        /// <summary>-1 when nothing is to be seen.</summary>
        public int TextureNoGet(int frame) => KindDataFormat == KindAnimationData.PLAIN ? DataPlain?.CellGet(frame).TextureNo ?? -1
            : AnimationDataFlags is { Length: > 0 } flags ? flags[frame].TextureNo : -1;
    }

    /// <summary>Tables of materials: for each texture one that mixes, one that adds, one that subtracts and one that multiplies.</summary>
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

        /// <summary>False when the table has no such place.</summary>
        public static bool TextureChange(int index, Texture texture, Material[] table)
        {
            if (index < 0 || index >= TextureGetCount(table)) return false;
            foreach (var material in table.AsSpan(IndexGetMaterial(index), CountTextureBlock)) material.mainTexture = texture;
            return true;
        }

        /// <summary>As many as both have. False without any.</summary>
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

    /// <summary>What is seen, the farthest first. It stays as long as the frame does.</summary>
    internal IReadOnlyList<Library_Orvane.DrawManager.InformationMeshData> ArrayListMeshDraw => arrayListMeshDraw;

    public void DrawListClear() => arrayListMeshDraw.Clear();

    /// <summary>Null when a part shows no texture.</summary>
    public Material MaterialGet(int texture, Library_Orvane.KindColorOperation operation)
    {
        int index = Library_Orvane.UtilityMaterial.IndexGetMaterial(texture) + (int)operation - 1;
        return texture < 0 || operation == Library_Orvane.KindColorOperation.NON || index >= TableMaterial.Length ? null : TableMaterial[index];
    }

    /// <summary>Behind all that have the same priority or a lower one.</summary>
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

    /// <summary>With new materials, since some may be missing. False when the figure has no such texture.</summary>
    public bool TextureChange(int index, Texture texture)
    {
        if (index < 0 || index >= TextureGetCount()) return false;
        Library_Orvane.UtilityMaterial.TableCreateMaterial(texture).CopyTo(TableMaterial, Library_Orvane.UtilityMaterial.IndexGetMaterial(index));
        return true;
    }
}
