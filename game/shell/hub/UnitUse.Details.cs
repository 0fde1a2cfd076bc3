/// <summary>Units of which a tap shows more, though nobody chooses them.</summary>
public sealed partial class UnitUse
{
    public static readonly UnitUse
        Rewards = new() { decide = static look => look.label = "", choose = ShowKind },
        Gifts = new() { decide = ShowPicture, choose = ShowOwned };

    /// <summary>It isn't new any more.</summary>
    private static void ShowOwned(UnitIconBase icon)
    {
        ed.SetLongPressCharaDataDetail(icon.charaData);
        ed.userInfo.DeleteNewChara(icon.charaData);
        ed.userInfo.DeleteNewCharaMaterial(icon.id);
        Play(SE_Type.SE_SELECT);
        SceneManager.instance.Go(TransitMode.UnitDetail_Status);
    }

    /// <summary>As whoever shows it has it.</summary>
    private static void ShowKind(UnitIconBase icon)
    {
        Play(SE_Type.SE_SELECT);
        ed.ClearLongPressCharaDataDetail();
        ed.SetSelectCharaData(icon.charaData);
        SceneManager.instance.Go(TransitMode.UnitDetail_Status);
    }
}
