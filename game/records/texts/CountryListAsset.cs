/// <summary>The countries that players can choose.</summary>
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
        /// <summary>The code of the currency.</summary>
        public string price_code = "";
        public bool isUse;
    }
}
