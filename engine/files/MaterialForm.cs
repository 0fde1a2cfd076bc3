namespace Engine;

/// <summary>
/// How a material is stored in a bundle: shader, render queue, blending and main texture, then its textures, values and keywords by their names.
/// </summary>
public static class MaterialForm
{
    public static byte[] Write(Material material)
    {
        var data = new MemoryStream();
        using var writer = new BinaryWriter(data);
        writer.Write(material.shader);
        writer.Write(material.renderQueue);
        writer.Write(material.blend != null);
        writer.Write((byte)(material.blend?.source ?? 0));
        writer.Write((byte)(material.blend?.target ?? 0));
        writer.Write(material.mainTexture is null ? "" : material.mainTexture.name);
        writer.Write((byte)material.textures.Count);
        foreach (var (name, texture) in material.textures)
        {
            writer.Write(name);
            writer.Write(texture.name);
        }
        writer.Write((byte)material.values.Count);
        foreach (var (name, value) in material.values)
        {
            writer.Write(name);
            foreach (float number in (ReadOnlySpan<float>)[value.x, value.y, value.z, value.w]) writer.Write(number);
        }
        writer.Write((byte)material.keywords.Count);
        foreach (string keyword in material.keywords) writer.Write(keyword);
        return data.ToArray();
    }

    internal static Material Read(ReadOnlyMemory<byte> data, Bundle bundle)
    {
        using var reader = new BinaryReader(new MemoryStream(data.ToArray()));
        var material = new Material(reader.ReadString()) { renderQueue = reader.ReadInt32() };
        bool blends = reader.ReadBoolean();
        var blend = ((BlendFactor)reader.ReadByte(), (BlendFactor)reader.ReadByte());
        if (blends) material.blend = blend;
        material.mainTexture = ReadTexture();
        for (int left = reader.ReadByte(); left > 0; left--) material.SetTexture(reader.ReadString(), ReadTexture());
        for (int left = reader.ReadByte(); left > 0; left--)
            material.SetVector(reader.ReadString(), new Vector4(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()));
        for (int left = reader.ReadByte(); left > 0; left--) material.SetKeyword(reader.ReadString(), true);
        return material;

        Texture ReadTexture() => reader.ReadString() is { Length: > 0 } name ? (Texture)bundle.LoadReferred(name, typeof(Texture)) : null;
    }
}
