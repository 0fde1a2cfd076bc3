/// <summary>Links of the form app?scene=SceneGacha&amp;to=1800, as banners, news and master data carry them.</summary>
public partial class TransitParam
{
    /// <summary>Where a link leads, or null. What stands before the first question mark doesn't matter.</summary>
    public static TransitParam GetSceneJumpParam(string link)
    {
        var pieces = link?.Split('?');
        return DeployURLParam(pieces?.Length >= 2 ? pieces[1] : link);
    }

    /// <summary>Where a query leads, or null without a scene. What is no number counts as 0; the last of several pairs holds.</summary>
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
