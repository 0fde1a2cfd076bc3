using Net;

/// <summary>Offers for new players.</summary>
public partial class ExternalData
{
    public static readonly TimeSpan RookieTime = TimeSpan.FromDays(3);

    public DateTime GetTutorialEndDate => userInfo.playerData?.tutorial_end_date ?? default;

    /// <summary>Whether so much is still new to the player that windows which can wait aren't shown.</summary>
    public bool isFirstDay => isNowTutorialPlay || TimeUtility.GetNow() < GetTutorialEndDate.AddDays(1);

    public bool IsRookieProductOpenDate() => GetTutorialEndDate + RookieTime - TimeUtility.GetNow() >= TimeSpan.FromSeconds(1);

    public bool IsTutorialEndRookieProductReleaseTime(ProductData product) => product.op_date < GetTutorialEndDate;

    public bool isExsistProductRookieKey(ushort productId) =>
        userInfo.playerData?.u_product_rookie?.Values.Any(bought => bought.product_id == productId) == true;

    /// <summary>Products that aren't made for new players are available to all.</summary>
    public bool IsRookieProductRelease(ProductData product) =>
        product.rookie_flag == 0 || IsRookieProductOpenDate() && IsTutorialEndRookieProductReleaseTime(product) &&
            !isExsistProductRookieKey(product.product_id);

    public int getProductRookieCount =>
        nm.startUpData?.m_product?.Values.Count(product => product.rookie_flag != 0 && IsRookieProductRelease(product)) ?? 0;

    public bool isExsistsRookieProductRelease => getProductRookieCount > 0;
}
