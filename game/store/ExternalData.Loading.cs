public partial class ExternalData
{
    /// <summary>
    /// Loads a master table. The worker thread converts the asset to records, and the main thread then stores them all at once, so that incomplete tables are
    /// never used. Tables are stored in the order of the requests, since some depend on earlier ones. The callback is called once, on the main thread. False
    /// means that the table can't be read: the previous one is kept, and the caller has to load the bundle again, as after a failed download.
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
                Log.Error($"Table {name} can't be stored", failure);
                return false;
            }
        }
    }
}
