namespace Tests.Data;

/// <summary>Sends tables down the road that they take in the game, and waits for the answer.</summary>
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

    /// <summary>All tables of the content, as after a download.</summary>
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
        ExternalData.instance.currentTutorialList = null; // tests of pages aren't led through them
        Assert.Empty(refused);
    }

    /// <summary>Until no table is on its way any more.</summary>
    public static void Settle() => WorldTest.StepUntil(static () => ThreadManager.instance.JobCount == 0);
}
