public partial class SpecialAttackData
{
    public SpecialAttackData() { }

    /// <summary>Creates a campaign with one empty unit. A number of -1 stands for 0.</summary>
    public SpecialAttackData(int id, int no, int category)
    {
        this.id = id == -1 ? 0 : id;
        this.no = no == -1 ? 0 : no;
        this.category = category;
        specialAttackInputParamList = [new(0)];
    }

    /// <summary>Copies a campaign. A number of -1 keeps the old one. With a new id, the copy isn't enabled yet.</summary>
    public SpecialAttackData(SpecialAttackData source, int id, int no)
    {
        this.id = id == -1 ? source.id : id;
        this.no = no == -1 ? source.no : no;
        specialId = source.specialId;
        name = source.name;
        category = source.category;
        targetId = source.targetId;
        targetIdListNo = source.targetIdListNo;
        if (id == -1) (isEnable, isDebugEnable) = (source.isEnable, source.isDebugEnable);
        specialAttackInputParamList = source.specialAttackInputParamList.ConvertAll(unit => unit.Copy(-1));
    }
}

public partial class SpecialAttackInputParam
{
    public SpecialAttackInputParam() { }

    public SpecialAttackInputParam(int no) => this.no = no == -1 ? 0 : no;

    /// <summary>A number of -1 keeps the old one.</summary>
    public SpecialAttackInputParam Copy(int no)
    {
        var copy = (SpecialAttackInputParam)MemberwiseClone();
        if (no != -1) copy.no = no;
        copy.connectSkillIds = [.. connectSkillIds];
        return copy;
    }
}
