namespace Content;

/// <summary>Packs the companies of units, by which lists can be filtered.</summary>
public sealed class HomeStep : IPackStep
{
    public IEnumerable<PackJob> Plan(SourceTree sources) =>
        [new("units/homes", ["content/packer/units/HomeStep.cs", "content/painter/skin/icons/Homes.cs", .. TableKind.Code], Pack)];

    private static void Pack(PackOutput output)
    {
        string[] names = new PlayerParamInfo().stateTypeAffiliationLanguageId;
        var homes = Enum.GetValues<Home>().Select(home =>
        {
            string name = names[(int)home];
            return new UnitTypeData { id = (uint)home, sortNo = (uint)home, typeName = name, typeNameLangID = name, charaTypeName = name,
                typeSpriteName = Homes.SpriteOf(home), enabled = home != Home.Strays }; // only enemies are strays, so a filter would find nobody
        });
        output.AddTable("unitdatabin/unittypelist.bytes", "unittypelist.bytes", new SerializeListData<UnitTypeData> { datas = [.. homes] });
    }
}
