using Net;
using static CommonManager;
using static TransitMode;

/// <summary>More places for units or friends: five for a jewel.</summary>
public partial class ShopPageManager
{
    private sealed record Places(MultiSelectDialogType counter, CommonDialogType question, ConfirmDialogType full, ConfirmDialogType done,
        TransitMode choice, TransitMode confirm, TransitMode noJewel,
        Func<uint> size, Func<uint> limit, Action<Action<CommonData>, uint> send);

    private static readonly Places
        units = new(MultiSelectDialogType.ShopCharaListExtend, CommonDialogType.CharaExtendConfirm, ConfirmDialogType.ShopCharaListLimit,
            ConfirmDialogType.ShopCharaListApply,
            Shop_UnitListExtend, Shop_UnitListExtendConfirm, Shop_UnitListExtendJewelError,
            static () => ed.getCharaListMax, static () => ed.getCharaListLimit, static (heard, steps) => nm.ShopCharaList(heard, steps)),
        friends = new(MultiSelectDialogType.ShopFriendListExtend, CommonDialogType.FriendExtendConfirm,
            ConfirmDialogType.ShopFriendListLimit, ConfirmDialogType.ShopFriendListApply,
            Shop_FriendListExtend, Shop_FriendListExtendConfirm, Shop_FriendListExtendJewelError,
            static () => ed.getFriendListMax, static () => nm.startUpData.friend_list_max_cap, static (heard, steps) => nm.ShopFriendList(heard, steps));

    private void AddPlacePages()
    {
        foreach (var places in new[] { units, friends })
        {
            Add(places.choice, () => Choose(places));
            Add(places.confirm, () => Ask(places));
            Add(places.noJewel, () => um.CheckJewellPurchaseDialog(nm.hasJewelsNow ? () => sm.Go(places.confirm) : BackToMenu));
        }
    }

    /// <summary>Whether there is no room for another step.</summary>
    private static bool IsFull(Places places) => places.size() + GameConfig.PlacesForJewel > places.limit();

    private static void Choose(Places places)
    {
        if (IsFull(places)) Tell(places.full);
        else if (ed.getPlayerJewel == 0) sm.Go(places.confirm);
        else cm.OpenMultiSelectDialog(places.counter, _ => sm.Go(places.confirm), static () =>
        {
            cm.CloseDialog();
            BackToMenu();
        });
    }

    private static void Ask(Places places)
    {
        if (IsFull(places))
        {
            Tell(places.full);
            return;
        }
        bool canPay = ed.getPlayerJewel > 0;
        uint steps = canPay ? (uint)Math.Max(1, cm.pageManager.pageMultiSelectWindow.count) : 1;
        cm.OpenCommonDialog(places.question, close =>
        {
            close();
            if (!canPay) sm.Go(places.noJewel);
            else places.send(answer =>
            {
                if (answer.status_code == (int)StatusCode.OK) Tell(places.done, places.size());
            }, steps);
        }, close =>
        {
            Play(SE_Type.SE_CANCEL_AUDIO);
            close();
            sm.Go(canPay ? places.choice : Shop_MenuTop);
        }, steps, places.limit(), places.size(), places.size() + GameConfig.PlacesForJewel * steps);
    }
}
