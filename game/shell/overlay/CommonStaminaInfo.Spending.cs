using System.Collections;

/// <summary>Shows how stamina is spent.</summary>
public partial class CommonStaminaInfo
{
    /// <summary>The duration in frames, regardless of the amount.</summary>
    public float barSpeed = 60;

    /// <summary>The effect that is shown when stamina is spent, and its parent.</summary>
    [Optional] public SceneObject koudou_down1;
    [Optional] public Transform Stamina;

    private const float SpentSeconds = 0.99f;
    private static readonly Vector3 SpentOffset = new(-0.13f, 0, 0);

    private bool animationFlag, isHurried;
    private Action spent;

    /// <summary>
    /// Moves the bar by the given value to the current stamina. The callback is always called, even if the bar disappears or another movement starts.
    /// </summary>
    public void StartStaminaAnime(float value, Action endCallback)
    {
        Finish();
        spent = endCallback;
        animationFlag = true;
        isHurried = false;
        if (!isActiveAndEnabled)
        {
            Finish();
            return;
        }
        ShowSpent();
        StartRoutine(Move(value));
    }

    private void ShowSpent()
    {
        if (koudou_down1 == null || Stamina == null) return;
        var spent = koudou_down1.Copy(Stamina);
        spent.transform.position = Stamina.position + SpentOffset;
        Destroy(spent, SpentSeconds);
    }

    /// <summary>Ends the movement. The callback is called in the next frame.</summary>
    public void StopAnimetion() => isHurried = true;

    private IEnumerator Move(float value)
    {
        uint most = ed.getMaxStamina;
        float goal = ed.getStamina, shown = goal - value;
        do
        {
            shown += value / barSpeed;
            if (isHurried || (value > 1 ? shown >= goal : shown <= goal)) shown = goal;
            ShowBar(shown, most);
            yield return null;
        }
        while (shown != goal);
        Finish();
    }

    protected override void OnDisabled() => Finish();

    private void Finish()
    {
        if (!animationFlag) return;
        animationFlag = false;
        var end = spent;
        spent = null;
        end?.Invoke();
    }
}
