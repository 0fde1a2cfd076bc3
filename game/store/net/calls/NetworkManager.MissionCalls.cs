using Net;
using static NetworkManager.ResponseType;

/// <summary>Missions, from the choice of a helper to the reward.</summary>
public partial class NetworkManager
{
    public const int MinSupportUpdateTime = 900, MinSupportSelect = 5;

    private int new_support_update_time;

    public ResSupportList supportListData { get; private set; }
    public ResStartSolo startSoloData { get; set; }

    /// <summary>Whether the list of helpers is too old or too short.</summary>
    public bool CheckUpdateSupportList() =>
        !(supportListData?.support_list?.Count >= MinSupportSelect) || IsOlder(new_support_update_time, MinSupportUpdateTime);

    public void UpdateSupportListTime() => new_support_update_time = TimeUtility.GetNowTime();

    public void ResetUpdateSupportListTime() => new_support_update_time = 0;

    public void SupportList(Action<CommonData> _success) => Ask(new SupportListRequestBodyData(), _success, answer =>
    {
        UpdateSupportListTime();
        supportListData = answer;
    });

    // ---- starting a battle --------------------------------------------------------------------------------------

    public void StartSolo(uint _mission_id, ushort[] _camp_mission_ids, ulong _support_player_id, uint _support_chara_id,
        uint _support_chara_level,
        uint _support_skill_level, uint _support_ability_count, uint _support_luck, uint _add_friend_point, Action<CommonData> _success) =>
        Start(new StartSoloRequestBodyData
        {
            mission_id = _mission_id, camp_mission_ids = _camp_mission_ids, support_player_id = _support_player_id,
            support_chara_id = _support_chara_id, support_chara_level = _support_chara_level, support_skill_level = _support_skill_level,
            support_ability_count = _support_ability_count, support_luck = _support_luck, add_friend_point = _add_friend_point,
        }, _success, null, answer =>
        {
            ResetUpdateSupportListTime(); // the same helper isn't offered again
            startSoloData = answer;
            ed.SetMissionPlayMode(ExternalData.MissionPlayMode.Solo); // the player may have looked at a room meanwhile
            ed.battleMode = GameConfig.BattleMode.Normal;
            ed.userInfo.SetSupportCharas(_support_chara_id);
            KeepBattle(answer, answer.u_status, answer.hash, answer.enemy_sets, answer.drop_units, answer.drop_gems);
            KeepParty(ed.getCurrentTeamAddFriendCharaDatas);
        });

    /// <summary>
    /// Starts a battle. If that fails, the notice leads back to the page before. Without a callback for failures, refusals go to the callback for success.
    /// </summary>
    private void Start<T>(RequestBody<T> request, Action<CommonData> _success, Action<CommonData> _failed, Action<T> store)
        where T : CommonData, new() =>
        new Call<T>(this, request, (answer, result) =>
        {
            if (result == Success)
            {
                if (Keep(answer, store)) _success(answer);
            }
            else if (result == ResourceError) (_failed ?? _success)(answer);
            else if (result == GameDataUpdate) _failed?.Invoke(answer);
        })
        {
            reduce = (answer, _) => IsRequestOK(answer, GoBack, false),
        }.Begin();

    /// <summary>Stores the server's plan for the battle. If there are no drops, the lists stay as they are: the last result has emptied them.</summary>
    private void KeepBattle(CommonData answer, PlayerStatusData status, string hash, uint[] enemySets, DropUnitData[] units = null,
        DropGemData[] gems = null)
    {
        var player = ed.userInfo;
        player.playerData.u_status = status;
        (player.hash, player.enemySets) = (hash, [.. enemySets]);
        if (units != null) player.dropUnitsData = [.. units];
        if (gems != null) player.dropGemsData = [.. gems];
        SetAPIFinishDate(answer);
        player.Save();
    }

    /// <summary>Stores the units of the battle, in case it is interrupted.</summary>
    private static void KeepParty(IEnumerable<CharaData> charas, Action<BattleInterruptedData> add = null)
    {
        var battle = new BattleInterruptedData { startUnits = [.. charas], version = appVersion }; // without the floors of an earlier battle
        add?.Invoke(battle);
        battle.Save();
    }

    // ---- continuing or giving up --------------------------------------------------------------------------------

    public void Continue(string _hash, uint _mission_mode, Action<CommonData> _success) =>
        Ask(new ContinueRequestBodyData { hash = _hash, mission_mode = _mission_mode }, _success, answer =>
        {
            continueData = answer;
            PlayerData.u_status = answer.u_status;
        });

    public void GiveUp(ushort _giveup_type, string _hash, ushort _mission_mode, Action<CommonData> _success) =>
        Ask(new GiveUpRequestBodyData { giveup_type = _giveup_type, hash = _hash, mission_mode = _mission_mode }, _success, _ =>
        {
            ed.DeleteMissionSaveData();
            ed.userInfo.Save();
        });

    /// <summary>
    /// Asks whether an interrupted battle is still open. It is only deleted if the server refuses it. If the notice's button repeats the request or leads on,
    /// no callback is called.
    /// </summary>
    public void Rejoin(string _hash, RejoinType type, Action<CommonData> _success, Action<CommonData> _failed)
    {
        bool asksAgain = false;
        new Call<CommonData>(this, new RejoinRequestBodyData(type) { hash = _hash }, (answer, result) =>
        {
            if (result == Success) _success(answer);
            if (result is not (GameDataUpdate or ResourceError or NetworkError) || asksAgain) return;
            ed.userInfo.ClearMissionHash(true);
            if (result != NetworkError || answer.status_code == (int)StatusCode.SuspendedAccount) _failed(answer);
        })
        {
            reduce = (answer, askAgain) =>
            {
                asksAgain = askAgain != null && answer.status_code == (int)StatusCode.BadRequest;
                return IsRequestAction(answer, askAgain, _windowAction: ResponseWindowAction.Through);
            },
        }.Begin();
    }

    /// <summary>Whether more time has passed than the limit. In seconds.</summary>
    private static bool IsOlder(int since, int limit) => TimeUtility.GetNowTime() - since > limit;
}

[Offered]
public partial class NetworkManager
{
    public ResContinue continueData { get; set; }

    public void RejoinMission(string _hash, Action<CommonData> _success, Action<CommonData> _failed) =>
        Rejoin(_hash, RejoinType.mission, _success, _failed);

    public void RejoinPvP(string _hash, Action<CommonData> _success, Action<CommonData> _failed) =>
        Rejoin(_hash, RejoinType.pvp, _success, _failed);

    public void RejoinSRoad(string _hash, Action<CommonData> _success, Action<CommonData> _failed) =>
        Rejoin(_hash, RejoinType.sroad, _success, _failed);
}
