/// <summary>Draws some parts of an effect on the ground behind or in front of all units, regardless of the position of the effect itself.</summary>
public partial class GameManager
{
    private SSController backSprite, frontSprite;

    /// <summary>Draws the parts below "front" and "back" on those layers. The effect still moves them.</summary>
    public void SSControllerMapTransfer(SSController effect)
    {
        if (effect == null) return;
        Transfer("front", ref frontSprite, Before);
        Transfer("back", ref backSprite, Behind);

        void Transfer(string word, ref SSController layer, float depth)
        {
            var parts = new List<SSPart>();
            GetComponentsInChildContains(effect.transform, word, parts);
            if (parts.Count == 0) return;
            if (layer == null) layer = CreateSSController(depth);
            layer.AttachPartPlay(effect, [.. parts]);
        }
    }

    private static void GetComponentsInChildContains(Transform below, string word, List<SSPart> found)
    {
        foreach (var child in below)
        {
            if (!child.name.Contains(word, StringComparison.OrdinalIgnoreCase)) GetComponentsInChildContains(child, word, found);
            else found.AddRange(child.sceneObject.GetAll<SSPart>());
        }
    }

    private SSController CreateSSController(float depth)
    {
        var made = new SceneObject("ssCtrl") { layer = viewLayer }.Add<SSController>();
        made.transform.SetParent(container.panelCenterRoot);
        made.transform.localPosition = Vector3.zero;
        made.transform.localScale = Vector3.one;
        made.transform.localRotation = Quaternion.identity;
        made.depth = depth;
        if (depth > 0) made.SetSortingOrder(GameUtility.GetOrderLayerValue(GameUtility.OrderLayer.BackUnder));
        return made;
    }
}
