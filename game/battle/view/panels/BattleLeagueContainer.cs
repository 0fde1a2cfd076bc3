/// <summary>What only league battles are made of: templates, and the labels of their result.</summary>
public partial class BattleLeagueContainer : Component
{
    /// <summary>On the track of turns: the units of both sides, what comes onto the field, and the track itself.</summary>
    public BattleSpeedIcon playerSpeedIcon, enemySpeedIcon, itemSpeedIcon, exItemSpeedIcon;
    public BattleSpeedViewer speedViewer;
    public BattleRemain playerRemain, enemyRemain;
    public BattleLeagueTimer timer;
    public BattleBuffIcon atkIcon, spdIcon;
    public UILabel unitNameLabel, scoreLabel;
    public BattleUILeagueName bUILeaugeName;
}

/// <summary>The time to think, and the turns that are left.</summary>
public class BattleLeagueTimer : Component
{
    public BattleNetworkTimer clock, turn;
}
