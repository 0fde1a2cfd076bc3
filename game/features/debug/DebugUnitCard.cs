using Net;

/// <summary>The unit that developers give or change, above its values.</summary>
public sealed class DebugUnitCard : Component
{
    public UnitIconBase icon;
    public UILabel title, facts;

    private static ExternalData ed => ExternalData.instance;

    /// <param name="master">How it is in the battles that are looked at: leagues have their own values.</param>
    /// <param name="note">Whatever else is worth knowing.</param>
    public void Show(Unit master, CharaData values, string note)
    {
        uint top = master.GetMaxLevel();
        icon.EditUnitData(values);
        title.text = $"{master.id}  {ed.GetLanguageData(master.langId)} / {ed.GetLanguageData(master.langId2)}";
        facts.text = $"★{master.rare}  HP {master.GetHp(values.chara_level) + values.plus_s}/{master.GetHp(top)}  攻 {master.GetAtk(values.chara_level) + values.plus_a}/{master.GetAtk(top)}  " +
            $"速 {master.GetSpeed(values.chara_level) + values.plus_sp}/{master.GetSpeed(top)}\n{master.GetRangeTypeName()}  コスト {master.cost}  {note}";
    }
}
