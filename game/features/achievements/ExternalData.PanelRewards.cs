using Net;

/// <summary>The prize for a whole panel.</summary>
public partial class ExternalData
{
    /// <summary>Receives it, and lets the panel celebrate.</summary>
    public void CheckAllClearReward(PanelMissionFieldListItem panel, DadododAchievementsData prize, Action complete, Action fail) =>
        GetClearAchievementReward((uint)prize.id, () => StartRoutine(panel.PlayAllClear(complete)), fail);

    /// <summary>The same, and then tells what it was. Without anything to receive the player can go on at once.</summary>
    public void StartCheckAllClearReward(PanelMissionFieldListItem panel, DadododAchievementsData prize, Action complete, Action fail)
    {
        var scenes = SceneManager.instance;
        CheckAllClearReward(panel, prize, () =>
        {
            panel.SetChangeRewardTextButton(false);
            scenes.SetTransitMaskCollider(true);
            CommonManager.instance.OpenPaymentDialog(PaymentItemType.PanelMissionAllClear, GetLanguageData("system_677"), BoxData.GetConvertRewardDataToBoxData(prize.rewardData), () =>
            {
                complete?.Invoke();
                CommonManager.instance.CloseDialog();
                scenes.SetTransitMaskCollider(false);
            }, "common_name_449");
        }, () =>
        {
            fail?.Invoke();
            scenes.SetTransitMaskCollider(false);
        });
    }

    /// <summary>The window for beginners opens once more.</summary>
    public void ResetBeginnerPopupState()
    {
        beginnerPopupState = AchievementPopupState.before;
        UIManager.instance.ResetEndHomePopupAction();
    }
}
