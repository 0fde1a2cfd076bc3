/// <summary>The languages that can be offered.</summary>
public class LanguageListAsset : Component
{
    public List<LanguageAssetData> list = [];

    [Serializable]
    public class LanguageAssetData
    {
        public int id;
        public string name = "", language = "";
        /// <summary>The name that lists show.</summary>
        public string english = "";
        /// <summary>A <see cref="LanguageStringParams.LANGUAGE"/>.</summary>
        public string code = "";
        public bool isUse;
    }
}
