using System.Collections;
using Net;
using static CommonManager;
using static TransitMode;

/// <summary>Opens windows that are rarely seen in the game.</summary>
public partial class DebugAPIPageManager
{
    private IEnumerable<DebugRow> DialogRows() =>
    [
        new("抽選券報酬ダイアログ", static () =>
        {
            if (ed.GetLotteryWinMessage(true) is { Length: > 0 } message) tutorial.DebugOpenLotteryWinDisplay(message);
            else OpenConfirmDialog("当選した抽選券がありません");
        }),
        new("フレームダイアログ", static () => sm.Go(Debug_FrameDialogSelect)),
        new("称号リセットダイアログ", static () => cm.OpenLeagueResetWindow(0, FirstRealTitle, static () => { })),
        Notice("シーズン開始ダイアログ", ConfirmDialogType.ReturnHomeForChangeSeason), Notice("期間更新ダイアログ", ConfirmDialogType.UpdateSeason),
        Notice("アプリ再起動期間更新ダイアログ", ConfirmDialogType.UpdateSeason_AppStart),
        Description("アドバイスダイアログ", 48), Description("ヴォスレルリーグ参加権獲得ダイアログ", 98), Description("ヴォスレルリーグ参加権未獲得ダイアログ", 97),
        Description("リーグ予選", 101), Description("エキシビション", 102), Description("決勝(参加)", 103), Description("決勝(不参加)", 104),
        Description("決勝シーズン(参加)", 105), Description("決勝シーズン(不参加)", 106), Description("アカデミーリーグ", 107),
        Notice("特効期間終了ダイアログ", ConfirmDialogType.EndTokkouTerm),
        new("限定タヴォレンコイン期限", static () => Warn(ed.getReleaseGemLimitedOpenList, tutorial.OpenLimitedGemMessage, "配信されている限定タヴォレンコインがありません")),
        new("ガシャチケット期限",
            static () => Warn([.. nm.startUpData.GetGashaTicketExpireDatas().Select(static ticket => (uint)ticket.g_ticket_id)],
                tutorial.OpenLimitedGashaTicketMessage,
            "配信されているガシャチケットがありません")),
        new("特効終了予告", static () => ed.OpenEndTokkouNoticeDialog()),
        new("空アイコン表示確認", static () => cm.OpenPaymentDialog(ExternalData.PaymentItemType.Purchase_Bonus, "空アイコン表示確認", [new BoxData()], static () => { })),
        new("スクロールウィンドウ", static () => cm.CommonScrollWindowOpen(LongText, "お知らせ", null, isDefaultTitle: true)),
        new("スクロールウィンドウ(本文見出し)", static () => cm.CommonScrollWindowOpen(LongText, "お知らせ", null, isDefaultTitle: false)),
        new("スクロールウィンドウ(枠外見出し)", static () => cm.CommonScrollWindowWithTitleBoxOpen(LongText, "お知らせ", null)),
        new("スクロールダイアログ", static () => cm.OpenNotificationDialog(LongNotice, "scroll", static close => close(), static close => close())),
        new("スクロールダイアログ(OKのみ)", static () => cm.OpenNotificationConfirmDialog(LongNotice, "scroll", static close => close())),
        new("ヘルプ記事", static () => cm.OpenHelpPageDialog(0, 0)),
        new("ヘルプ記事(共通ウィンドウ)", static () => cm.pageManager.pageOtherMenuHelpDescription.Open(ed.GetHelpMainDataList()[0].m_subDirectory[0], cm.CloseDialog)),
        new("成長案内(進化)", static () => cm.pageManager.pageCharaNextStepWindow.Open(CommonPageManager.NextStepWindowType.Evolve, ed.getCurrentTeamLeaderData)),
        new("成長案内(進化か限界突破)",
            static () => cm.pageManager.pageCharaNextStepWindow.Open(CommonPageManager.NextStepWindowType.EvolveExceed,
                ed.getCurrentTeamLeaderData)),
        new("ルームID入力", static () => cm.pageManager.OpenRoomIDSetting(static _ => { })),
        new("ルームID入力(OKのみ)", static () => cm.pageManager.pageRoomIDInputWindow.Open("system_403", "", "system_78", InputFilter.Digits,
            RoomSettingData.ROOM_ID_LENGTH_MAX, static _ => { }, null)),
        new("仲間上限ダイアログ", static () => cm.OpenCharaListFullDialog(static () => { }, static () => { }, static () => { }, cm.CloseDialog)),
    ];

    private static string LongText => ed.GetAgreementData();

    private static DialogData LongNotice => new() { header = "お知らせ", body = LongText };

    private static DebugRow Notice(string name, ConfirmDialogType kind) => new(name, () => cm.OpenConfirmDialog(kind, static close => close()));

    private static DebugRow Description(string name, int id) =>
        new(name, () => tutorial.OpenDescriptionDialog(id, null), () => HasText(id) ? "" : "なし") { isOff = () => !HasText(id) };

    private static bool HasText(int id) => ed.descriptionDisplayDataList.Exists(text => text.id == id);

    private static void Warn(List<uint> ids, Action<List<uint>> open, string nothing)
    {
        if (ids.Count > 0) open(ids);
        else OpenConfirmDialog($"{nothing}\n管理ツールの設定をご確認ください");
    }

    /// <summary>The player only has the frame while the window is created.</summary>
    private static IEnumerable<DebugRow> FrameRows() => GameConfig.leagueRankingFrameNameList.Select(static frame => new DebugRow(ed.GetLanguageData(frame.Value), () =>
    {
        var record = ed.userInfo.playerData;
        var worn = record.rtpvp2_frame_id;
        record.rtpvp2_frame_id = (ushort)frame.Key;
        cm.OpenChangeFrameInfoWindow(new RtPvP2FrameInfoData { ranking = frame.Key, frame_id = (byte)frame.Key }, static () => { });
        record.rtpvp2_frame_id = worn;
    }));

    // ---- checks -------------------------------------------------------------------------------------------------

    /// <summary>All bonds of all units, with the texts of their notices.</summary>
    private static IEnumerable<DebugRow> ConnectRows() => ed.teamUnits.Values.SelectMany(static unit => unit.connectSkills.TakeWhile(static id => id != 0).Select(id =>
        new DebugRow(new BattleScript.ConnectBuff(null, ed.GetConnectSkillData(id)).getLabel, value: () => $"{unit.id}") { unit = unit.id }));

    private const string STR_NOT_SET = "[ff0000]お知らせURL未設定[-]";

    /// <summary>Banners whose page doesn't respond are grey. The pages are checked one after another.</summary>
    private IEnumerable<DebugRow> BannerRows()
    {
        var states = ed.GetDivisionBannsers(GameConfig.BannerType.Home)
            .Where(static banner => !string.IsNullOrEmpty(banner.url) && ed.banners.IsCache(banner.banner_id)).ToDictionary(static banner => banner, static _ => "…");
        StartRoutine(RequestConnect(states));
        return states.Keys.Select(banner => new DebugRow(banner.url,
            value: () => states[banner]) { picture = () => ed.banners[banner.banner_id], isOff = () => states[banner] == STR_NOT_SET });
    }

    private IEnumerator RequestConnect(Dictionary<BannerData, string> states)
    {
        foreach (var banner in states.Keys.ToList())
        {
            int? code = null;
            HttpConnect.instance.GETHSC(WebviewPageManager.AddressOf(banner.url.Contains(".html") ? banner.url
                : $"{banner.url}.html?news_division=0"), status =>
            {
                DebugLog.Log($"return code : {status}");
                code = status;
            }, error =>
            {
                DebugLog.Log($"failed return : {error}");
                code = 0;
            });
            while (code == null) yield return null;
            if (transitMode != Debug_CheckBannerURL) yield break;
            states[banner] = code == 200 ? "✓" : STR_NOT_SET;
            menuList.UpdateListState();
        }
    }
}
