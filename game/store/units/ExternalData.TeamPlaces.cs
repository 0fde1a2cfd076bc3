using Net;

/// <summary>What all kinds of teams do alike: places hold the numbers of units, and an empty one holds 0.</summary>
public partial class ExternalData
{
    /// <summary>A place of a team, counted from 0. One that doesn't exist takes any number and forgets it.</summary>
    private delegate ref ulong PlaceOf<T>(T team, int place);

    /// <summary>What is put there is gone.</summary>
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

    /// <summary>Takes a unit out of the first place in which it stands.</summary>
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

    /// <summary>Teams are named by their numbers from 1. A number beyond them means the last.</summary>
    private static string NameOfTeam(long number, int count) => $"{Math.Min(Math.Max(number, 1), count)}";

    private void MembersHaveChanged() => isMemberChangeConnectSkillAnimFlag = isMemberChange = true;

    private static bool IsThere(CharaData chara) => chara is { chara_id: not 0 };

    /// <summary>Begins the list of those who are collected with a team.</summary>
    private void CollectTeam(IEnumerable<CharaData> team)
    {
        ClearAllSelectCharaData();
        foreach (var (place, chara) in team.Index())
            if (chara != null) AddSelectCharaData(chara.chara_id, (uint)GetMaster(chara.chara_id).type3, chara.chara_no, place + 1);
    }

    /// <summary>With what a bonus unit gains in the chosen mission.</summary>
    public int HpOf(CharaData chara) => !IsThere(chara) ? 0
        : GetMaster(chara.chara_id).GetHpWithPlusAndAbility(chara.chara_level, chara, gains: GetComingTokkou(chara.chara_id));
}
