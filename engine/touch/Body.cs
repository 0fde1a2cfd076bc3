namespace Engine;

/// <summary>
/// Detects which colliders the object's own collider overlaps. When an overlap begins or ends, both objects get a call of OnOverlapEnter(BoxCollider other) or
/// OnOverlapExit(BoxCollider other).
/// </summary>
public sealed class Body : Component
{
    private static readonly List<Body> On = [];

    private List<BoxCollider> touched = [], before = [];

    internal override void SwitchedOn() => On.Add(this);

    internal override void SwitchedOff()
    {
        On.Remove(this);
        touched.Clear();
    }

    internal static void StepAll()
    {
        for (int i = 0; i < On.Count; i++) On[i].Step();
    }

    private void Step()
    {
        (touched, before) = (before, touched);
        touched.Clear();
        var own = Get<BoxCollider>();
        if (own != null && own.isOn)
            foreach (var other in BoxCollider.on.all)
                if (other.sceneObject != sceneObject && own.Overlaps(other)) touched.Add(other);

        foreach (var other in before)
            if (own != null && other != null && !touched.Contains(other)) Tell("OnOverlapExit", own, other);
        foreach (var other in touched.ToArray())
            if (!before.Contains(other)) Tell("OnOverlapEnter", own, other);
    }

    private void Tell(string notice, BoxCollider own, BoxCollider other)
    {
        sceneObject.Send(notice, other);
        if (other != null) other.sceneObject.Send(notice, own);
    }
}
