/// <summary>Skills in the short form that older tools wrote: one after the other, without their names' keys.</summary>
[Offered]
public static class SkillList
{
    public static List<Skill> Import(byte[] bytes)
    {
        var skills = new List<Skill>();
        for (var data = new BinDataImport(bytes); !data.isEnd();)
            skills.Add(new()
            {
                // as they lie there
                id = data.GetUInt(), nameJP = data.GetString(), rangeType = data.GetByte(), range1 = data.GetByte(), range2 = data.GetByte(),
                turn = data.GetSByte(), push = data.GetByte(), type = data.GetByte(), filter = data.GetString(), skillBoneId = data.GetInt(),
                script = data.GetString(), secondScript = data.GetString(), circleId = data.GetUInt(), explanationJP = data.GetString(),
                langInfoID = data.GetString(), effectExplanationJP = data.GetString(), langEffectInfo1ID = data.GetString(),
            });
        return skills;
    }
}
