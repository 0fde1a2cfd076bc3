/// <summary>Marks the edge of the field when a battle begins, and disappears three seconds after the start.</summary>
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
