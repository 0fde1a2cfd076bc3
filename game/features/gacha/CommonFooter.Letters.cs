public partial class CommonFooter
{
    /// <summary>The lessons lead to their own letter by themselves.</summary>
    private static partial bool HasFreeLetter() =>
        nm.startUpData != null && !ExternalData.instance.isTutorialOpen && GashaOffer.FindOpen().Exists(static offer => offer.isFree);
}
