using static GameConfig;

/// <summary>The animation after a unit was trained, with a spark for each material that was used, and the degree of success.</summary>
public sealed class MixSuccessUXManager : RevealEffect
{
    private const int cGrowthEffectMax = 10;
    private const string SparkName = "C_effect";

    private static readonly string[] cUXSuccessTypeNames = ["09_00005_kyouka_seikou", "09_00006_kyouka_daiseikou", "09_00007_kyouka_tyouseikou"];

    private int growth;

    protected override string file => cUXSuccessTypeNames[growth switch { 2 => 1, 3 => 2, _ => 0 }];
    protected override bool hasWords => true;
    protected override ObjectLayer layer => ObjectLayer.AppTopLayer;

    public void SetGrade(int grade) => growth = grade;

    /// <summary>There is only one card.</summary>
    public override void SetAfterCardTexture(Texture card)
    {
        SetCard(0, card);
        ed.SetSelectCharaTexture(card);
    }

    protected override void Prepare()
    {
        long used = ed.selectMixMaterialCharaList.Sum(static material => material.num);
        foreach (var part in effect.partList)
        {
            if (!part.name.StartsWith(SparkName, StringComparison.OrdinalIgnoreCase) || !int.TryParse(part.name[SparkName.Length..], out int number)) continue;
            if (number is >= 1 and <= cGrowthEffectMax) part.sceneObject.SetActive(number <= used);
        }
    }
}
