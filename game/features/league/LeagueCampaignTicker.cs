/// <summary>Shows the season's campaigns one after another. A single one doesn't move.</summary>
public sealed class LeagueCampaignTicker : Component
{
    private const float Rest = 3, Slide = 0.2f, Pause = 0.5f, Distance = 45;

    public UILabel campaignLabel;

    private readonly List<string> campaignStringList = [];
    private double since;

    public void InitializeCampaignAnim(IEnumerable<string> campaigns)
    {
        campaignStringList.Clear();
        campaignStringList.AddRange(campaigns);
        sceneObject.SetActive(campaignStringList.Count > 0);
        since = Time.now;
        if (campaignStringList.Count > 0) Place(campaignStringList[0], 0, 1);
    }

    /// <summary>Each line rests, slides out to the left, and the next one slides in from the right.</summary>
    protected override void OnFrame()
    {
        if (campaignStringList.Count < 2) return;
        const float Turn = Rest + Slide + Pause + Slide;
        int turn = (int)((Time.now - since) / Turn);
        float at = (float)(Time.now - since) % Turn - Rest;
        string line = campaignStringList[turn % campaignStringList.Count], next = campaignStringList[(turn + 1) % campaignStringList.Count];
        if (at < 0) Place(line, 0, 1);
        else if (at < Slide) Place(line, -Distance * at / Slide, 1 - at / Slide);
        else if (at < Slide + Pause) Place(next, Distance, 0);
        else Place(next, Distance * (1 - (at - Slide - Pause) / Slide), (at - Slide - Pause) / Slide);
    }

    private void Place(string line, float x, float alpha)
    {
        campaignLabel.text = line;
        campaignLabel.alpha = Math.Clamp(alpha, 0, 1);
        campaignLabel.transform.localPosition = campaignLabel.transform.localPosition with { x = x };
    }
}
