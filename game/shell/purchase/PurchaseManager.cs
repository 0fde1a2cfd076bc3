using System.Collections;

/// <summary>
/// Buys jewels in the platform's store. If the game ended before a payment reached the server, it is sent when the player signs in or opens the shop.
/// </summary>
public partial class PurchaseManager : SingleObject<PurchaseManager>
{
    private const float REQUEST_TIME_OUT = 30;

    /// <summary>Whether the list of products is open.</summary>
    public bool IsPurchaseOpen
    {
        get;
        set
        {
            field = value;
            MultiplayManager.instance.DoCheckGameThread = !value;
        }
    }

    public PurchasePageManager ppm => Get<PurchasePageManager>();

    protected override void OnStart() => Services.store.Begin(DeploymentKeys.current.KEY32);

    /// <summary>Requests the store's data about products. The callback is called only once, with null if the store doesn't answer in time.</summary>
    public void RequestProductData(List<string> products, Action<List<StoreProduct>> heard)
    {
        bool isAnswered = false;
        StartRoutine(Watch());
        Services.store.RequestProducts(products, Answer);

        void Answer(List<StoreProduct> found)
        {
            if (isAnswered) return;
            isAnswered = true;
            heard(found);
        }

        IEnumerator Watch()
        {
            for (double end = Time.unscaledNow + REQUEST_TIME_OUT; !isAnswered && Time.unscaledNow < end;) yield return null;
            Answer(null);
        }
    }

    [Offered]
    public static void PurchaseConsumable(string product, Action<StorePurchaseStatus, StorePurchase> paid) => Services.store.Buy(product, "", paid, null);

    /// <summary>Sends payments that haven't reached the server yet, before the game continues. If there are none, the store isn't asked.</summary>
    public void CheckBootRestore(Action finished)
    {
        if (Services.store.owned.Count == 0) finished();
        else RequestProductData(NetworkManager.instance.GetProductIdList(), products =>
        {
            if (products is { Count: > 0 }) NetworkManager.instance.SetStoreProductListData(products);
            RestorePurchases(finished);
        });
    }

    /// <summary>
    /// Sends payments that haven't reached the server yet, one after the other. If the server rejects one, it is kept, and the others are still sent.
    /// </summary>
    public void RestorePurchases(Action finished)
    {
        var owned = new Queue<StorePurchase>(Services.store.owned);
        Next();

        void Next()
        {
            if (!owned.TryDequeue(out var purchase)) finished();
            else NetworkManager.instance.AndroidVerify(purchase.data, purchase.signature, answer =>
            {
                if (answer.status_code == (int)StatusCode.OK) Services.store.Consume(purchase.productId);
                Next();
            }, _ => Next());
        }
    }
}
