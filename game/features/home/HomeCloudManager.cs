/// <summary>Fills a sky with clouds or other drifting objects.</summary>
public class HomeCloudManager : Component
{
    public SceneObject root, homeCloudPrefab;
    public int maxClouds;
    public float width, height, minDuration, maxDuration, minScale, maxScale;

    protected override void OnCreated()
    {
        for (int i = 0; i < maxClouds; i++)
            MakeCloud().SetCloud(width, height, minDuration, maxDuration, minScale, maxScale);
    }

    private HomeCloud MakeCloud()
    {
        var cloud = homeCloudPrefab.Copy(root.transform);
        cloud.SetLayer(root.layer);
        return cloud.Get<HomeCloud>();
    }
}
