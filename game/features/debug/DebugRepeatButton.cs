using System.Collections;

/// <summary>Acts as soon as it is pressed, and repeats faster and faster while it is held.</summary>
public sealed class DebugRepeatButton : UIButton
{
    private const float First = 1, Quicker = 0.75f, Quickest = 0.1f;

    private Routine repetition;

    public override void OnPress(bool isDown)
    {
        base.OnPress(isDown);
        repetition?.Stop();
        repetition = isDown && isEnabled ? StartRoutine(Repeat()) : null;
    }

    /// <summary>The press was already handled.</summary>
    public override void OnClick() { }

    private IEnumerator Repeat()
    {
        for (float wait = First;; wait = Math.Max(Quickest, wait * Quicker))
        {
            onClick.Run(sceneObject);
            yield return new WaitSeconds(wait);
        }
    }
}
