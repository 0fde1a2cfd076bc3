using System.Collections;
using static TransitMode;

/// <summary>The departure: the player chooses a team, puts everybody into the right place, and sets out.</summary>
public partial class LocationPageManager : ManagerPageBase
{
    public Transform rootPageTop;
    public LocationRollListAdviser rollListAdviser;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneLocation);
        rollListAdviser.CreateRows(this);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageLocationTop(this, rootPageTop));
        OpenScene(Location_Top);
    }

    private static void Play(AudioManager.SE_Type sound) => am.SE_UI_play(sound, ed.getSEVolume, false);
}
