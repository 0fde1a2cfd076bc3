using System.Collections;
using Net;
using static TransitMode;

/// <summary>Adds dummy friends.</summary>
public partial class DebugAPIPageManager
{
    private IEnumerable<DebugRow> FriendRows() =>
    [
        new("承認待ちダミーフレンド追加", OnClickAddFriendRequest),
        .. new[] { 1, 3, 5, 10 }.Select(count => new DebugRow($"ダミーフレンドを{count}人追加", () => StartRoutine(AutoAddFriends(count)))),
    ];

    private void OnClickAddFriendRequest() =>
        nm.AddFriendRequest(Report("承認待ちダミーフレンドを追加しました", "承認待ちダミーフレンド追加に失敗しました", Debug_FriendAPI));

    /// <summary>Creates requests from a number of dummy players, and accepts them. Older requests stay open.</summary>
    private static IEnumerator AutoAddFriends(int friendNum)
    {
        HashSet<string> waitedBefore = null, waiting = null, left = null;
        yield return List(list => waitedBefore = list);
        if (waitedBefore == null)
        {
            OpenConfirmDialog("フレンド情報の取得に失敗しました", static () => sm.Go(Debug_FriendAPI));
            yield break;
        }
        for (int i = 0; i < friendNum; i++)
        {
            yield return Wait(nm.AddFriendRequest, null);
            yield return new WaitSeconds(Pause);
        }
        yield return List(list => waiting = list);
        if (waiting == null)
        {
            OpenConfirmDialog("フレンド情報の更新に失敗しました", static () => sm.Go(Debug_FriendAPI));
            yield break;
        }
        waiting.ExceptWith(waitedBefore);
        foreach (string id in waiting)
        {
            yield return Wait(answered => nm.Accept(ulong.Parse(id), answered), null);
            yield return new WaitSeconds(Pause);
        }
        yield return List(list => left = list);
        int accepted = left == null ? 0 : waitedBefore.Count + waiting.Count - left.Count;
        string rest = accepted < waiting.Count ? $"\n{waiting.Count - accepted}件のフレンド申請の自動承認が未完了です" : "";
        OpenConfirmDialog($"ダミーフレンドを{accepted}人追加しました{rest}", static () => sm.Go(Debug_FriendAPI));
    }

    /// <summary>Passes null if the request fails.</summary>
    private static IEnumerator List(Action<HashSet<string>> heard) =>
        Wait(nm.AcceptList, answer => heard(IsDone(answer) && answer is NetworkManager.ResAcceptList { accept_list: { } list } ? [.. list.Keys] : null));
}
