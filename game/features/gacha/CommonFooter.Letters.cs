public partial class CommonFooter
{
    /// <summary>Whether a free draw is open. Not during the lessons, which lead to a draw of their own.</summary>
    private static partial bool HasFreeLetter() =>
        nm.startUpData != null && !ExternalData.instance.isTutorialOpen && GashaOffer.FindOpen().Exists(static offer => offer.isFree);
}
