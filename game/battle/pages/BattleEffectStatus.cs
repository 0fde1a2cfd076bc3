using BattleCompute;

/// <summary>An effect on a unit, and how long it lasts.</summary>
public class BattleEffectStatus : Component
{
    public UISprite iconSprite;
    public UILabel turnLabel;

    private IBuff buff;
    private Color? plain;

    private static ExternalData ed => ExternalData.instance;

    public string GetEffectStatusTitle => buff.statusText;

    /// <summary>Whether it lasts for a time instead of turns, as some effects do in a league battle.</summary>
    private bool isTimer => buff.isTimer && ed.battleMode == GameConfig.BattleMode.League;

    /// <summary>In turns, or in seconds.</summary>
    private int left => isTimer ? (int)MathF.Ceiling(buff.Timer * ed.leagueParamData.turnSeconds) : buff.getTurn;

    /// <summary>How long it lasts. Empty if it doesn't end by itself.</summary>
    public string GetEffectStatusText =>
        left == 0 ? "" : ed.GetLanguageData(isTimer ? "common_name_532" : "system_414", left);

    public void SetEffectStatus(IBuff buff)
    {
        this.buff = buff;
        iconSprite.spriteName = buff.icon;
        turnLabel.text = left == 0 ? "" : $"{left:#,0}";
        plain ??= turnLabel.color;
        turnLabel.color = isTimer ? GameUtility.cOrange : plain.Value;
    }
}
