namespace Content;

public static class PieceOutput
{
    /// <summary>Paints pieces and adds them to an atlas, each with its border.</summary>
    public static void AddPieces(this PackOutput output, string bundle, string atlas, IEnumerable<Piece> pieces)
    {
        foreach (var piece in pieces)
        {
            using var picture = piece.Draw();
            output.AddSprite(bundle, atlas, piece.Name, picture, piece.FullBorder);
        }
    }
}
