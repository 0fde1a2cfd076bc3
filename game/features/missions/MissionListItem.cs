/// <summary>A mission with its goals.</summary>
public class MissionListItem : Component
{
    public enum MissionListViewMode { Main, Sub, Reward }

    private const int Goals = 3;

    public UILabel id, stamina, missionName;
    public SceneObject MainPanel, SubPanel, RewardPanel, newMark, clearMark, parfect, dropBgRoot;
    public List<UISprite> lamps, goalLamps;
    public List<UILabel> goalTexts;

    public void Show(uint missionId, MissionInfo mission, StageData stage, bool isCleared, MissionListViewMode view)
    {
        var ed = ExternalData.instance;
        id.text = $"{stage.publicID:D2}-{mission.publicID:D2}";
        stamina.text = $"{mission.stamina}";
        missionName.text = ed.GetLanguageData(mission.langMissionTitleId);
        clearMark.SetActive(isCleared);
        newMark.SetActive(!isCleared && ed.IsNewMission(missionId));
        int reached = 0;
        for (int i = 0; i < Goals; i++)
        {
            bool isThere = i < mission.subMission.Count, isReached = isThere && ed.IsSubMissionClear(missionId, mission.subMission[i].id);
            if (isReached) reached++;
            foreach (var lamp in (UISprite[])[lamps[i], goalLamps[i]])
            {
                lamp.sceneObject.SetActive(isThere);
                lamp.spriteName = isReached ? "submission_lamp_bg_on" : "submission_lamp_bg_off";
                lamp.sceneObject.FindBelow("number").Get<UISprite>().spriteName = $"submission_lamp_number0{i + 1}_{(isReached ? "on" : "off")}";
            }
            goalTexts[i].text = isThere ? ed.GetLanguageData(mission.subMission[i].langSubMissionNameId) : "";
        }
        parfect.SetActive(reached == mission.subMission.Count && reached > 0);
        dropBgRoot.SetActive(false);
        ChangeView(view);
    }

    public void ChangeView(MissionListViewMode view)
    {
        MainPanel.SetActive(view == MissionListViewMode.Main);
        SubPanel.SetActive(view == MissionListViewMode.Sub);
        RewardPanel.SetActive(view == MissionListViewMode.Reward);
    }
}
