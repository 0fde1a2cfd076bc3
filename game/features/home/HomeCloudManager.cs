/// <summary>Fills home's sky with clouds.</summary>
public class HomeCloudManager : Component
{
    public SceneObject root, homeCloudPrefab;
    public int maxClouds;
    public float width, height, minDuration, maxDuration, minScale, maxScale;

    protected override void OnCreated()
    {
        for (int i = 0; i < maxClouds; i++)
            homeCloudPrefab.Copy(root.transform).Get<HomeCloud>().SetCloud(width, height, minDuration, maxDuration, minScale, maxScale);
    }
}
