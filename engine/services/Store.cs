using System.Security.Cryptography;
using System.Text;

namespace Engine;

public sealed record StoreProduct(string id, [property: Offered] string title, [property: Offered] string description, string price,
    string currency, long priceMicros);

/// <param name="data">The store's receipt as JSON; the server verifies it by the signature.</param>
public sealed record StorePurchase(string productId, string data, string signature);

public enum StorePurchaseStatus { Succeeded = 0, Failed = 1, ConsumeFailed = 2, Cancelled = 3 }

/// <summary>The platform's store, where players pay with real money. A purchase is owned until it is consumed.</summary>
public interface IStore
{
    void Begin(string key);
    void RequestProducts(IReadOnlyList<string> ids, Action<List<StoreProduct>> answer);

    /// <summary>
    /// Starts a purchase. Calls <paramref name="paid"/> when the payment has succeeded or failed, and <paramref name="consumed"/> when the purchase was
    /// consumed.
    /// </summary>
    void Buy(string productId, string payload, Action<StorePurchaseStatus, StorePurchase> paid, Action<StorePurchaseStatus, StorePurchase> consumed);

    List<StorePurchase> owned { get; }
    void Consume(string productId);

    /// <summary>Whether everything is free.</summary>
    bool isFree { get; }
}

/// <summary>The store of a local game: everything is free. As in a real store, purchases that weren't consumed survive a crash.</summary>
internal sealed class LocalStore : IStore
{
    private const string OwnedKey = "store/owned";
    private readonly Dictionary<string, Action<StorePurchaseStatus, StorePurchase>> waiting = [];
    private byte[] key = [];

    public bool isFree => true;

    public List<StorePurchase> owned =>
        [.. (Json.ReadOrDefault<List<StorePurchase>>(Preferences.GetText(OwnedKey, "[]")) ?? []).Where(static purchase => purchase != null)];

    public void Begin(string key) => this.key = Encoding.UTF8.GetBytes(key);

    public void RequestProducts(IReadOnlyList<string> ids, Action<List<StoreProduct>> answer) =>
        answer(ids.Select(id => new StoreProduct(id, id, "", "0", "", 0)).ToList());

    public void Buy(string productId, string payload, Action<StorePurchaseStatus, StorePurchase> paid, Action<StorePurchaseStatus, StorePurchase> consumed)
    {
        string data = Json.Write(new Dictionary<string, object>
        {
            ["orderId"] = Guid.NewGuid().ToString(), ["productId"] = productId, ["developerPayload"] = payload,
            ["purchaseTime"] = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds(),
        });
        var purchase = new StorePurchase(productId, data, Convert.ToBase64String(HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(data))));
        Preferences.Set(OwnedKey, Json.Write(owned.Append(purchase).ToList()));
        waiting[productId] = consumed;
        paid(StorePurchaseStatus.Succeeded, purchase);
    }

    public void Consume(string productId)
    {
        var left = owned;
        var purchase = left.Find(purchase => purchase.productId == productId);
        left.Remove(purchase);
        Preferences.Set(OwnedKey, Json.Write(left));
        if (waiting.Remove(productId, out var consumed))
            consumed?.Invoke(purchase == null ? StorePurchaseStatus.ConsumeFailed : StorePurchaseStatus.Succeeded, purchase);
    }
}
