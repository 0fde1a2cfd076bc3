using System.Collections;

/// <summary>Buys jewels at the platform's store. A payment that its game didn't live to bring to the server is brought when the player signs in, or looks into the store.</summary>
public partial class PurchaseManager : SingleObject<PurchaseManager>
{
    private const float REQUEST_TIME_OUT = 30;

    /// <summary>The list of products is shown.</summary>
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

    /// <summary>What the store says about products. Its answer comes once: null if it doesn't come in time.</summary>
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
    public static void PurchaseConsumable(string product, Action<StoreStatus, StorePurchase> paid) => Services.store.Buy(product, "", paid, null);

    /// <summary>Before the game goes on: what is owned still has to be brought. Where nothing is, the store isn't even asked.</summary>
    public void DeliverPaid(Action finished)
    {
        if (Services.store.owned.Count == 0) finished();
        else RequestProductData(NetworkManager.instance.GetProductIdList(), products =>
        {
            if (products is { Count: > 0 }) NetworkManager.instance.SetStoreProductListData(products);
            RestorePurchases(finished);
        });
    }

    /// <summary>Brings what was paid and never delivered, one after the other. One that the server refuses stays, and doesn't hold up the others.</summary>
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
