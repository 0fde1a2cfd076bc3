using Net;

/// <summary>Tasks and the gift box.</summary>
public partial class NetworkManager
{
    public void AchievementList(Action<CommonData> _success) =>
        Ask(new AchievementListRequestBodyData(), _success, answer => ed.achievementData = answer);

    /// <summary>Receives the rewards of tasks, given by their ids and days.</summary>
    public void AchievementGet(OrderedDictionary<string, OrderedDictionary<string, AchievementKeyData>> _achievement_list,
        Action<CommonData> _success) =>
        Ask(new AchievementGetRequestBodyData { achievement_list = _achievement_list }, _success, answer =>
        {
            SetResDateAchievementGet(answer);
            var received = new List<AchievementKeyData>();
            foreach (var (id, days) in _achievement_list)
                foreach (string day in days.Keys)
                {
                    if (ed.achievementData?.u_achievement?.GetValueOrDefault(id)?.GetValueOrDefault(day) is not { } achievement) continue;
                    achievement.send_flag = 1;
                    received.Add(new() { achievement_id = achievement.achievement_id, daily_date = achievement.daily_date });
                }
            ed.userInfo.RemoveGetAchievements(received);
        });

    public void BoxList(Action<CommonData> _success) => Ask(new BoxListRequestBodyData(), _success, answer =>
    {
        ed.userInfo.boxListData = answer;
        ed.userInfo.Save();
    });

    public void BoxGet(List<ulong> _box_no_list, Action<CommonData> _success) =>
        Act(new GetRequestBodyData { box_no_list = _box_no_list }, _success, answer =>
        {
            SetResBoxGet(answer);
            ed.RemovePresent(answer.get_box_no_list);
            ed.userInfo.Save();
        });

    public void SetResDateAchievementGet(ResAchievementGet resData)
    {
        (achievement_badge_count, panel_badge_count) = (resData.achievement_badge_count, resData.panel_badge_count);
    }

    public void SetResBoxGet(ResGet getData)
    {
        SetBoxExpired(getData.expired_box_no_list);
    }

    public void SetBoxExpired(ulong[] box_expired) => box_expires = box_expired;

    public ulong[] GetBoxExpired() => box_expires;

    /// <summary>Removes expired gifts from the box, after the player has been told about them.</summary>
    public void ClearBoxExpired()
    {
        ed.RemovePresent(box_expires);
        box_expires = null;
    }
}
