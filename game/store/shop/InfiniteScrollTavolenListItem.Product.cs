using Net;

public partial class InfiniteScrollTavolenListItem
{
    /// <summary>A product of the exchange shops, as a row of their list.</summary>
    public class Product
    {
        /// <summary>The row's place in the catalogue.</summary>
        public int listNo;
        public uint shopId;
        public ItemPackageData getItemData = new(), consumeItemData = new();
        /// <summary>The price during a sale.</summary>
        public ItemPackageData consumeItemDataAtSale = new();
        public DateTime releaseOpenTime, releaseEndTime, saleOpenTime, saleEndTime;
        /// <summary>How many a player can buy. 0 means no limit.</summary>
        public int stockNumber, stockNumberBySale;
        /// <summary>The price that is actually paid.</summary>
        public uint practicalNum;
        public string itemName = "";
        /// <summary>The product that this sale replaces.</summary>
        public uint saleParentId;
        public bool isNew, isLimitedNumber, isSale, isLimitedTime;

        public Product() { }

        public Product(int listNo, JewelShopListData row)
        {
            var ed = ExternalData.instance;
            (this.listNo, shopId, isLimitedTime) = (listNo, row.jewel_shop_id, row.limited_time_flag != 0);
            var got = ItemPackageData.ReadAll(row.get_item_package);
            getItemData = got.Find(static item => item.pflag != 0) ?? got.FirstOrDefault() ?? new();
            consumeItemData = ItemPackageData.ReadAll(row.consume_item_package).FirstOrDefault() ?? new();
            (releaseOpenTime, releaseEndTime) = (row.op_date, row.ed_date);
            isNew = NetworkManager.instance.IsNewTavolenShopProduct(row);
            (stockNumber, isLimitedNumber, practicalNum) = (row.get_count, row.get_count != 0, consumeItemData.num);
            if (row.sale_flag != 0)
            {
                (saleParentId, stockNumberBySale) = (row.sale_parent_jewel_shop_id, row.get_count);
                isSale = stockNumberBySale == 0 || stockNumberBySale > ed.CountBought(this);
            }
            if (isSale)
            {
                consumeItemDataAtSale = new() { type = consumeItemData.type, num = consumeItemData.num };
                (saleOpenTime, saleEndTime) = (releaseOpenTime, releaseEndTime);
            }
            itemName = ed.GetFullName(BoxData.GetConvertItemPackageDataToBoxData(getItemData)[0]);
        }
    }
}
