using static InfiniteScrollItemBase;
using static TransitMode;

/// <summary>The player's units, the album, and the selection of the unit that friends can borrow.</summary>
public sealed partial class UnitUse
{
    public static readonly UnitUse
        Owned = new()
        {
            showsNew = true, choose = ShowOwned,
            decide = static look =>
            {
                look.Rest();
                look.isFavorite = look.isLoved;
            },
        },
        Album = new()
        {
            firstOrder = SortType.ListNo, withoutOrders = ExternalData.disableButtonsAtAlbum,
            decide = static look =>
            {
                look.Rest();
                look.isUnseen = !ed.IsAlbumChara(look.chara.chara_id);
                look.isGrey = !ed.IsGetAlbumChara(look.chara.chara_id);
                if (look.sortType is SortType.Attribute or SortType.Rare or SortType.SubAttribute) look.Label(SortType.CharNo);
            },
            choose = static icon =>
            {
                ed.ClearLongPressCharaDataDetail();
                ed.SetSelectCharaData(icon.id);
                ed.userInfo.DeleteNewAlbum(icon.id);
                Play(SE_Type.SE_SELECT);
                SceneManager.instance.Go((TransitMode)ed.transitParamTo == Title_UnitAlbum_Top ? Title_UnitAlbum_Detail_Status : UnitDetail_Status);
            },
        },
        Helper = new()
        {
            withoutOrders = ExternalData.disableButtonsAtHelper,
            decide = static look =>
            {
                look.LookAt();
                look.isFavorite = look.isLoved;
                look.use = ed.GetLanguageData("team_helper");
                if (look.charaNo == ed.helperCharaNo) look.Refuse(isUsing: true);
            },
            choose = static icon =>
            {
                Play(SE_Type.SE_SELECT);
                ed.helperCharaNo = icon.charaNo;
                SceneManager.instance.Go(PageBook.Of((TransitMode)ed.transitParamTo).back);
            },
        };
}
