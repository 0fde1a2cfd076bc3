using System.Text.Json;
using System.Text.Json.Serialization;

namespace Content;

/// <summary>
/// Builds the countries, languages and server regions into the program, since they are needed before anything can be loaded. The tables are components of the
/// resource manager's template.
/// </summary>
public sealed class LocaleStep : IPackStep
{
    private const string Source = "content/tables/locales.json";

    private static readonly JsonSerializerOptions Reading = new()
    {
        IncludeFields = true, ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        if (sources.Find("content/tables", "locales.json").Count > 0)
            yield return new PackJob("locales", [Source, "content/packer/tables", "game/records", "game/store"], output => Pack(sources, output));
    }

    private static void Pack(SourceTree sources, PackOutput output)
    {
        var locales = Read(sources);
        var template = new SceneObject(nameof(ResourceManager), isTemplate: true);
        var manager = (ResourceManager)template.Add(typeof(ResourceManager));
        manager.countryListAsset = (CountryListAsset)template.Add(typeof(CountryListAsset));
        manager.countryListAsset.list = locales.countries;
        manager.languageListAsset = (LanguageListAsset)template.Add(typeof(LanguageListAsset));
        manager.languageListAsset.list = locales.languages;
        manager.regionAssetKVQ = AddRegions(nameof(manager.regionAssetKVQ), locales.regions);
        manager.regionAssetTST = AddRegions(nameof(manager.regionAssetTST), locales.test_regions);
        manager.regionAssetSTG = AddRegions(nameof(manager.regionAssetSTG), locales.staging_regions);
        manager.regionAssetCHK = AddRegions(nameof(manager.regionAssetCHK), locales.review_regions);
        output.Add(Assets.BundleName, nameof(ResourceManager), AssetKind.Template, TemplateWriter.Write(template));

        // Each table is also a template of its own, for code that needs no manager.
        RegionAsset AddRegions(string name, List<RegionAssetData> regions)
        {
            var alone = new SceneObject(name, isTemplate: true);
            ((RegionAsset)alone.Add(typeof(RegionAsset))).regionList = regions;
            output.Add(Assets.BundleName, $"Data/Regjon/{char.ToUpperInvariant(name[0])}{name[1..]}", AssetKind.Template, TemplateWriter.Write(alone));
            var table = (RegionAsset)template.Add(typeof(RegionAsset));
            table.regionList = regions;
            return table;
        }
    }

    private static Locales Read(SourceTree sources)
    {
        try { return JsonSerializer.Deserialize<Locales>(sources.ReadBytes(Source), Reading); }
        catch (JsonException mistake) { throw new PackException(Source, (int)(mistake.LineNumber ?? 0) + 1, mistake.Message); }
    }

    private sealed class Locales
    {
        public List<CountryListAsset.CountryAssetData> countries = [];
        public List<LanguageListAsset.LanguageAssetData> languages = [];
        public List<RegionAssetData> regions = [], test_regions = [], staging_regions = [], review_regions = [];
    }
}
