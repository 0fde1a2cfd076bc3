using static Library_Orvane;

/// <summary>All animations of a figure, with the keys of each part. All instances of the figure share it.</summary>
public sealed class Script_Orvane_AnimationReferenced : Component
{
    public AnimationInformationPlay[] ListInformationAnimation = [];
    public AnimationData[] ListNodeAnimationData = [];

    /// <summary>Returns null if there is no such part.</summary>
    public AnimationData DataGetNode(int id) => Array.Find(ListNodeAnimationData, node => node.ID == id);

    public void Compress()
    {
        foreach (var node in ListNodeAnimationData) node.Compress();
    }

    [Offered]
    public void Decompress()
    {
        foreach (var node in ListNodeAnimationData) node.Decompress();
    }
}
