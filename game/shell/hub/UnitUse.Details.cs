/// <summary>Units that can't be selected, but show their details when they are tapped.</summary>
public sealed partial class UnitUse
{
    public static readonly UnitUse
        Rewards = new() { decide = static look => look.label = "", choose = ShowKind },
        Gifts = new() { decide = ShowPicture, choose = ShowOwned };

    /// <summary>Shows a unit that the player owns, and removes its mark as new.</summary>
    private static void ShowOwned(UnitIconBase icon)
    {
        ed.SetLongPressCharaDataDetail(icon.charaData);
        ed.userInfo.DeleteNewChara(icon.charaData);
        ed.userInfo.DeleteNewCharaMaterial(icon.id);
        Play(SE_Type.SE_SELECT);
        SceneManager.instance.Go(TransitMode.UnitDetail_Status);
    }

    /// <summary>Shows a unit with the values of its icon.</summary>
    private static void ShowKind(UnitIconBase icon)
    {
        Play(SE_Type.SE_SELECT);
        ed.ClearLongPressCharaDataDetail();
        ed.SetSelectCharaData(icon.charaData);
        SceneManager.instance.Go(TransitMode.UnitDetail_Status);
    }
}
