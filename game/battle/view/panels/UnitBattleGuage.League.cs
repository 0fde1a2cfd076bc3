using BattleCompute;
using static GameUtility;

/// <summary>What a plate only shows in league battles: defeated units, bound units with the remaining time, and units with a stronger attack.</summary>
public partial class UnitBattleGuage
{
    private static readonly Color STATUS_COLOR = new(34 / 255f, 0, 51 / 255f, 170 / 255f);

    [Optional] public UITexture gaugeStatus;
    [Optional] public UISprite gaugeBindIcon, gaugeDefeat, gaugeBoost;
    [Optional] public UILabel gaugeBindTurn;

    private CLerp boostT, statusT;

    /// <param name="texture">Covers the face of a bound unit.</param>
    public void LeagueInit(Texture texture)
    {
        if (gaugeStatus == null) return;
        (gaugeStatus.mainTexture, gaugeStatus.color) = (texture, STATUS_COLOR);
        gaugeStatus.sceneObject.SetActive(true);
        gaugeStatus.alpha = 0;
        statusT = new(1.5f) { start = 0, next = 1, easing = EaseQuadRoundTrip };
        boostT = new(1) { start = 0, next = 1, easing = EaseQuadRoundTrip };
        foreach (var mark in new[] { gaugeDefeat, gaugeBoost })
        {
            if (mark == null) continue;
            mark.sceneObject.SetActive(true);
            mark.enabled = false;
        }
    }

    /// <summary>Called once a frame.</summary>
    /// <param name="turnRate">The length of a turn in seconds.</param>
    public void LeagueUpdate(CharacterUnit owner, float turnRate)
    {
        if (statusT == null) return;
        if (gaugeDefeat != null) gaugeDefeat.enabled = !owner.isAlive;
        boostT.repeat = 1;
        if (gaugeBoost != null) gaugeBoost.enabled = owner.IsExAtkUp();
        if (gaugeBoost != null) gaugeBoost.alpha = boostT;
        bool isBound = owner.buff.isViewBindTimer;
        if (isBound) statusT.repeat = 1;
        else statusT.lerp = 0;
        gaugeStatus.alpha = isBound ? 1 : 0; // the texture is translucent
        if (gaugeBindIcon != null) gaugeBindIcon.alpha = statusT;
        if (gaugeBindTurn == null) return;
        gaugeBindTurn.alpha = statusT;
        if (isBound) gaugeBindTurn.text = $"{MathF.Ceiling(owner.buff.GetBuff(BuffType.Bind).Timer * turnRate)}";
    }
}
