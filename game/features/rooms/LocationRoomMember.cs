using Net;

/// <summary>A player in a room, with the units that this player brings.</summary>
public sealed class LocationRoomMember : Component
{
    public UILabel playerName;
    public LeagueLeaguePlate plate;
    public SceneObject units, free;
    public LocationListItemUnit front, back;
    public UIButton kickButton;

    /// <summary>How long a tap may still be meant for the player who was shown here before, in seconds.</summary>
    private const double Haste = 0.5;

    private ulong playerId;
    private double replacedAt = -Haste;

    /// <param name="player">Null for a free place.</param>
    public void Show(PlayerData player, CharaData frontUnit, CharaData backUnit, bool canKick)
    {
        ulong shown = player?.player_id ?? 0;
        if (playerId != 0 && playerId != shown) replacedAt = Time.realNow;
        playerId = shown;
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

    /// <summary>When a player leaves, the next one moves up to this place, and mustn't be removed by a tap that was meant for the first.</summary>
    public void OnClickKick()
    {
        if (Time.realNow - replacedAt < Haste) return;
        if (MultiplayManager.instance.GetPlayerByUserId($"{playerId}") is { } player) MultiplayManager.instance.KickPlayer(player.number);
    }
}
