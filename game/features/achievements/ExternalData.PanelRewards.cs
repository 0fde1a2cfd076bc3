using Net;

/// <summary>The prize for a complete board of panels.</summary>
public partial class ExternalData
{
    /// <summary>Receives the prize, then plays the celebration of the board.</summary>
    public void CheckAllClearReward(PanelMissionFieldListItem panel, DadododAchievementsData prize, Action complete, Action fail) =>
        GetClearAchievementReward((uint)prize.id, () => StartRoutine(panel.PlayAllClear(complete)), fail);

    /// <summary>Also shows the prize afterwards. If there is nothing to receive, the player can continue at once.</summary>
    public void StartCheckAllClearReward(PanelMissionFieldListItem panel, DadododAchievementsData prize, Action complete, Action fail)
    {
        var scenes = SceneManager.instance;
        CheckAllClearReward(panel, prize, () =>
        {
            panel.SetChangeRewardTextButton(false);
            scenes.SetTransitMaskCollider(false); // so that the back key closes the window
            CommonManager.instance.OpenPaymentDialog(PaymentItemType.PanelMissionAllClear, GetLanguageData("system_677"), BoxData.GetConvertRewardDataToBoxData(prize.rewardData), () =>
            {
                complete?.Invoke();
                CommonManager.instance.CloseDialog();
            }, "common_name_449");
        }, () =>
        {
            fail?.Invoke();
            scenes.SetTransitMaskCollider(false);
        });
    }

    /// <summary>Allows the window for beginners to open again.</summary>
    public void ResetBeginnerPopupState()
    {
        beginnerPopupState = AchievementPopupState.before;
        UIManager.instance.ResetEndHomePopupAction();
    }
}
