/// <summary>Parses links such as app?scene=SceneGacha&amp;to=1800, which occur in banners, news and tables.</summary>
public partial class TransitParam
{
    /// <summary>Returns the target of a link, or null. Everything before the first question mark is ignored.</summary>
    public static TransitParam GetSceneJumpParam(string link)
    {
        var pieces = link?.Split('?');
        return DeployURLParam(pieces?.Length >= 2 ? pieces[1] : link);
    }

    /// <summary>
    /// Returns the target of a query, or null if it contains no scene. Values that aren't numbers count as 0. If a key occurs several times, the last value is
    /// used.
    /// </summary>
    public static TransitParam DeployURLParam(string query)
    {
        var target = new TransitParam { scene = "" };
        foreach (var pair in (query ?? "").Replace("?", "").Split('&').Select(pair => pair.Split('=')).Where(pair => pair.Length >= 2))
        {
            target.Set(pair[0], pair[1]);
        }
        return target.scene == "" ? null : target;
    }

    private void Set(string key, string value)
    {
        switch (key)
        {
            case "scene": scene = value; break;
            case "to": uint.TryParse(value, out to); break;
            case "data": uint.TryParse(value, out data); break;
            case "mode": uint.TryParse(value, out mode); break;
            case "type": uint.TryParse(value, out type); break;
            case "stepup": AddStepups(value); break;
        }
    }

    private void AddStepups(string ids)
    {
        foreach (var piece in ids.Split(','))
        {
            if (int.TryParse(piece, out var id)) stepups.Add(id);
        }
    }
}
