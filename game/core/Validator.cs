/// <summary>Checks that a form request contains what the server requires.</summary>
public sealed class Validator(IReadOnlyDictionary<string, string> _paramList)
{
    public string AddRule_consumekey() => Required("ckey", "consumekey");

    public string AddRule_accesskey() => Required("akey", "accesskey");

    private string Required(string key, string name) => _paramList != null && _paramList.TryGetValue(key, out string value)
        ? value
        : throw new InvalidOperationException($"[Validator] Validation Error. {name} not found");
}
