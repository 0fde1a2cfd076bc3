using static InfiniteScrollItemBase;

/// <summary>The units of friends, and of players who have sent a message.</summary>
public sealed partial class UnitUse
{
    public static readonly UnitUse
        Friends = new() { decide = ShowFriend, choose = ShowKind, findLabel = static () => (SortType)ed.sortFilterState.data.sortType },
        Letters = new()
        {
            decide = static look =>
            {
                ShowFriend(look);
                look.isFriend = look.isLongPress = look.chara.chara_id != 0;
            },
        };

    private static void ShowFriend(UnitLook look)
    {
        look.Rest();
        look.isCollider = look.chara.chara_id != 0 && !ed.isNowTutorialPlay; // a lesson needs the taps on the row
        look.isFavoriteFriend = look.friend?.favorite_flag == 1;
    }
}
