/// <summary>Shows the factor of a campaign beside a reward. Without a campaign, its plate is hidden.</summary>
public static class CampaignLabel
{
    public static void ShowBonus(this UILabel label, float ratio)
    {
        label.transform.parent.sceneObject.SetActive(ratio > 1);
        label.text = ExternalData.instance.GetLanguageData("campaign_30", ratio);
    }
}
