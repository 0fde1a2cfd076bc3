namespace Speed;

/// <summary>Updates the progress in a thousand missions after a result, and saves the record of a player with a thousand units.</summary>
internal sealed class Progress : SpeedCase
{
    private const uint Count = 1000, MissionsOfStage = 5;

    public override string name => "progress after a mission";

    public override double mostBesideDrawing => 20;

    public override void Begin(SceneObject canvas)
    {
        var store = ExternalData.instance;
        var player = store.userInfo.playerData = new() { u_mission = new(), u_mission_sub = new(), u_chara = new() };
        store.stageInfo.stages = Enumerable.Range(0, StageInfo.Length).Select(_ => new StageList()).ToList();
        for (uint id = 1; id <= Count; id++)
        {
            player.u_chara[$"{id}"] = new(id) { chara_no = id };
            if (id % MissionsOfStage == 1) store.stageInfo.stages[(int)(id / MissionsOfStage % 2)].stageList.Add(new() { id = (int)id });
            store.stageInfo.stages[(int)((id - 1) / MissionsOfStage % 2)].stageList[^1].missionList.Add(id);
            store.UpdatePlayerMissionData(id, 1);
        }
    }

    public override void Move(int frame)
    {
        var store = ExternalData.instance;
        store.UpdateMissionProgress((uint)frame % Count + 1, 1, [1, 2]);
        store.ApplyAllStageData();
        store.userInfo.Save();
    }
}
