/// <summary>Opens the team leader's details after a long press on home's picture.</summary>
public sealed class HomeImageLongPress : LongPressBase
{
    public void OnPress(bool isDown)
    {
        if (isDown) OnPressEvent();
        else ResetPressInfo();
    }

    public override void OnLongPress()
    {
        if (ExternalData.instance.getCurrentTeamCharaDatas?.Find(static chara => chara is { chara_id: not 0 }) is not { } leader) return;
        ExternalData.instance.SetSelectCharaData(leader);
        SceneManager.instance.Go(TransitMode.UnitDetail_Status);
    }
}
