using static TransitMode;

/// <summary>The account, and what this device has stored about what the player has already seen.</summary>
public partial class DebugAPIPageManager
{
    private const string AccountWarning = "プレイヤーアカウントを削除します\n今までのプレイデータは失われます\nよろしいですか？";

    private IEnumerable<DebugRow> SystemRows() =>
    [
        .. Menu(ed.playerParamInfo.getdebugSystemDataList,
            OnClickDelplayer, OnClickAddBox, static () => sm.Go(Debug_TutorialInput), static () => sm.Go(Debug_ModLoginInput),
            OnClickResetDescriptionData, OnClickResetBeginnerAchievementData, OnClickResetStartAchievementRankData, OnClickResetRuleViewData,
            OnClickEventStoryDemoClear, OnClickResetNewsData, OnClickResetPurchaseAPIDebugModeON, OnClickResetPurchaseAPIDebugModeOFF,
            OnClickResetBeginnerSignScrollStageId, OnClickResetGDPRLastAgreement, OnClickResetSawAchievement,
            static () => sm.Go(Debug_DialogWindow), static () => sm.Go(Debug_BeginnerAchievementUpdate), static () => sm.Go(Debug_UserDetailView)),
        To(Debug_BeginnerPanelMissionUpdate), To(Debug_UserInfoDataViewer),
        new("ログ", ShowLog), new("サウンド", () => SoundTestPlay.Show(menuList)), new("ムービー", Get<MovieTestPlay>().Show),
        new("GDPR同意ページ", static () => sm.Go(Title_GDPRAgreementConfirm)), // players are only asked from a date in the future
        new("初心者トライアル進捗再設定", OnClickResetBeginnerAchievement),
        new("クラス・レベルリセットダイアログ閲覧データリセット", OnClickResetBrowseDialogData),
        new("初心者パネルミッション初回閲覧データリセット", OnClickResetBeginnerPanelMissionData),
        new("ターンウォルド頂上決戦遷移確認閲覧データリセット", OnClickResetCanChallengeLeagueData),
        new("特効期間終了予告ダイアログ閲覧データリセット", OnClickResetEndTokkouNoticeData),
        new("有効期限ダイアログ(ガシャチケット)閲覧データリセット", OnClickResetAlertGashaTicket),
        new("有効期限ダイアログ(限定タヴォレンコイン)閲覧データリセット", OnClickResetAlertGemLimited),
        new("幻影情報ダイアログ初回閲覧データリセット", OnClickResetPhantomInfoDialogData),
    ];

    private static IEnumerable<DebugRow> UserInfoRows() =>
    [
        To(Debug_DescriptionCount), To(Debug_DescriptionNewsCount), To(Debug_DescriptionDateLast), To(Debug_NewChara),
        To(Debug_NewFriend) with { click = LoadFriendList },
    ];

    private static void LoadFriendList() => nm.FriendList(static answer =>
    {
        if (NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) sm.Go(Debug_NewFriend);
    });

    /// <summary>The latest line comes first. Saved lines can be read in a later run.</summary>
    private void ShowLog()
    {
        menuList.Show([
            new("保存", static () =>
            {
                DebugLog.Save();
                OpenConfirmDialog("ログを保存しました");
            }),
            new("保存したログを表示", () =>
            {
                DebugLog.Load();
                ShowLog();
            }),
            .. DebugLog.texts.AsEnumerable().Reverse().Select(static text => new DebugRow(text.Split('\n')[0], () => OpenConfirmDialog(text))),
        ]);
    }

    // ---- what this device has stored ----------------------------------------------------------------------------

    private static void OnClickResetDescriptionData() =>
        Forget("機能説明閲覧データを\n全て破棄します", "機能説明閲覧データを破棄しました", ed.userInfo.ResetPlayDescriptionNo);

    private static void OnClickResetBeginnerAchievementData() =>
        Forget("初心者忍トライアル初回閲覧データを\n破棄します", "初心者忍トライアル初回閲覧データを破棄しました", ed.ResetBeginnerAchievement);

    private static void OnClickResetStartAchievementRankData() =>
        Forget("忍ランク値チェックデータを\n破棄します", "忍ランク値チェックデータを破棄しました", ed.ResetStartAchievementRank, restarts: true);

    private static void OnClickResetRuleViewData() =>
        Forget("利用規約閲覧データを\nリセットします", "利用規約閲覧データをリセットしました", ed.ResetRuleViewData, restarts: true);

    private static void OnClickEventStoryDemoClear() => OpenCommonDialog("イベントストーリーデモ閲覧データをリセットします。\nよろしいですか？", static () =>
    {
        ed.userInfo.ClearPlayedEventDemo();
        OpenConfirmDialog("リセットしました");
    }, static () => OpenConfirmDialog("リセットに失敗しました"));

    private static void OnClickResetNewsData() =>
        Forget("お知らせ訴求閲覧データを\n全て破棄します", "お知らせ訴求閲覧データを破棄しました", ed.userInfo.ResetPlayNewsNo);

    private static void OnClickResetBeginnerSignScrollStageId() =>
        Forget("初心者マークスクロール閲覧データを\nリセットします", "初心者マークスクロール閲覧データをリセットしました", ed.userInfo.DeleteBeginnerSignScrollStageId);

    private static void OnClickResetGDPRLastAgreement() =>
        Forget("GDPR最終同意時刻を\nリセットします", "GDPR最終同意時刻をリセットしました", ed.ResetGDPRLastAgreement, restarts: true);

    private static void OnClickResetSawAchievement() => Forget("忍トライアルNEWフラグをリセットします", "忍トライアルNEWフラグをリセットしました", ed.ResetSawAchievement);

    private static void OnClickResetBeginnerAchievement() =>
        Forget("初心者トライアル進捗を\n再設定します", "初心者トライアル進捗を再設定しました", static () => { }, restarts: true);

    private static void OnClickResetBrowseDialogData() => Forget("クラス・レベルリセットダイアログ\n閲覧データをリセットします",
        "クラス・レベルリセットダイアログ\n閲覧データをリセットしました", ed.userInfo.DebugResetBrowseDialogData, restarts: true);

    private static void OnClickResetBeginnerPanelMissionData() => Forget("初心者パネルミッション初回閲覧データを\n破棄します",
        "初心者パネルミッション初回閲覧データを破棄しました", ed.ResetSawBeginnerPanelMission);

    private static void OnClickResetCanChallengeLeagueData() => Forget("ターンウォルド頂上決戦遷移確認閲覧データを\n破棄します",
        "ターンウォルド頂上決戦遷移確認閲覧データを破棄しました", ed.ResetSawCanChallengeLeagueDialog);

    private static void OnClickResetEndTokkouNoticeData() => Forget("特効期間終了予告ダイアログ\n閲覧データをリセットします",
        "特効期間終了予告ダイアログ\n閲覧データをリセットしました", ed.userInfo.DebugResetEndTokkouNotice, restarts: true);

    private static void OnClickResetAlertGashaTicket() => Forget("有効期限ダイアログ(ガシャチケット)\n閲覧データをリセットします",
        "有効期限ダイアログ(ガシャチケット)\n閲覧データをリセットしました", ed.userInfo.DebugResetAlertGashaTicketDate);

    private static void OnClickResetAlertGemLimited() => Forget("有効期限ダイアログ(限定タヴォレンコイン)\n閲覧データをリセットします",
        "有効期限ダイアログ(限定タヴォレンコイン)\n閲覧データをリセットしました", ed.userInfo.DebugResetAlertGemLimitedDate);

    private static void OnClickResetPhantomInfoDialogData() => Forget("幻影情報ダイアログ\n初回閲覧データをリセットします",
        "幻影情報ダイアログ\n初回閲覧データをリセットしました", ed.userInfo.DebugResetPhantomInfoDialogData);

    /// <param name="restarts">Whether to restart the game, so that data is read again that is only read at the start.</param>
    private static void Forget(string question, string done, Action reset, bool restarts = false) => OpenCommonDialog($"{question}\nよろしいですか？", () =>
    {
        reset();
        OpenConfirmDialog(done + (restarts ? "\nタイトルへ戻ります" : ""), restarts ? Restart : null);
    });

    // ---- the account --------------------------------------------------------------------------------------------

    private void OnClickResetPurchaseAPIDebugModeON() => SwitchPurchases(1, "ON");

    private void OnClickResetPurchaseAPIDebugModeOFF() => SwitchPurchases(0, "OFF");

    /// <summary>The server only stores the setting, since it doesn't use any store.</summary>
    private void SwitchPurchases(byte flag, string state) => OpenCommonDialog($"課金APIデバッグモードを\n「{state}」にします\nよろしいですか？",
        () => nm.ModShopiOSVerify511(flag, Report($"課金APIデバッグモードを「{state}」にしました\nこのゲームのサーバーはストアに問い合わせないため\n動作は変わりません",
            "エラーが発生しました", Debug_SystemAPI, Debug_PlayerAPI)));

    private static void OnClickDelplayer() =>
        OpenCommonDialog(AccountWarning, static () => DeleteAccount("アカウントを削除しました\n再起動します", "アカウント削除に失敗しました", Debug_SystemAPI));

    private static void DeleteAccount(string done, string failed, TransitMode afterFailure) => nm.DelPlayer(answer =>
    {
        if (!IsDone(answer))
        {
            OpenConfirmDialog(failed, () => sm.Go(afterFailure));
            return;
        }
        ed.userInfo.ResetAccountData();
        ed.userInfo.Reset();
        OpenConfirmDialog(done, Restart);
    });
}
