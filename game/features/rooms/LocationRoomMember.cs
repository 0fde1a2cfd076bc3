using Net;

/// <summary>A player in a room, with the units that this player brings.</summary>
public sealed class LocationRoomMember : Component
{
    public UILabel playerName;
    public LeagueLeaguePlate plate;
    public SceneObject units, free;
    public LocationListItemUnit front, back;
    public UIButton kickButton;

    private ulong playerId;

    /// <param name="player">Null for a free place.</param>
    public void Show(PlayerData player, CharaData frontUnit, CharaData backUnit, bool canKick)
    {
        playerId = player?.player_id ?? 0;
        playerName.text = player?.player_name ?? "";
        units.SetActive(player != null);
        free.SetActive(player == null);
        plate.sceneObject.SetActive(player is { rtpvp2_title_id: not 0 });
        if (player is { rtpvp2_title_id: not 0 and var title }) plate.SetLeaguePlate(title);
        kickButton.sceneObject.SetActive(player != null && canKick);
        if (player == null) return;
        ShowUnit(front, 0, frontUnit);
        ShowUnit(back, 1, backUnit);
    }

    private static void ShowUnit(LocationListItemUnit cell, int place, CharaData unit)
    {
        cell.SetState(place, unit);
        cell.unitIcon.isFriend = true; // its number belongs to another player
        cell.SetTabItem(ExternalData.TabItemTypeLocation.Parameter);
    }

    public void OnClickKick()
    {
        if (MultiplayManager.instance.GetPlayerByUserId($"{playerId}") is { } player) MultiplayManager.instance.KickPlayer(player.number);
    }
}
