public static partial class GameConfig
{
    private static readonly Dictionary<PresentItemType, string> presentItemIconNameList = Enum.GetValues<PresentItemType>()
        .ToDictionary(static type => type, static type => ItemKind.Of(type).picture);
    public static readonly Dictionary<PresentItemType, string> itemValueIconNameList = Enum.GetValues<PresentItemType>()
        .ToDictionary(static type => type, static type => ItemKind.Of(type).icon);

    public static string GetPresentItemIconName(PresentItemType itemType, uint seq_id) =>
        GetItemIconName(presentItemIconNameList, itemType, seq_id);

    public static string GetPointItemIconName(PresentItemType itemType, uint seq_id) =>
        GetItemIconName(itemValueIconNameList, itemType, seq_id);

    /// <summary>Returns the sprite of an item. Empty if the type isn't in the table.</summary>
    public static string GetItemIconName(Dictionary<PresentItemType, string> names, PresentItemType itemType, uint seq_id) =>
        names.TryGetValue(itemType, out string name) ? string.Format(name, GetItemIconNumber(itemType, seq_id)) : "";

    private static long GetItemIconNumber(PresentItemType itemType, uint seq_id) => itemType switch
    {
        PresentItemType.LotteryTicket => ExternalData.instance.GetLotteryTicketIconId(seq_id),
        PresentItemType.Gem_Limited => ExternalData.instance.GetGemLimitedIconId(seq_id),
        PresentItemType.GashaTicket => ExternalData.instance.GetGashaTicketIconId(seq_id),
        _ => 0,
    };

    /// <summary>Shows an item's sprite in the size of text lines. Jewels keep their own size, slightly reduced.</summary>
    public static void CustomPointItemIcon(UISprite sprite, PresentItemType itemType, string spriteName)
    {
        bool isJewel = itemType == PresentItemType.Jewel;
        sprite.spriteName = spriteName;
        sprite.transform.localScale = Vector3.one * (isJewel ? 0.9f : 1);
        if (isJewel) sprite.MakePixelPerfect();
        else sprite.SetSize(36, 36);
    }
}
