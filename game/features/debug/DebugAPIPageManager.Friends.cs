using System.Collections;
using Net;
using static TransitMode;

/// <summary>Friends who don't exist.</summary>
public partial class DebugAPIPageManager
{
    private IEnumerable<DebugRow> FriendRows() =>
    [
        new("承認待ちダミーフレンド追加", () => nm.AddFriendRequest(Report("承認待ちダミーフレンドを追加しました", "承認待ちダミーフレンド追加に失敗しました", Debug_FriendAPI))),
        .. new[] { 1, 3, 5, 10 }.Select(count => new DebugRow($"ダミーフレンドを{count}人追加", () => StartRoutine(AutoAddFriends(count)))),
    ];

    /// <summary>Lets so many strangers ask, and accepts them. Whoever has asked before goes on waiting.</summary>
    private static IEnumerator AutoAddFriends(int friendNum)
    {
        Play(AudioManager.SE_Type.SE_SELECT);
        var waitedBefore = new HashSet<string>();
        yield return List(waitedBefore);
        for (int i = 0; i < friendNum; i++) yield return Wait(nm.AddFriendRequest, null);
        var waiting = new HashSet<string>();
        yield return List(waiting);
        waiting.ExceptWith(waitedBefore);
        int accepted = 0;
        foreach (string id in waiting) yield return Wait(answered => nm.Accept(ulong.Parse(id), answered), answer => accepted += IsDone(answer) ? 1 : 0);
        string rest = accepted < waiting.Count ? $"\n{waiting.Count - accepted}件のフレンド申請の自動承認が未完了です" : "";
        Tell($"ダミーフレンドを{accepted}人追加しました{rest}");
    }

    private static IEnumerator List(HashSet<string> waiting) =>
        Wait(nm.AcceptList, answer => waiting.UnionWith((answer as NetworkManager.ResAcceptList)?.accept_list.Keys ?? Enumerable.Empty<string>()));
}
