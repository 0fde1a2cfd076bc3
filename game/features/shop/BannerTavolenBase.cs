/// <summary>The picture over a limited shop's things. It leads to the event that brings its coins.</summary>
public class BannerTavolenBase : Component
{
    public UITexture uiTexture;

    private uint missionStageId;

    public void SetTavoLenLimitedBannerData(ushort bannerId, uint missionStageId)
    {
        this.missionStageId = missionStageId;
        uiTexture.mainTexture = ExternalData.instance.tavoLenLimitedBanners[bannerId];
    }

    public void OnClickBanner()
    {
        var ed = ExternalData.instance;
        if (missionStageId == 0 || ed.GetStageCategoryId((int)missionStageId) != (int)GameConfig.StageCategory.Event || !ed.IsOpenStage(missionStageId)) return;
        AudioManager.instance.SE_UI_play(AudioManager.SE_Type.SE_SELECT, ed.getSEVolume, false);
        UIManager.instance.LoadSceneFromTransitParam(new TransitParam(nameof(SceneList.SceneMission), TransitMode.Mission_Event_Mission, missionStageId, 0, 0));
    }
}
