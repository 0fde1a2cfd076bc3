using System.Collections;

/// <summary>Works as soon as it is pressed, and goes on while it is held, quicker and quicker.</summary>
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

    /// <summary>The press has done it already.</summary>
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
