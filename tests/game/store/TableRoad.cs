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

    /// <summary>Until no table is on its way any more.</summary>
    public static void Settle() => Assert.True(SpinWait.SpinUntil(() =>
    {
        World.Step();
        return ThreadManager.instance.JobCount == 0;
    }, 60000)); // a busy machine takes its time
}
