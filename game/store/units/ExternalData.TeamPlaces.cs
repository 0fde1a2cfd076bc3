using Net;

/// <summary>Methods that all kinds of teams share. A place contains the number of a unit, or 0 if it is empty.</summary>
public partial class ExternalData
{
    /// <summary>Returns a reference to a place of a team, counted from 0. If the place doesn't exist, the value is ignored.</summary>
    private delegate ref ulong PlaceOf<T>(T team, int place);

    /// <summary>A value that is stored here is lost.</summary>
    private static ref ulong Nowhere => ref (new ulong[1])[0];

    private static ref ulong ArenaPlace(CharaTeamPvPData team, int place)
    {
        switch (place)
        {
            case 0: return ref team.member1_chara_no;
            case 1: return ref team.member2_chara_no;
            case 2: return ref team.member3_chara_no;
            default: return ref Nowhere;
        }
    }

    private static ref ulong LeaguePlace(CharaTeamLeagueData team, int place)
    {
        switch (place)
        {
            case 0: return ref team.member1_chara_no;
            case 1: return ref team.member2_chara_no;
            case 2: return ref team.member3_chara_no;
            case 3: return ref team.member4_chara_no;
            case 4: return ref team.member5_chara_no;
            case 5: return ref team.member6_chara_no;
            default: return ref Nowhere;
        }
    }

    private static ref ulong TowerPlace(TowerTeamData team, int place)
    {
        switch (place)
        {
            case 0: return ref team.member1CharaNo;
            case 1: return ref team.member2CharaNo;
            case 2: return ref team.member3CharaNo;
            case 3: return ref team.member4CharaNo;
            case 4: return ref team.member5CharaNo;
            case 5: return ref team.member6CharaNo;
            default: return ref Nowhere;
        }
    }

    private static void Put<T>(T team, int place, ulong chara_no, PlaceOf<T> at) where T : class
    {
        if (team != null) at(team, place) = chara_no;
    }

    /// <summary>Removes a unit from the first place that contains it.</summary>
    private static bool TakeOut<T>(T team, ulong chara_no, PlaceOf<T> at) where T : class
    {
        for (int place = 0; team != null && chara_no != 0 && place < TeamPlaces; place++)
        {
            if (at(team, place) != chara_no) continue;
            at(team, place) = 0;
            return true;
        }
        return false;
    }

    private static void TakeOutAll<T>(T team, PlaceOf<T> at) where T : class
    {
        for (int place = 0; place < TeamPlaces; place++) Put(team, place, 0, at);
    }

    /// <summary>Returns the name of a team, which is its number from 1. A number that is too high selects the last team.</summary>
    private static string NameOfTeam(long number, int count) => $"{Math.Min(Math.Max(number, 1), count)}";

    private void MembersHaveChanged() => isMemberChangeConnectSkillAnimFlag = isMemberChange = true;

    private static bool IsThere(CharaData chara) => chara is { chara_id: not 0 };

    /// <summary>Replaces the list of selected units with a team.</summary>
    private void CollectTeam(IEnumerable<CharaData> team)
    {
        ClearAllSelectCharaData();
        foreach (var (place, chara) in team.Index())
            if (chara != null) AddSelectCharaData(chara.chara_id, (uint)GetMaster(chara.chara_id).type3, chara.chara_no, place + 1);
    }

    /// <summary>Includes the bonuses of a bonus unit in the selected mission.</summary>
    public int HpOf(CharaData chara) => !IsThere(chara) ? 0
        : GetMaster(chara.chara_id).GetHpWithPlusAndAbility(chara.chara_level, chara, gains: GetComingTokkou(chara.chara_id));
}
