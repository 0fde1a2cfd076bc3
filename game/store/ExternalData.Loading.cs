public partial class ExternalData
{
    /// <summary>
    /// The road of every master table. The worker thread turns the asset into records, the main thread then files them in one go: nobody
    /// meets a half-filled table, and tables are filed in the order of the requests, as some need the ones before them.
    /// <para>
    /// Each request is answered once, on the main thread. False means that the table can't be read. The former one then stays, and
    /// whoever has asked fetches the bundle again, as one that didn't arrive.
    /// </para>
    /// </summary>
    private static void Load<T>(DataAsset asset, Func<DataAsset, T> read, Action<T> file, Action<bool> finished)
    {
        T table = default;
        string name = asset == null ? $"{read.Method.Name} without an asset" : asset.name;
        ThreadManager.instance.RequestJob(_ => table = read(asset), Finish, name);

        void Finish(ThreadManager.Job job)
        {
            bool isFiled = job.isFinished && IsFiled();
            finished?.Invoke(isFiled);
        }

        bool IsFiled()
        {
            try
            {
                file(table);
                return true;
            }
            catch (Exception failure)
            {
                Log.Error($"Table {name} can't be filed", failure);
                return false;
            }
        }
    }
}
