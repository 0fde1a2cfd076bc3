namespace Tests.Data;

/// <summary>Loads tables in the same way as the game, and waits for the result.</summary>
internal static class TableRoad
{
    public static DataAsset Pack(object table, string name = "table") => new(ObfuscatedText.Encode(Json.Write(table), 7)) { name = name };

    public static DataAsset PackRows<T>(params T[] rows) => Pack(new SerializeListData<T> { datas = [.. rows] });

    public static bool Load(Action<DataAsset, Action<bool>> set, DataAsset asset)
    {
        var answers = new List<bool>();
        set(asset, answers.Add);
        Settle();
        return Assert.Single(answers);
    }

    /// <summary>Loads all tables of the content, as after a download.</summary>
    public static void LoadPacked()
    {
        var kinds = MasterKind.Main.Concat(MasterKind.First).ToArray();
        var refused = new List<string>();
        foreach (var info in Json.Read<List<BundleInfo>>(File.ReadAllText(Path.Combine(Folders.content, BundleInfo.ListName))))
        {
            if (MasterKind.Find(kinds, info.name, "en") is not { } kind || info.name.StartsWith("language/") && !info.name.StartsWith("language/en/")) continue;
            if (Bundle.OpenPacked(info.name).LoadAll<DataAsset>().FirstOrDefault() is { } asset)
                kind.callback(ExternalData.instance, asset, taken => { if (!taken) refused.Add(info.name); }, null);
        }
        Settle();
        ExternalData.instance.currentTutorialList = null; // so that tests of pages run without the tutorial
        Assert.Empty(refused);
    }

    /// <summary>Waits until no table is being loaded any more.</summary>
    public static void Settle() => WorldTest.StepUntil(static () => ThreadManager.instance.JobCount == 0);
}
