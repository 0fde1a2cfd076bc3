namespace Content;

/// <summary>
/// Packs the sprites of an atlas into as few and as small pages as possible. Each page is an atlas of its own; the second page of "skin" is called "skin/2".
/// </summary>
internal static class AtlasMaker
{
    /// <summary>The source files that the pages depend on, besides the sprites.</summary>
    public static readonly string[] Inputs = ["content/packer/AtlasMaker.cs", "content/packer/Skyline.cs", "content/packer/SpriteFact.cs",
        "engine/files/AtlasForm.cs"];

    private const int LargestPage = 2048;

    /// <summary>How many pixels the edge of a sprite is repeated around it, so that texture filtering never mixes in a neighbour.</summary>
    private const int Bleed = 2;

    private sealed record Piece(string Name, Picture Picture, AtlasSprite Sprite)
    {
        public int Width => Sprite.width + 2 * Bleed;
        public int Height => Sprite.height + 2 * Bleed;
        public bool IsSliced => (Sprite.borderLeft | Sprite.borderRight | Sprite.borderTop | Sprite.borderBottom) != 0;
    }

    public static void Make(string bundle, string atlas, IEnumerable<KeptAsset> sprites, PackOutput output)
    {
        var left = sprites.Select(sprite => Trim(sprite.Name, Qoi.Decode(sprite.Read()), sprite.Border))
            .OrderByDescending(piece => piece.Height).ThenByDescending(piece => piece.Width).ThenBy(piece => piece.Name, StringComparer.Ordinal)
            .ToList();
        if (left.Find(piece => piece.Width > LargestPage || piece.Height > LargestPage) is { } giant)
            throw new InvalidOperationException($"{giant.Name} is too large for an atlas: make it a texture of its own");

        for (int page = 1; left.Count > 0; page++)
        {
            string name = page == 1 ? atlas : $"{atlas}/{page}";
            var placed = Place(left, out int width, out int height);
            output.Add(bundle, name, AssetKind.Texture, Qoi.Encode(Draw(placed, width, height)));
            output.Add(bundle, name, AssetKind.Atlas,
                AtlasForm.Write(name, placed.Select(piece => piece.Sprite).OrderBy(sprite => sprite.name, StringComparer.Ordinal).ToList()));
            foreach (var piece in placed)
                output.Tell($"{bundle}: {atlas}/{piece.Name}",
                    new SpriteFact(name, piece.Picture.width, piece.Picture.height, piece.IsSliced).ToString());
            left.RemoveAll(placed.Contains);
        }
    }

    /// <summary>Trims the transparent margins of a sprite, unless its borders are used for stretching.</summary>
    private static Piece Trim(string name, Picture picture, SpriteBorder border)
    {
        int left = 0, top = 0, right = picture.width, bottom = picture.height;
        if (border == default)
        {
            while (top < bottom - 1 && IsEmpty(picture, left, top, right, top + 1)) top++;
            while (bottom > top + 1 && IsEmpty(picture, left, bottom - 1, right, bottom)) bottom--;
            while (left < right - 1 && IsEmpty(picture, left, top, left + 1, bottom)) left++;
            while (right > left + 1 && IsEmpty(picture, right - 1, top, right, bottom)) right--;
        }
        return new Piece(name, picture, new AtlasSprite
        {
            name = name, width = right - left, height = bottom - top,
            borderLeft = border.left, borderTop = border.top, borderRight = border.right, borderBottom = border.bottom,
            paddingLeft = left, paddingTop = top, paddingRight = picture.width - right, paddingBottom = picture.height - bottom,
        });
    }

    private static bool IsEmpty(Picture picture, int left, int top, int right, int bottom)
    {
        for (int y = top; y < bottom; y++)
            for (int x = left; x < right; x++)
                if (picture.pixels[(y * picture.width + x) * 4 + 3] != 0) return false;
        return true;
    }

    /// <summary>Tries larger and larger pages until all pieces fit. The largest page takes as many as fit.</summary>
    private static List<Piece> Place(List<Piece> pieces, out int width, out int height)
    {
        long area = pieces.Sum(piece => (long)piece.Width * piece.Height);
        for (width = height = 64; ; _ = width > height ? height *= 2 : width *= 2)
        {
            bool isLargest = width == LargestPage && height == LargestPage;
            if (!isLargest && (long)width * height < area) continue;
            var page = new Skyline(width, height);
            var placed = new List<Piece>();
            foreach (var piece in pieces)
            {
                if (page.TryPlace(piece.Width, piece.Height, out int x, out int y))
                {
                    (piece.Sprite.x, piece.Sprite.y) = (x + Bleed, y + Bleed);
                    placed.Add(piece);
                }
                else if (!isLargest) break;
            }
            if (placed.Count < pieces.Count && !isLargest) continue;
            height = page.UsedHeight;
            return placed;
        }
    }

    private static Picture Draw(List<Piece> pieces, int width, int height)
    {
        var page = new Picture(width, height, new byte[width * height * 4]);
        foreach (var (_, picture, sprite) in pieces)
            for (int y = -Bleed; y < sprite.height + Bleed; y++)
                for (int x = -Bleed; x < sprite.width + Bleed; x++)
                {
                    int fromX = sprite.paddingLeft + Math.Clamp(x, 0, sprite.width - 1), fromY = sprite.paddingTop + Math.Clamp(y, 0, sprite.height - 1);
                    picture.pixels.AsSpan((fromY * picture.width + fromX) * 4, 4).CopyTo(page.pixels.AsSpan(((sprite.y + y) * width + sprite.x + x) * 4));
                }
        return page;
    }
}
