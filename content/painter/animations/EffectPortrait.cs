namespace Content;

/// <summary>A picture that the game puts into an effect: portraits have the first textures of an effect for themselves.</summary>
/// <param name="Slot">The place of its texture.</param>
internal sealed record EffectPortrait(int Slot, Vector2 Size)
{
    public const int Slots = 3;

    /// <summary>"portrait0" is as wide as a cut-in, "bust0" a square, "card0" the largest; null for all other names.</summary>
    public static EffectPortrait Find(string piece)
    {
        foreach (var (name, size) in new[] { ("portrait", new Vector2(1334, 500)), ("bust", new Vector2(500, 500)), ("card", new Vector2(1024, 1024)) })
            if (piece.StartsWith(name) && int.TryParse(piece[name.Length..], out int slot) && slot is >= 0 and < Slots) return new EffectPortrait(slot, size);
        return null;
    }

    public SSCell Cell(int number)
    {
        var cell = new SSCell { mapId = Slot, cellId = number, name = $"portrait{Slot}", size = Size, pixelSize = Size };
        cell.Calculate();
        return cell;
    }
}
