/// <summary>The guide's lines in the game's very first battle. They are built in, like the pictures of menus.</summary>
public class InAppBattleDataAsset
{
    public const string GetFileName = "InGameBattleData", GetResourcesDir = "InAppGame/BattleData/", GetResourcesPath = GetResourcesDir + GetFileName;

    public List<BattleTutorialEvent.Navi> naviList = [];
    public List<InAppGame.BattleData> dataList = [];

    /// <summary>Null if there is none.</summary>
    public static InAppBattleDataAsset ResourcesLoad()
    {
        var asset = Assets.LoadIfThere<DataAsset>(GetResourcesPath);
        return asset == null ? null : ObfuscatedText.Decode(asset.bytes).JsonToObject<InAppBattleDataAsset>();
    }

    public static List<BattleTutorialEvent> GetResourcesEvent() => ResourcesLoad()?.GetEvents() ?? [];

    public List<BattleTutorialEvent> GetEvents() => [.. dataList.Where(static step => step != null).Select(step => step.ConvertEvent(naviList))];
}
