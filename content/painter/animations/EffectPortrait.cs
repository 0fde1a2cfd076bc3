namespace Content;

/// <summary>A picture that the game inserts into an effect. Such pictures use the first textures of the effect.</summary>
/// <param name="Slot">The index of its texture.</param>
/// <param name="Slots">The number of textures that its kind needs.</param>
/// <param name="Area">Its area on the texture.</param>
internal sealed record EffectPortrait(int Slot, int Slots, Rect Area, Vector2 Texture)
{
    public const int Portraits = 3;

    /// <summary>
    /// Returns null for any name except these: "portrait0" is as wide as a cut-in, "bust0" is square, and "card0" is the largest. The letters of a draw share a
    /// texture with their seals: "drawn0" and "drawnseal0".
    /// </summary>
    public static EffectPortrait Find(string piece)
    {
        Vector2 letters = new(512, 512);
        return Of("portrait", Portraits, Whole(1334, 500)) ?? Of("bust", Portraits, Whole(500, 500)) ?? Of("card", Portraits, Whole(1024, 1024))
            ?? Of("drawn", 10, (new(0, 0, 512, 340), letters)) ?? Of("drawnseal", 10, (new(0, 340, 170, 170), letters));

        EffectPortrait Of(string name, int slots, (Rect Area, Vector2 Texture) picture) =>
            piece.StartsWith(name) && int.TryParse(piece[name.Length..], out int slot) && slot >= 0 && slot < slots ? new(slot, slots, picture.Area, picture.Texture) : null;

        static (Rect, Vector2) Whole(float width, float height) => (new(0, 0, width, height), new(width, height));
    }

    public SSCell Cell(int number)
    {
        var cell = new SSCell { mapId = Slot, cellId = number, name = $"portrait{Slot}", size = new(Area.width, Area.height), pos = new(Area.x, Area.y), pixelSize = Texture };
        cell.Calculate();
        return cell;
    }
}
