using SkiaSharp;

namespace Content;

/// <summary>The pictures of menu entries. Many consist of a known sign with a small one in the corner.</summary>
public static class ListIcons
{
    private static readonly (string Name, string Sign, string Corner)[] Entries =
    [
        ("applying_friend", "person", "next"), ("approval_friend", "person", "check"), ("awaken", "sunrise", null),
        ("backup", "chest", "up"),
        ("charalist", "cards", null), ("copyright", "seal", null), ("dates", "calendar", null), ("dismissal", "boat", null),
        ("extension_charalist", "cards", "plus"), ("extension_friendlist", "friends", "plus"), ("friendlist", "friends", null),
        ("help", "question", null),
        ("helper", "lantern", null), ("license", "scroll", null), ("mailbox", "letter", null), ("material", "leaf", null),
        ("picturebook", "book", null),
        ("possession", "bag", null), ("privacy", "shield", null), ("privacy_options", "shield", "gear"), ("purchase_stone", "bead", "plus"),
        ("rebirth", "cycle", null), ("recovery_pvp", "fan", "plus"), ("recovery_stamina", "bolt", "plus"), ("rename", "brush", null),
        ("return_title", "gate", null), ("revert", "back", null), ("search_friend", "lens", null), ("setting", "gear", null), ("strengthen", "sword", "up"),
        ("support", "bubble", null), ("team", "flag", null), ("terms", "news", null), ("tokko", "burst", null),
        ("tolvemar_coin_01", "coin", null), ("tolvemar_coin_jewel", "bead", "coin"),
        .. ItemIcons.LimitedStamps.Select((stamp, index) => ($"tolvemar_coin_limited_{index + 1:D3}", stamp, "coin")),
    ];

    public static IEnumerable<Piece> All(Pictograms pictograms) =>
        Entries.Select(entry => new Piece("list_icon_" + entry.Name, 72, canvas =>
    {
        canvas.Inked(Cut.Octagon(72), Tint.Indigo, 2.4f);
        canvas.Line("M4 20L20 4H52L66 18", Tint.IndigoLight, 2.4f);
        pictograms.Draw(canvas, entry.Sign, 13, 13, 46, new(Tint.Paper, Tint.Indigo, Tint.Gold));
        if (entry.Corner != null) pictograms.DrawSeal(canvas, entry.Corner, 44, 44, 28, Tint.Vermilion);
    }));
}
