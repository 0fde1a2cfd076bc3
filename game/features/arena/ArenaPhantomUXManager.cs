using System.Collections;
using static GameConfig;

/// <summary>The entrance of phantoms that have just come. Its veil takes all touches, and goes with it whatever happens.</summary>
public sealed class ArenaPhantomUXManager : LanguageUtil
{
    public enum CutInPattern { None = 0, Only_B = 1, Only_A = 2, Mix_AB = 100 }

    private const float Seconds = 1.8f;

    public UILabel rankLabel, comingLabel;

    public void PlayCutIn(CutInPattern pattern)
    {
        if (pattern == CutInPattern.None) return;
        string ranks = pattern == CutInPattern.Mix_AB ? string.Join(" & ", PhantomRankNameAddColorDictionary.Values) : PhantomRankNameAddColorDictionary[(uint)pattern];
        rankLabel.text = string.Format(ed.GetLanguageData("common_name_880"), ranks);
        comingLabel.text = ed.GetLanguageData("common_name_864");
        sceneObject.SetActive(true);
        AudioManager.instance.SE_UI_play(AudioManager.SE_Type.SE_Ability_AUDIO, ed.getSEVolume, false);
        StartRoutine(Leave());
    }

    private IEnumerator Leave()
    {
        yield return new WaitSeconds(Seconds);
        StopUX();
    }

    public void StopUX() => sceneObject.SetActive(false);
}
