using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Computes a hash of everything that the cameras draw. While it stays the same, the image needn't be drawn again.</summary>
public static class Fingerprint
{
    public static int Of(IReadOnlyList<Camera> cameras)
    {
        var mark = new HashCode();
        mark.Add(Screen.version);
        mark.Add((Screen.windowWidth, Screen.windowHeight));
        for (int i = 0; i < cameras.Count; i++)
        {
            var camera = cameras[i];
            mark.Add(Reference(camera.target));
            mark.Add(camera.clears);
            if (camera.sceneObject.hearsDrawing) mark.Add(Time.frame); // a component waits for the next drawing
            Add(ref mark, camera.background);
            Add(ref mark, camera.pixels);
            Add(ref mark, camera.view);
            for (int batch = 0; batch < camera.drawList.count; batch++) Add(ref mark, camera.drawList[batch]);
        }
        return mark.ToHashCode();
    }

    private static void Add(ref HashCode mark, in Batch batch)
    {
        mark.Add(Reference(batch.geometry));
        mark.Add(batch.geometry.version);
        mark.Add(batch.firstIndex);
        mark.Add(batch.indexCount);
        Add(ref mark, batch.place);
        Add(ref mark, batch.texture);
        Add(ref mark, batch.material);
        for (var clip = batch.clip; clip != null; clip = clip.outer)
        {
            Add(ref mark, clip.worldToPanel);
            Add(ref mark, clip.center);
            Add(ref mark, clip.size);
            Add(ref mark, clip.softness);
        }
    }

    private static void Add(ref HashCode mark, Material material)
    {
        mark.Add(Reference(material.shader));
        mark.Add(material.blend is { } blend ? (int)blend.source << 8 | (int)blend.target : -1);
        Add(ref mark, material.textureOffset);
        Add(ref mark, material.textureScale);
        Add(ref mark, material.mainTexture);
        material.AddTo(ref mark);
    }

    internal static void Add(ref HashCode mark, Texture texture)
    {
        mark.Add(Reference(texture));
        if (texture is not null) mark.Add((texture.version, texture.wrap, texture.filter));
    }

    internal static void Add<T>(ref HashCode mark, in T value) where T : unmanaged =>
        mark.AddBytes(MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value)));

    private static int Reference(object thing) => RuntimeHelpers.GetHashCode(thing);
}
