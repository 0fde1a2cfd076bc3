/// <summary>The countries that a player can come from.</summary>
public class CountryListAsset : Component
{
    public List<CountryAssetData> list = [];

    [Serializable]
    public class CountryAssetData
    {
        public int id;
        /// <summary>In the country's own language.</summary>
        public string name = "";
        public string language = "", english = "", code = "";
        /// <summary>The currency.</summary>
        public string price_code = "";
        public bool isUse;
    }
}
