namespace Engine;

/// <summary>How an atlas is stored in a bundle: the name of its texture, then its sprites.</summary>
public static class AtlasForm
{
    public static byte[] Write(string texture, IReadOnlyCollection<AtlasSprite> sprites)
    {
        var data = new MemoryStream();
        using var writer = new BinaryWriter(data);
        writer.Write(texture);
        writer.Write(sprites.Count);
        foreach (var sprite in sprites)
        {
            writer.Write(sprite.name);
            foreach (int number in (ReadOnlySpan<int>)[sprite.x, sprite.y, sprite.width, sprite.height,
                sprite.borderLeft, sprite.borderRight, sprite.borderTop, sprite.borderBottom,
                sprite.paddingLeft, sprite.paddingRight, sprite.paddingTop, sprite.paddingBottom])
                writer.Write((short)number);
        }
        return data.ToArray();
    }

    internal static UIAtlas Read(ReadOnlyMemory<byte> data, Bundle bundle)
    {
        using var reader = new BinaryReader(new MemoryStream(data.ToArray()));
        var atlas = new UIAtlas { texture = bundle.Load<Texture>(reader.ReadString()) };
        for (int left = reader.ReadInt32(); left > 0; left--)
            atlas.Add(new AtlasSprite
            {
                name = reader.ReadString(),
                x = reader.ReadInt16(), y = reader.ReadInt16(), width = reader.ReadInt16(), height = reader.ReadInt16(),
                borderLeft = reader.ReadInt16(), borderRight = reader.ReadInt16(), borderTop = reader.ReadInt16(), borderBottom = reader.ReadInt16(),
                paddingLeft = reader.ReadInt16(), paddingRight = reader.ReadInt16(), paddingTop = reader.ReadInt16(), paddingBottom = reader.ReadInt16(),
            });
        return atlas;
    }
}
