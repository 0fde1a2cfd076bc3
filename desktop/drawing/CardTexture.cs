using System.Buffers;
using PixelFormat = Raylib_cs.PixelFormat;
using Rlgl = Raylib_cs.Rlgl;

namespace Desktop;

/// <summary>A texture on the graphics card, uploaded again only when its pixels have changed.</summary>
internal sealed unsafe class CardTexture : CardObject
{
    private const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;

    private readonly uint id;
    private readonly int width, height, bytesPerPixel = 4;
    private int version;
    private TextureWrap wrap = TextureWrap.Repeat;
    private TextureFilter filter = TextureFilter.Point;

    /// <summary>The framebuffer through which cameras draw into the texture; 0 if they don't.</summary>
    public uint framebuffer { get; }

    private CardTexture(Texture texture)
    {
        (width, height, version) = (texture.width, texture.height, texture.version);
        if (texture.opacity != null)
        {
            bytesPerPixel = 2;
            id = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedGrayAlpha, 1);
            Count(1);
            texture.TakeChanges();
            SendOpacity(texture.opacity, 0, height);
            return;
        }
        using var lent = texture.isTarget ? null : texture.Lend();
        fixed (byte* kept = lent != null ? null : texture.isTarget ? new byte[width * height * 4] // cleared, because the card's memory may contain old data
            : texture.picture.pixels) id = Rlgl.LoadTexture(lent != null ? lent.start : kept, width, height, Format, 1);
        Count(1);
        if (texture.isTarget) framebuffer = MakeFramebuffer();
        texture.TakeChanges();
    }

    private CardTexture(int width, int height)
    {
        (this.width, this.height) = (width, height);
        id = Rlgl.LoadTexture(null, width, height, Format, 1);
        framebuffer = MakeFramebuffer();
        Refresh(TextureWrap.Clamp, TextureFilter.Smooth);
        Count(1);
    }

    /// <summary>The number of textures on the card, and their total size in bytes.</summary>
    public static (int count, long bytes) all { get; private set; }

    private void Count(int difference) => all = (all.count + difference, all.bytes + (long)difference * width * height * bytesPerPixel);

    /// <summary>Creates a texture that only exists on the card.</summary>
    public static CardTexture Make(int width, int height) => new(width, height);

    public static CardTexture Of(Texture texture)
    {
        if (texture.deviceData is not CardTexture known || (known.isLost && !texture.isTarget))
        {
            texture.deviceData?.Dispose();
            texture.deviceData = known = new CardTexture(texture);
        }
        if (known.version != texture.version) known.Send(texture);
        if (known.wrap != texture.wrap || known.filter != texture.filter) known.Refresh(texture.wrap, texture.filter);
        return known;
    }

    public bool HasSize(int otherWidth, int otherHeight) => width == otherWidth && height == otherHeight;

    public void Bind() => Rlgl.EnableTexture(id);

    /// <summary>Returns what cameras have drawn. The colours are divided by their opacity, because pictures aren't premultiplied.</summary>
    public Picture Read()
    {
        byte* read = (byte*)Rlgl.ReadTexturePixels(id, width, height, Format);
        var pixels = new ReadOnlySpan<byte>(read, width * height * 4).ToArray();
        Raylib_cs.Raylib.MemFree(read);
        for (int i = 0; i < pixels.Length; i += 4)
        {
            int opacity = pixels[i + 3];
            if (opacity is 0 or 255) continue;
            for (int channel = i; channel < i + 3; channel++) pixels[channel] = (byte)Math.Min(255, (pixels[channel] * 255 + opacity / 2) / opacity);
        }
        return new Picture(width, height, pixels);
    }

    private uint MakeFramebuffer()
    {
        uint drawnTo = Rlgl.GetActiveFramebuffer(), made = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(made, id, Raylib_cs.FramebufferAttachType.ColorChannel0, Raylib_cs.FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.EnableFramebuffer(drawnTo); // the library has activated the window's framebuffer instead
        return made;
    }

    private void Send(Texture texture)
    {
        version = texture.version;
        var changes = texture.TakeChanges();
        int top = Math.Max(0, (int)changes.y), bottom = Math.Min(height, (int)MathF.Ceiling(changes.yMax));
        if (top >= bottom) return;
        if (texture.opacity != null) SendOpacity(texture.opacity, top, bottom);
        else fixed (byte* pixels = texture.picture.pixels) Rlgl.UpdateTexture(id, 0, top, width, bottom - top, Format, pixels + top * width * 4);
    }

    private void SendOpacity(byte[] opacity, int top, int bottom)
    {
        var pixels = ArrayPool<ushort>.Shared.Rent(width * (bottom - top));
        for (int from = top * width, i = from; i < bottom * width; i++) pixels[i - from] = (ushort)(opacity[i] << 8 | 0xFF);
        fixed (ushort* first = pixels) Rlgl.UpdateTexture(id, 0, top, width, bottom - top, PixelFormat.UncompressedGrayAlpha, first);
        ArrayPool<ushort>.Shared.Return(pixels);
    }

    private void Refresh(TextureWrap newWrap, TextureFilter newFilter)
    {
        (wrap, filter) = (newWrap, newFilter);
        int edge = wrap == TextureWrap.Repeat ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        int between = filter == TextureFilter.Point ? Rlgl.TEXTURE_FILTER_NEAREST : Rlgl.TEXTURE_FILTER_LINEAR;
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, edge);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, edge);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, between);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, between);
    }

    protected override void Free()
    {
        if (framebuffer != 0) Rlgl.UnloadFramebuffer(framebuffer);
        Rlgl.UnloadTexture(id);
        Count(-1);
    }
}
