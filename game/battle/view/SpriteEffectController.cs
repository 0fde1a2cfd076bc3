/// <summary>
/// An effect. One whose animation is still being fetched counts as playing and remembers what it shall play; one that never gets any
/// is at its end.
/// </summary>
public partial class SpriteEffectController : SpriteController
{
    /// <summary>What comes is still under way.</summary>
    protected bool isSyncWait;

    public override bool isPlay => isSyncWait || base.isPlay;
    public override bool isPlayLoop => player != null && player.playCountOrder < 1;

    public override void SetReverse(bool reverse) { }

    public override bool GetReverse() => false;

    protected override void OnFrame() => DefaultUpdate();
}
