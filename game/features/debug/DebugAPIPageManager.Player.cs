using System.Collections;
using Net;
using static GameConfig;
using static TransitMode;

/// <summary>Changes the player's items, rank, list sizes and lessons.</summary>
public partial class DebugAPIPageManager
{
    private const uint MostJewels = 9999, MostCoins = 99999999, MostFriendPoints = 999, ListStep = 5;

    private const string NothingToGive = "追加できるものがありません";

    private PresentItemType itemType;

    /// <summary>Whether the selected items go into the gift box instead of directly to the player.</summary>
    public bool isForPresentBox { get; private set; }

    private IEnumerable<DebugRow> PlayerRows() =>
    [
        new("アイテム所持数更新", OnClickModItem), To(Debug_StaminaInput), To(Debug_PlayerRankInput), To(Debug_AddExpInput), To(Debug_ListExtendSelect),
        new("生年月日リセット", OnClickPlayerBitthDayReset), new("忍ランク・両・忍宝石を最大に設定", OnClickMaximizePlayerData),
    ];

    private void OnClickStaminaInputOK(uint[] numbers) => nm.ModStamina(numbers[0], Report("スタミナを更新しました", "スタミナ更新に失敗しました", Debug_PlayerAPI));

    private void OnClickModPlayerRankInputOk(uint[] numbers) =>
        nm.ModPlayerRank(Math.Min(numbers[0], (uint)ed.GetLastRank().rank), Report("忍ランクを更新しました", "忍ランク更新に失敗しました", Debug_PlayerAPI));

    private void OnClickAddPlayerExpInputOk(uint[] numbers) =>
        nm.AddPlayerExp(numbers[0], Report("プレイヤー経験値を加算しました", "プレイヤー経験値加算に失敗しました", Debug_PlayerAPI));

    private void OnClickModLoginCountInputOk(uint[] numbers) =>
        nm.ModLoginCount(numbers[0], numbers[1], Report("ログイン回数を変更しました", "ログイン回数変更に失敗しました", Debug_SystemAPI));

    private void OnClickPlayerBitthDayReset() =>
        OpenCommonDialog("生年月日をリセットします\nよろしいですか？", static () => OpenConfirmDialog("生年月日をリセットしました", ed.userInfo.ResetBirthDay));

    // ---- items --------------------------------------------------------------------------------------------------

    private void OnClickModItem() => ChooseItem(isForPresentBox: false);

    private void OnClickAddBox() => ChooseItem(isForPresentBox: true);

    private void ChooseItem(bool isForPresentBox)
    {
        this.isForPresentBox = isForPresentBox;
        sm.Go(Debug_ModItemSelect);
    }

    private IEnumerable<DebugRow> ItemRows()
    {
        foreach (var type in ItemKind.All.Where(IsOffered).Select(static kind => kind.type).Order())
            yield return type == PresentItemType.Charactor ? new("キャラクター", static () => sm.Go(Debug_AddChara)) : Item(type);
        if (!isForPresentBox) yield return new("最大値", OnClickModItemSelectMax);
    }

    private bool IsOffered(ItemKind kind) => kind.purse != null
        || isForPresentBox && kind.type is PresentItemType.Charactor or PresentItemType.GashaTicket or PresentItemType.Gem_Limited;

    private DebugRow Item(PresentItemType type) => new(ed.GetItemLanguage((uint)type, 0), () =>
    {
        itemType = type;
        sm.Go(Debug_ModItemInput);
    });

    private object CountOfItem() => ed.getPlayerConsumePointUnlimit(itemType, 0);

    private void OnClickModItemInputOK(uint[] numbers)
    {
        if (!isForPresentBox)
        {
            nm.ModItem((uint)itemType, numbers[0], Report("アイテムの所持数を更新しました", "アイテムの所持数更新に失敗しました", Debug_ModItemSelect));
            return;
        }
        // For tickets and event tokens, the player gets every kind that exists.
        (uint ticket, uint gem)[] kinds = itemType switch
        {
            PresentItemType.GashaTicket => [.. nm.startUpData.GetGashaTicketExpireDatas().Select(static ticket => ((uint)ticket.g_ticket_id, 0u))],
            PresentItemType.Gem_Limited => [.. nm.startUpData.m_jewel_limited_open.Values.Select(static gem => (0u, (uint)gem.jewel_limited_id))],
            _ => [(0, 0)],
        };
        ExecAddBox(kinds.Select(kind => new EventInfoData(0, numbers[0], (uint)itemType, kind.ticket,
            kind.gem) { chara_id = 1, chara_level = 1, skill_level = 1, luck = 1 }), Debug_SystemAPI);
    }

    /// <summary>Numbers the gifts and sends them.</summary>
    private void ExecAddBox(IEnumerable<EventInfoData> presents, TransitMode next)
    {
        Play(SE_Type.SE_CANCEL_AUDIO);
        var box = new OrderedDictionary<string, EventInfoData>();
        foreach (var present in presents)
        {
            present.seq = (uint)box.Count + 1;
            box[$"{present.seq}"] = present;
        }
        if (box.Count == 0) OpenConfirmDialog(NothingToGive, () => sm.Go(next));
        else nm.AddBox(box, Report("プレゼントボックスに追加しました", "プレゼントボックス追加に失敗しました", next));
    }

    private void OnClickModItemSelectMax() => OpenCommonDialog(
        $"アイテム数を以下の数値に設定します\n\n・忍石：{MostJewels}\n・両：{MostCoins}\n・フレンドポイント：{MostFriendPoints}\n\nよろしいですか？", () => StartRoutine(ModItemMax()));

    private IEnumerator ModItemMax() => Fill(
        [Set(PresentItemType.Jewel, MostJewels), Set(PresentItemType.Coin, MostCoins), Set(PresentItemType.FriendPoint, MostFriendPoints)],
        Report("アイテム数を更新しました", "アイテム数の更新に失敗しました", Debug_ModItemSelect), Pause);

    private void OnClickMaximizePlayerData() => OpenCommonDialog("忍ランク・両・忍宝石を最大に設定します\nよろしいですか？", () => StartRoutine(MaximizePlayerData()));

    private IEnumerator MaximizePlayerData() => Fill(
        [Set(PresentItemType.Jewel, MostJewels), Set(PresentItemType.Coin, MostCoins),
            static answered => nm.ModPlayerRank((uint)ed.GetLastRank().rank, answered)],
        Report("忍ランク・両・忍宝石を最大に設定しました", "忍ランク・両・忍宝石の設定に失敗しました", Debug_PlayerAPI), Pause);

    private static Action<Action<CommonData>> Set(PresentItemType type, uint count) => answered => nm.ModItem((uint)type, count, answered);

    // ---- sequences of requests ----------------------------------------------------------------------------------

    /// <summary>The delay between automatic requests, in seconds.</summary>
    private const float Pause = 1;

    /// <summary>Sends one request after another, until one fails. The last answer is reported.</summary>
    private static IEnumerator Fill(Action<Action<CommonData>>[] calls, Action<CommonData> report, float pause = 0)
    {
        CommonData answer = null;
        foreach (var call in calls)
        {
            yield return Wait(call, result => answer = result);
            if (!IsDone(answer)) break;
            if (pause > 0) yield return new WaitSeconds(pause);
        }
        report(answer);
    }

    private static IEnumerator Wait(Action<Action<CommonData>> call, Action<CommonData> answered)
    {
        bool isWaiting = true;
        call(answer =>
        {
            answered?.Invoke(answer);
            isWaiting = false;
        });
        while (isWaiting) yield return null;
    }

    // ---- list sizes ---------------------------------------------------------------------------------------------

    private string extendedList;

    private IEnumerable<DebugRow> ListRows() =>
    [
        new("キャラクターリスト", OnClickExtendCharaList), new("フレンドリスト", OnClickExtendFriendList),
    ];

    private void OnClickExtendCharaList() => ExecuteExtend("キャラクターリスト", ed.getCharaListAddLimit, nm.ShopCharaList);

    private void OnClickExtendFriendList() => ExecuteExtend("フレンドリスト", ed.getFriendListAddLimit, nm.ShopFriendList);

    /// <summary>Extends the list as far as possible. The player first gets the jewels for it.</summary>
    private void ExecuteExtend(string list, uint limit, Action<Action<CommonData>, uint> buy)
    {
        uint steps = limit / ListStep;
        if (steps == 0) OpenConfirmDialog($"{list}は\nこれ以上拡張できません");
        else
        {
            extendedList = list;
            sm.Go(Debug_ListExtending);
            nm.ModItem((uint)PresentItemType.Jewel, ed.getPlayerJewel + steps, answer =>
            {
                if (IsDone(answer)) buy(Report($"{list}を拡張しました", $"{list}の拡張に失敗しました", Debug_ListExtendSelect), steps);
                else Report("", "忍石の所持数更新に失敗しました", Debug_ListExtendSelect)(answer);
            });
        }
    }

    // ---- lessons ------------------------------------------------------------------------------------------------

    private IEnumerable<DebugRow> LessonRows() =>
    [
        new("チュートリアル開始", OnClickTutoriaStart), new("ガシャから", OnClickTutoriaGasha), new("プレゼントから", OnClickTutoriaPresent),
        new("チュートリアル終了", OnClickTutoriaEnd),
    ];

    /// <summary>Deletes the account, since the new one also starts with the tutorial.</summary>
    private static void OnClickTutoriaStart() => OpenCommonDialog(AccountWarning,
        static () => nm.ModTutorial((uint)TutorialProgress.Start, static _ => DeleteAccount(LessonsMoved, LessonsStay, Debug_PvPAPI)));

    private void OnClickTutoriaGasha() => Teach(static answered => nm.ModTutorial((uint)TutorialProgress.Evolve, answered), Set(PresentItemType.Jewel, 5));

    /// <summary>The tutorial then trains and evolves the second unit in the list, which may be impossible unless the units are those of a new player.</summary>
    private void OnClickTutoriaPresent() => OpenCommonDialog("キャラクターが初期状態でないと\nチュートリアルを完了できません\nよろしいですか？",
        () => Teach(static answered => nm.ModTutorial((uint)TutorialProgress.Mission2, answered)));

    private void OnClickTutoriaEnd() => Teach(static answered => nm.ModTutorial((uint)TutorialProgress.Gasha, answered));

    private const string LessonsMoved = "チュートリアルの進行を更新しました\nタイトルへ戻ります", LessonsStay = "チュートリアルの進行更新に失敗しました";

    private void Teach(params Action<Action<CommonData>>[] calls) => StartRoutine(Fill(calls, static answer =>
    {
        if (IsDone(answer)) OpenConfirmDialog(LessonsMoved, Restart);
        else OpenConfirmDialog(LessonsStay, static () => sm.Go(Debug_PvPAPI));
    }));
}
