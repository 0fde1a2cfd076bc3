/// <summary>Says beside a reward how many times as much a campaign gives; without one its plate isn't there.</summary>
public static class CampaignLabel
{
    public static void ShowBonus(this UILabel label, float ratio)
    {
        label.transform.parent.sceneObject.SetActive(ratio > 1);
        label.text = ExternalData.instance.GetLanguageData("campaign_30", ratio);
    }
}
