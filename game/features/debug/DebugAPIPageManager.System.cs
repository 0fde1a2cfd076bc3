using static TransitMode;

/// <summary>The account, and what this device remembers of what the player has seen.</summary>
public partial class DebugAPIPageManager
{
    private const string AccountWarning = "プレイヤーアカウントを削除します\n今までのプレイデータは失われます\nよろしいですか？";

    private IEnumerable<DebugRow> SystemRows() =>
    [
        new("アカウント削除", () => Ask(AccountWarning, DeleteAccount)), new("プレゼントボックス追加", () => ChooseItem(true)), To(Debug_TutorialInput), To(Debug_ModLoginInput),
        To(Debug_DialogWindow), To(Debug_UserDetailView), To(Debug_UserInfoDataViewer), To(Debug_BeginnerAchievementUpdate),
        To(Debug_BeginnerPanelMissionUpdate),
        new("ログ", ShowLog), new("サウンド", ShowSounds), new("ムービー", ShowMovies),
        Forget("機能説明閲覧データ", ed.userInfo.ResetPlayDescriptionNo, "全て破棄"),
        Forget("初心者忍トライアル初回閲覧データ", ed.ResetBeginnerAchievement, "破棄"),
        Forget("忍ランク値チェックデータ", ed.ResetStartAchievementRank, "破棄", restarts: true),
        Forget("利用規約閲覧データ", ed.ResetRuleViewData, restarts: true),
        Forget("イベントストーリーデモ閲覧データ", ed.userInfo.ClearPlayedEventDemo),
        Forget("お知らせ訴求閲覧データ", ed.userInfo.ResetPlayNewsNo, "全て破棄"),
        new("課金APIデバッグモードON", () => SwitchPurchases(1, "ON")), new("課金APIデバッグモードOFF", () => SwitchPurchases(0, "OFF")),
        Forget("初心者マークスクロール閲覧データ", ed.userInfo.DeleteBeginnerSignScrollStageId),
        Forget("GDPR最終同意時刻", ed.ResetGDPRLastAgreement, restarts: true),
        new("GDPR同意ページ", static () => sm.Go(Title_GDPRAgreementConfirm)), // players are asked from a day on that hasn't come
        Forget("忍トライアルNEWフラグ", ed.ResetSawAchievement),
        Forget("クラス・レベルリセットダイアログ閲覧データ", ed.userInfo.DebugResetBrowseDialogData, restarts: true),
        Forget("初心者パネルミッション初回閲覧データ", ed.ResetSawBeginnerPanelMission, "破棄"),
        Forget("ターンウォルド頂上決戦遷移確認閲覧データ", ed.ResetSawCanChallengeLeagueDialog, "破棄"),
        Forget("特効期間終了予告ダイアログ閲覧データ", ed.userInfo.DebugResetEndTokkouNotice, restarts: true),
        Forget("有効期限ダイアログ(ガシャチケット)閲覧データ", ed.userInfo.DebugResetAlertGashaTicketDate),
        Forget("有効期限ダイアログ(限定タヴォレンコイン)閲覧データ", ed.userInfo.DebugResetAlertGemLimitedDate),
        Forget("幻影情報ダイアログ初回閲覧データ", ed.userInfo.DebugResetPhantomInfoDialogData),
    ];

    /// <summary>The newest line comes first. What is saved can be read in a later run.</summary>
    private void ShowLog()
    {
        menuList.Show([
            new("保存", static () =>
            {
                DebugLog.Save();
                Tell("ログを保存しました");
            }),
            new("保存したログを表示", () =>
            {
                DebugLog.Load();
                ShowLog();
            }),
            .. DebugLog.texts.AsEnumerable().Reverse().Select(static text => new DebugRow(text.Split('\n')[0], () => Tell(text))),
        ]);
    }

    /// <param name="restarts">What was read at the start is read again.</param>
    private static DebugRow Forget(string what, Action reset, string verb = "リセット", bool restarts = false) =>
        new($"{what}リセット", () => Ask($"{what}を\n{verb}します\nよろしいですか？", () =>
        {
            if (ed.userInfo.playerData == null) Tell("リセットに失敗しました");
            else
            {
                reset();
                Tell($"{what}を{verb}しました" + (restarts ? "\nタイトルへ戻ります" : ""), restarts ? Restart : null);
            }
        }));

    /// <summary>The server only takes note: it asks no store.</summary>
    private void SwitchPurchases(byte flag, string state) => Ask($"課金APIデバッグモードを\n「{state}」にします\nよろしいですか？",
        () => nm.ModShopiOSVerify511(flag, Report($"課金APIデバッグモードを「{state}」と伝えました\nこのゲームのサーバーはストアに問い合わせないため\n動作は変わりません", "エラーが発生しました", Debug_SystemAPI)));

    private static void DeleteAccount() => nm.DelPlayer(static answer =>
    {
        if (!IsDone(answer))
        {
            Tell("アカウント削除に失敗しました");
            return;
        }
        ed.userInfo.ResetAccountData();
        ed.userInfo.Reset();
        Tell("アカウントを削除しました\n再起動します", Restart);
    });
}
