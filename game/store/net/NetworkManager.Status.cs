using Net;
using static DadododAchievementsAsset;
using static NetworkManager.ResponseType;
using Notice = CommonManager.ConfirmDialogType;

/// <summary>Converts the status of an answer to a result, and shows the player the notice that belongs to it.</summary>
public partial class NetworkManager
{
    /// <summary>Whether the last answer has closed the game for maintenance.</summary>
    public bool isMaintenance;

    /// <summary>Whether there are new tables or bundles, for which the game has to restart.</summary>
    public bool is_update_main_revision, is_update_assetbundle_revision;

    private sealed record Outcome(ResponseType type, Notice dialog = Notice.None, Action then = null, bool isMaintenance = false);

    public ResponseType IsRequestOK(CommonData data, Action authCallback, bool is_update_revision) =>
        IsRequestAction(data, authCallback, null, is_update_revision);

    public ResponseType IsRequestOK(CommonData data, Action authCallback, Action exitSceneCallback, bool is_update_revision) =>
        IsRequestAction(data, authCallback, exitSceneCallback, is_update_revision);

    /// <param name="retryCallback">Repeats the request. If null, the game restarts instead, since nothing else would continue it.</param>
    /// <param name="exitSceneCallback">Called before the game restarts.</param>
    /// <param name="is_update_revision">Whether the notice about new tables is shown at once, not with the next scene.</param>
    public ResponseType IsRequestAction(CommonData data, Action retryCallback, Action exitSceneCallback = null,
        bool is_update_revision = false, ResponseWindowAction _windowAction = ResponseWindowAction.Dialog, bool _isAuth = false)
    {
        if (data == null) return prevResponseType = NetworkError;
        SetResCommonData(data);
        SetServerTime(data);
        var outcome = Judge((StatusCode)data.status_code);
        if (UpdateRevision(data) && is_update_revision && IsRevisionUpdateScene())
            outcome = new(GameDataUpdate, Notice.GameDataUpdate, BeginAnew, true);
        isMaintenance = outcome.isMaintenance;
        Show();
        return prevResponseType = outcome.type;

        Outcome Judge(StatusCode status) => status switch
        {
            StatusCode.OK => new(Success),
            StatusCode.BadRequest => new(NetworkError, Notice.BadRequest, retryCallback ?? BeginAnew),
            StatusCode.Forbidden => new(NetworkError, Notice.Forbidden, BeginAnew),
            StatusCode.Conflict => new(GameDataUpdate, Notice.GameDataUpdate, BeginAnew, true),
            StatusCode.ChangeAppleJudgeEnv => new(ResponseType.Judge),
            StatusCode.SuspendedAccount when _windowAction != ResponseWindowAction.Dialog =>
                new(NetworkError, Notice.SuspendedAccount, null, true),
            StatusCode.SuspendedAccount => new(NetworkError, Notice.SuspendedAccount, Services.device.Quit, true),
            StatusCode.RequiredNewestVersion => new(NetworkError, Notice.VersionUp, OpenStore),
            StatusCode.RequiredPlayerInfo when IsPlayerRegistScene() => new(ResourceError),
            StatusCode.RequiredPlayerInfo => new(GameDataUpdate, Notice.GameDataUpdate, BeginAnew, true),
            StatusCode.Unauthorized => new(ResponseType.Auth),
            StatusCode.TransferDenyInTutorial => new(GameDataUpdate, Notice.TransferDenyInTutorial, BeginAnew, true),
            StatusCode.ServerDown => new(ServerDown, Notice.GameDataUpdate, BeginAnew),
            StatusCode.ServiceUnavailable => new(Maintenance, Notice.Maintenance, BeginAnew, true),
            StatusCode.ServiceUnavailableTransfer or StatusCode.ServiceUnavailableMissionMulti or StatusCode.ServiceUnavailableShopPurchase
                or StatusCode.ServiceUnavailableShopJewel => new(Maintenance, Notice.Maintenance, BeginAnew),
            StatusCode.MasterSettingIsNotEnough => new(IsNotEnough),
            _ => new(ResourceError),
        };

        void Show()
        {
            bool isBoot = Scenes.IsLoaded(nameof(SceneList.SceneBoot));
            switch (outcome.type)
            {
                case GameDataUpdate when _windowAction == ResponseWindowAction.isRetry:
                    retryCallback?.Invoke();
                    break;
                case GameDataUpdate when _windowAction == ResponseWindowAction.Through:
                case Maintenance when isBoot:
                    break;
                case Maintenance when outcome.isMaintenance:
                    overlay?.OpenMaintenanceDialog(data.dialog_message, outcome.then);
                    break;
                case ServerDown:
                    ed.SetLocalPlayMode(true);
                    if (!_isAuth && !isBoot) overlay?.OpenConfirmDialog(outcome.dialog, outcome.then);
                    break;
                default:
                    if (outcome.dialog != Notice.None) overlay?.OpenConfirmDialog(outcome.dialog, outcome.then);
                    break;
            }
        }

        void BeginAnew()
        {
            exitSceneCallback?.Invoke();
            LoadBoot();
        }
    }

    /// <summary>Handles the first answer of a run. Its revisions are accepted at once, and errors are shown by the boot's own page.</summary>
    public ResponseType IsStartUpRequestOK(CommonData data, Action authCallback) => prevResponseType = IsStartUpRequestAction(data, authCallback);

    private ResponseType IsStartUpRequestAction(CommonData data, Action retryCallback)
    {
        if (data == null) return NetworkError;
        SetServerTime(data);
        if (data is ResStartUp { status_code: (int)StatusCode.OK } start && !VersionUtility.CompareTo(appVersion, start.app_version, VersionUtility.Parts))
            (data.status_code, data.dialog_message) = ((int)StatusCode.ServiceUnavailable,
                new() { header = ed.GetLanguageData("boot_failed"), body = ed.GetLanguageData("boot_old_server") });
        var status = (StatusCode)data.status_code;
        isMaintenance = status == StatusCode.ServiceUnavailable;
        if (data.main_revision != 0) main_revision = data.main_revision;
        if (data.assetbundle_revision != 0) assetbundle_revision = data.assetbundle_revision;
        ResetUpdateRevision();
        Action then = status switch
        {
            StatusCode.BadRequest => retryCallback,
            StatusCode.RequiredNewestVersion => OpenStore,
            StatusCode.Forbidden or StatusCode.InternalServerError or StatusCode.ServiceUnavailable => RetryBoot,
            _ => null,
        };
        if (then != null) overlay?.OpenBootError(status, then);
        return status switch
        {
            StatusCode.OK => Success,
            StatusCode.NotFound => ServerDown,
            StatusCode.ChangeAppleJudgeEnv => Judge,
            StatusCode.ServiceUnavailable => Maintenance,
            _ => ResourceError,
        };
    }

    /// <summary>Handles the answer with the album, which the title also requests when there may be no player yet.</summary>
    public ResponseType IsCharaBookRequestOk(CommonData data, Action authCallback, bool is_update_revision) =>
        (StatusCode)(data?.status_code ?? 0) is StatusCode.RequiredPlayerInfo or StatusCode.TutorialNotFinished or StatusCode.ServerDown
            ? IsCharaBookRequestAction(data) : IsRequestOK(data, authCallback, is_update_revision);

    private ResponseType IsCharaBookRequestAction(CommonData data)
    {
        SetResCommonData(data);
        SetServerTime(data);
        isMaintenance = false;
        if (data.status_code == (int)StatusCode.ServerDown) return prevResponseType = ServerDown;
        overlay?.OpenConfirmDialog(Notice.TutorialNotFinished, null);
        return prevResponseType = GameDataUpdate;
    }

    /// <summary>
    /// Stores the tasks that this request has completed. The answer's badge counts are only valid if there are any, and only for their categories.
    /// </summary>
    public void SetResCommonData(CommonData data)
    {
        var ids = data.achievement_id_list;
        if (ids == null || ids.Count == 0) return;
        ed.userInfo.AddNewBeginner(ids);
        ed.userInfo.AddGetAchievements(ids.ConvertAll(id => new AchievementKeyData(id, AchievementData.daily_date_default)));
        overlay?.AnnounceAchievements(ids);
        foreach (uint id in ids)
        {
            ed.SetAchieved(id);
            bool isPanel = ed.GetAchievementCategory(id) is AchievementsCategory.Panel or AchievementsCategory.Panel2
                or AchievementsCategory.Panel3 or AchievementsCategory.Panel4 or AchievementsCategory.BeginnerPanel;
            if (isPanel) panel_badge_count = data.panel_badge_count;
            else achievement_badge_count = data.achievement_badge_count;
        }
    }

    /// <summary>Stores when a battle began.</summary>
    public void SetAPIFinishDate(CommonData data) => ed.userInfo.specialAttackStartTime = data.date;

    // ---- new tables and bundles ---------------------------------------------------------------------------------

    public bool UpdateRevision(CommonData commonData)
    {
        if (commonData.main_revision > 0 && commonData.main_revision != main_revision)
            (main_revision, is_update_main_revision) = (commonData.main_revision, true);
        if (commonData.assetbundle_revision > 0 && commonData.assetbundle_revision != assetbundle_revision)
            (assetbundle_revision, is_update_assetbundle_revision) = (commonData.assetbundle_revision, true);
        return is_update_main_revision || is_update_assetbundle_revision;
    }

    /// <summary>Whether the game should restart now to load new tables or bundles.</summary>
    public bool CheckRevisionUpdate() => (is_update_main_revision || is_update_assetbundle_revision) && IsRevisionUpdateScene();

    public void ResetUpdateRevision() => is_update_main_revision = is_update_assetbundle_revision = false;

    /// <summary>Whether a restart is possible. Battles and the tutorial aren't interrupted.</summary>
    public bool IsRevisionUpdateScene() => !Undisturbed.Any(Scenes.IsLoaded) && !ed.isTutorialOpen;

    public bool IsPlayerRegistScene() => Scenes.IsLoaded(nameof(SceneList.SceneConnect));

    private static readonly string[] Undisturbed =
    [
        nameof(SceneList.SceneBattle), nameof(SceneList.SceneBattleResult), nameof(SceneList.SceneBattleLoader),
        nameof(SceneList.SceneLeagueResult), nameof(SceneList.SceneBoot),
    ];

    /// <summary>Sets the clock to the server's time, if the answer contains it.</summary>
    private static void SetServerTime(CommonData data)
    {
        if (data.date != default) TimeUtility.SetServerTime(data.date);
    }
}

[Offered]
public partial class NetworkManager
{
    public ResponseType prevResponseType { get; private set; }
    public bool IsFailed => prevResponseType != Success || hc.IsFailed;
}
