/// <summary>The templates that only league battles use, and the labels for their result.</summary>
public partial class BattleLeagueContainer : Component
{
    /// <summary>The icons on the track of turns, for the units of both sides and for items, and the track itself.</summary>
    public BattleSpeedIcon playerSpeedIcon, enemySpeedIcon, itemSpeedIcon, exItemSpeedIcon;
    public BattleSpeedViewer speedViewer;
    public BattleRemain playerRemain, enemyRemain;
    public BattleLeagueTimer timer;
    public BattleBuffIcon atkIcon, spdIcon;
    public UILabel unitNameLabel, scoreLabel;
    public BattleUILeagueName bUILeaugeName;
}

/// <summary>The remaining time to choose, and the remaining turns.</summary>
public class BattleLeagueTimer : Component
{
    public BattleNetworkTimer clock, turn;
}
