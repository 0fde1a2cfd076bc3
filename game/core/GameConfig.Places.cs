public static partial class GameConfig
{
    public static readonly Vector3 TEAM_COST_ANCHOR_POSITION = new(-250, 375, 0);
    public static readonly Vector3 TEAM_HP_ANCHOR_POSITION = new(100, 375, 0);
    public static readonly Vector3 SCROLL_OBJECT_PARENT_POSITION = new(0, 60, 0);
    public static readonly Vector3 OK_BUTTON_POSITION = new(0, -428, 0);
    public static readonly Vector3 OK_BUTTON_POSITION_MULTI = new(0, -450, 0);
    public static readonly Vector3 DROP_RATE_POSITION = new(0, -347, 0);
    public static readonly Vector3 DROP_RATE_POSITION_MULTI = new(0, -382, 0);
    public static readonly Vector3 DROP_RATE_POSITION_GUEST = new(0, -300, 0);
    public static readonly Vector3 MULTI_ROOM_ID = new(140, 300, 0);
    public static readonly Vector3 MULTI_ROOM_PASSEWORD = new(282, 300, 0);
    public static readonly Vector3 MULTI_ROOM_ID_ONLY = new(282, 300, 0);
    public static readonly Vector3 UNIT_DETAIL_POSITION = new(0, 90, 0);
    public static readonly Vector3 UNIT_DETAIL_PICKP_POSITION = new(0, 30, 0);
    public static readonly Vector3 UNIT_DETAIL_SCALE = new(0.95f, 0.95f, 0);
    public static readonly Vector3 UNIT_DETAIL_PICKP_SCALE = new(1, 1, 1);

    /// <summary>The horizontal position of each team slot.</summary>
    public static readonly Dictionary<int, float> LocationPosition =
        new() { [0] = 0, [1] = 80, [2] = 160, [3] = 240, [4] = 320, [5] = 400 };
    public static readonly Dictionary<int, float> LocationTowerPosition = LocationPosition;
    public static readonly Dictionary<int, float> LocationLeaguePosition = LocationPosition;
    public static readonly Dictionary<int, float> LocationPvPPosition = new() { [0] = 45, [1] = 163, [2] = 281 };
}
