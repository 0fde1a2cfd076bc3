/// <summary>Marks the edge of the field as a fight begins, and goes three seconds later.</summary>
public sealed class WarningBaseLine : Component
{
    private float time = 3;

    protected override void OnFrame()
    {
        if (GameManager.instance == null || GameManager.instance.GetPhase() == GameManager.Phase.Start) return;
        time -= Time.delta;
        if (time < 0) Destroy(sceneObject);
    }
}
