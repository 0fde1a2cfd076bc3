using Net;
using static GameConfig;

/// <summary>The materials for new forms and limit breaks. Materials that the player doesn't have are left out.</summary>
public partial class ExternalData
{
    public OrderedDictionary<string, CharaMaterialData> GetEvolveRecipeMaterials(uint chara_id, EvolveType type) =>
        InStock(GetRecipe(GetMaster(chara_id), type).Where(id => id != 0 && !GetMaster(id).CanBattle));

    public List<CharaMaterialData> GetEvolveRareMaterialCharas(uint chara_id, EvolveType type, int rarity) =>
        Rare(GetEvolveRecipeMaterials(chara_id, type), rarity);

    public OrderedDictionary<string, CharaMaterialData> GetExLimitMaterialCharas(CharaData chara) =>
        InStock(GetMaster(chara.chara_id).GetExLimitRecipe(chara).Where(id => id != 0));

    public List<CharaMaterialData> GetExLimitRareMaterialCharas(CharaData chara, int rarity) => Rare(GetExLimitMaterialCharas(chara), rarity);

    /// <summary>Returns each material once, with the number that the recipe needs.</summary>
    private OrderedDictionary<string, CharaMaterialData> InStock(IEnumerable<uint> recipe) => ResourceManager.Index(
        recipe.Where(id => GetPlayerMaterialCharaData(id) != null).CountBy(id => id), material => $"{material.Key}",
        material => new CharaMaterialData(material.Key, (uint)material.Value));

    private List<CharaMaterialData> Rare(OrderedDictionary<string, CharaMaterialData> materials, int rarity) =>
        materials.Values.Where(material => GetMaster(material.chara_id).rare >= rarity).ToList();
}
