/// <summary>The table of the computer opponents, with a list for each region.</summary>
public static class RTPvPChampCPUAsset
{
    public enum CPUCategory { Academy, CPULimited, Exhibition_Prelim, S10 }

    public class RTPvPChampCPUKeyAndValue
    {
        public int regionId;
        public List<RTPvPChampCPUData> Value = [];

        [Offered]
        public RTPvPChampCPUKeyAndValue Clone() => new() { regionId = regionId, Value = Value.Select(opponent => opponent.Clone()).ToList() };
    }

    public class RTPvPChampCPUList
    {
        public List<RTPvPChampCPUKeyAndValue> _lists = [];

        public int Count => _lists.Count;

        [Offered]
        public IEnumerable<int> Keys => _lists.Select(entry => entry.regionId);

        [Offered]
        public IEnumerable<List<RTPvPChampCPUData>> Values => _lists.Select(entry => entry.Value);

        public List<RTPvPChampCPUData> this[int regionId]
        {
            get => Find(regionId)?.Value ?? [];
            set
            {
                if (Find(regionId) is { } entry) entry.Value = value;
                else Add(regionId, value);
            }
        }

        public void Add(int regionId, List<RTPvPChampCPUData> opponents) => _lists.Add(new() { regionId = regionId, Value = opponents });

        [Offered]
        public RTPvPChampCPUList Clone() => new() { _lists = _lists.Select(entry => entry.Clone()).ToList() };

        private RTPvPChampCPUKeyAndValue Find(int regionId) => _lists.Find(entry => entry.regionId == regionId);
    }
}
