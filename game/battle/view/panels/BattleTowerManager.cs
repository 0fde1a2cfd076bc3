/// <summary>
/// Lets the player choose the team that fights next in a tower. The plates of the player's three teams are arranged in a circle.
/// Outside of the selection, only those of the current team are visible.
/// </summary>
public class BattleTowerManager : Component
{
    public enum Phase { None, Off, On, Pause, End }

    /// <summary>A button that is grey while it is disabled.</summary>
    [Serializable]
    public class SetupButton
    {
        public UIButton root;

        public bool on { set => root.isEnabled = value; }
        public bool enabled { set => root.sceneObject.SetActive(value); }
    }

    public BattleTowerRollListAdviser rollListAdviser;
    public UIPanel bgPanel, frontPanel;
    public SetupButton decideButton, withdrawalButton;
    public UILabel teamLabel;

    private IReadOnlyList<int> hps = [];
    private Action<int> changeCallback, endCallback;
    private Phase phase;
    private float decideX;

    /// <summary>The team in the centre, from 1 to 3.</summary>
    public int currentTeamNo { get; private set; } = 1;
    /// <summary>Whether the player can leave instead of choosing a team.</summary>
    public bool isWithdrawal { get; set; }

    /// <summary>Whether the battle waits for the selection.</summary>
    public bool isSelectingTeam => phase is Phase.On or Phase.Pause or Phase.End;
    /// <summary>Whether any team can still fight.</summary>
    [Offered]
    public bool isSelectTeam => hps.Any(hp => hp > 0);

    public bool isSelectableTeam(int teamNo) => teamNo >= 1 && teamNo <= hps.Count && hps[teamNo - 1] > 0;

    protected override void OnCreated() => decideX = decideButton.root.transform.localPosition.x;

    protected override void OnStart()
    {
        rollListAdviser.onCentered = ChangeTeam;
        rollListAdviser.ResetAllItems(currentTeamNo);
        ChangePhase(Phase.Off);
    }

    /// <summary>Sets the objects that contain the plates of each team.</summary>
    public void SetTeamRoots(params Transform[] roots) => rollListAdviser.SetTeamRoots(roots, currentTeamNo);

    /// <summary>Starts with the current team. If it is defeated, the list turns to the next team that can fight.</summary>
    /// <param name="hps">The remaining HP of each team.</param>
    /// <param name="changed">Called with each team that moves to the centre.</param>
    /// <param name="ended">Called with the selected team.</param>
    public void SelectTeam(IReadOnlyList<int> hps, Action<int> changed, Action<int> ended)
    {
        this.hps = hps;
        SetSelectTeamCallback(changed, ended);
        ChangePhase(Phase.On);
        int steps = Enumerable.Range(0, hps.Count).FirstOrDefault(step => isSelectableTeam((currentTeamNo - 1 + step) % hps.Count + 1));
        if (steps > 0) rollListAdviser.Turn(steps);
    }

    public void SetSelectTeamCallback(Action<int> changed, Action<int> ended) => (changeCallback, endCallback) = (changed, ended);

    public void Pause() => ChangePhase(Phase.Pause);

    public void ChangePhase(Phase next)
    {
        if (phase == next) return;
        phase = next;
        bgPanel.sceneObject.SetActive(next == Phase.On);
        frontPanel.sceneObject.SetActive(isSelectingTeam);
        rollListAdviser.FixAllItems(next is not (Phase.On or Phase.Pause));
        if (next is Phase.On or Phase.Pause) ChangeTeam(currentTeamNo);
        if (next != Phase.End) return;
        endCallback?.Invoke(currentTeamNo);
        ChangePhase(Phase.Off);
    }

    public void ChangeTeam(int teamNo)
    {
        currentTeamNo = teamNo;
        teamLabel.text = ExternalData.instance.GetLanguageData("common_name_564", teamNo);
        decideButton.on = isSelectableTeam(teamNo);
        rollListAdviser.Center(teamNo);
        changeCallback?.Invoke(teamNo);
    }

    /// <summary>Returns the boost that a defeated boss gives to the team, or null.</summary>
    public static BossBoost GetBossBoost(int bossId) =>
        ExternalData.instance.bosses.TryGetValue(bossId, out var boss) && boss.boostEnabled ? boss.boost : null;

    // ---- buttons ------------------------------------------------------------------------------------------------

    public void EnableDecideButton(bool enable) => decideButton.enabled = enable;

    public void EnableWithDrawalButton(bool enable) => withdrawalButton.enabled = enable && isWithdrawal;

    /// <summary>Without the other button, this one is in the middle.</summary>
    public void DecidePosition()
    {
        var at = decideButton.root.transform.localPosition;
        decideButton.root.transform.localPosition = new(isWithdrawal ? decideX : 0, at.y, at.z);
    }

    public void OnClickBattleTower_LeftButton() => Turn(-1);

    public void OnClickBattleTower_RightButton() => Turn(1);

    private void Turn(int direction)
    {
        Play(SE_Type.SE_SELECT);
        rollListAdviser.Turn(direction);
    }

    public void OnClickBattleTower_DecideButton()
    {
        if (!isSelectableTeam(currentTeamNo)) return;
        Play(SE_Type.SE_SELECT);
        EnableDecideButton(false);
        EnableWithDrawalButton(false);
        ChangePhase(Phase.End);
    }

    public void OnClickBattleTower_WithdrawalButton() => SceneManager.instance.Go(TransitMode.Battle_Withdrawal);
}
