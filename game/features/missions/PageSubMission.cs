[Serializable]
public class DataPageSubMission : CommonDialogSetting
{
    public CommonMissionSpacialRewardItems missionSpacialRewardItems;
}

/// <summary>Shows all extra goals of the selected mission in a window over the current page.</summary>
public sealed class PageSubMission(ManagerPageBase manager, Transform root, DataPageSubMission dialog, Func<uint> mission, Action closed,
    params TransitMode[] own) : PageBase(manager, root)
{
    public override bool isOnTransitMode(TransitMode mode) => own.Contains(mode);

    public override void Start()
    {
        base.Start();
        if (dialog.window == null) dialog.CreateWindow(activateRoot.transform, closed, null);
        dialog.SetState(ed.GetLanguageData("common_name_57"), "", "", null, false);
        dialog.UpdateUI();
        if (ed.GetMissionInfo(mission()) is { } chosen) dialog.missionSpacialRewardItems.Initialize(mission(), chosen);
        LockBars(true);
    }

    public override void End()
    {
        base.End();
        LockBars(false);
    }
}
