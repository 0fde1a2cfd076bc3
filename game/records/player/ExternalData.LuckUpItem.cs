public partial class ExternalData
{
    /// <summary>The luck that a unit gains from each material.</summary>
    public partial class LuckUpItem
    {
        public List<LuckUpItemParam> itemList = [];

        public void Add(uint id, uint value)
        {
            if (!ContainId(id)) itemList.Add(new(id, value));
        }

        public bool ContainId(uint id) => Find(id) != null;

        public List<uint> GetLuckUpItemIds() => itemList.Select(item => item.itemId).ToList();

        public uint GetLuckUpItemValue(uint id) => Find(id)?.luckUpValue ?? 0;

        public void SetLuckUpItemValues(uint id, uint value)
        {
            foreach (var item in itemList.Where(item => item.itemId == id)) item.luckUpValue = value;
        }

        public LuckUpItem Clone() => new() { itemList = itemList?.Select(item => item.Clone()).ToList() };

        private LuckUpItemParam Find(uint id) => itemList?.Find(item => item.itemId == id);

        public class LuckUpItemParam(uint itemId, uint luckUpValue)
        {
            public uint itemId = itemId, luckUpValue = luckUpValue;

            public LuckUpItemParam() : this(0, 1) { }

            public LuckUpItemParam Clone() => (LuckUpItemParam)MemberwiseClone();
        }
    }
}
