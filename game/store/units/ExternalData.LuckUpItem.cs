public partial class ExternalData
{
    public partial class LuckUpItem
    {
        /// <summary>Adds the materials of the unit table, and removes unknown ones.</summary>
        [Offered]
        public void Initialize()
        {
            var units = instance.units;
            itemList = itemList?.FindAll(item => units.ContainsKey(item.itemId)) ?? [];
            foreach (var unit in units.Values.Where(unit => unit.type3 == (int)GameConfig.CharaType.LuckUp)) Add(unit.id, 1);
        }
    }
}
