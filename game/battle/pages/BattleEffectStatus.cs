using BattleCompute;

/// <summary>Something that works on a unit, and for how many turns.</summary>
public class BattleEffectStatus : Component
{
    public UISprite iconSprite;
    public UILabel turnLabel;

    private IBuff buff;
    private Color? plain;

    public string GetEffectStatusTitle => buff.statusText;

    /// <summary>In a league battle it goes by time.</summary>
    private bool isTimer => buff.isTimer && ExternalData.instance.battleMode == GameConfig.BattleMode.League;

    /// <summary>How long it lasts, if it ends by itself.</summary>
    public string GetEffectStatusText =>
        buff.getTurn == 0 ? "" : string.Format(ExternalData.instance.GetLanguageData(isTimer ? "common_name_532" : "system_414"), buff.getTurn);

    public void SetEffectStatus(IBuff buff)
    {
        this.buff = buff;
        iconSprite.spriteName = buff.icon;
        turnLabel.text = buff.getTurn == 0 ? "" : $"{buff.getTurn}";
        plain ??= turnLabel.color;
        turnLabel.color = isTimer ? GameUtility.cOrange : plain.Value;
    }
}
