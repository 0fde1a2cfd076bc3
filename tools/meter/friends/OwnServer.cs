using Net;
using Server;

namespace Speed;

/// <summary>The real server of an <see cref="Outing"/>, without sockets. It can be restarted, and its time is that of the frames.</summary>
internal sealed class OwnServer : IDisposable
{
    private const double KeptFor = RoomHall.Patience / 1000.0;
    private const uint Rank = 40, Stamina = 99, Jewels = 9;

    private static readonly DateTime Noon = new(2026, 3, 4, 12, 0, 0);
    private static readonly Pictures Pictures = new(Folders.content);

    private readonly Outing outing;
    private readonly string folder = Directory.CreateTempSubdirectory("outing").FullName;
    private readonly PlayerStore store;
    private readonly Random chance;
    private Api api;

    /// <summary>Null while the server isn't running.</summary>
    public RoomHall hall { get; private set; }

    public OwnServer(Outing outing, int seed)
    {
        (this.outing, store, chance) = (outing, new(folder), new(seed));
        Begin();
    }

    /// <summary>Starts the server. Its players are kept, but their earlier sessions and rooms are lost.</summary>
    public void Begin()
    {
        RoomHall own = null;
        var answering = api = new(store, Tables.Of(Folders.content), Pictures, hasEditors: false) { dice = new(chance.Next()) };
        hall = own = new(session => answering.Read(session, static player => new RoomHall.Guest($"{player.id}", player.record.player_name)),
            leave => outing.After(KeptFor, () =>
            {
                if (hall == own) leave();
            }), () => store.key);
        (api.companionsOf, api.isInRoom, api.roomsIn) = (hall.CompanionsOf, hall.HasInRoom, hall.RoomsIn);
    }

    public void End() => hall = null;

    public string Answer(string path, string text)
    {
        Clock.Ahead = Noon.AddSeconds(outing.now + 0.5) - (DateTime.UtcNow + TimeUtility.serverOffset);
        return api.Answer(path, text, "");
    }

    /// <summary>Gives a new player everything that is needed for a mission or a match.</summary>
    public void Equip(ulong id, string scouts, uint mission)
    {
        using var change = store.Begin();
        var player = store.Find(id);
        var record = player.record;
        record.u_chara.Clear();
        ulong[] team = [.. Json.Read<List<CharaData>>(scouts).Select(scout => scout == null ? 0 : player.AddUnit(scout).chara_no)];
        ulong At(int place) => team.ElementAtOrDefault(place);
        record.u_chara_team_mission = new()
        {
            ["1"] = new() { team_no = 1, main_team_flag = 1, member1_chara_no = At(0), member2_chara_no = At(1), member3_chara_no = At(2), member4_chara_no = At(3) },
        };
        record.u_chara_team_rtpvp2 = new()
        {
            ["1"] = new()
            {
                team_no = 1, main_team_flag = 1, member1_chara_no = At(0), member2_chara_no = At(1), member3_chara_no = At(2), member4_chara_no = At(3),
                member5_chara_no = At(4), member6_chara_no = At(5),
            },
        };
        record.u_mission[$"{mission}"] = new() { mission_id = mission, clear_flag = 1 };
        (player.status.player_rank, player.status.stamina, player.status.stone_free) = (Rank, Stamina, Jewels);
        store.Save([player], "", "", 0, "");
        change.Commit();
    }

    /// <summary>What the player has received so far.</summary>
    public string PurseOf(ulong id) => Companion.PurseOf(store.Find(id).status);

    public void Dispose()
    {
        Clock.Ahead = default;
        store.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
