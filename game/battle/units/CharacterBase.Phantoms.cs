using Net;

/// <summary>The arena's phantoms fight with the values of other characters, regardless of their level.</summary>
public abstract partial class CharacterBase
{
    private void SetPhantomParameter()
    {
        if (this is not CharacterUnit { isEnemy: true }) return;
        var (store, id) = (ExternalData.instance, BattleInterruptedData.Load().phantomId);
        if (id > uint.MaxValue || !store.IsPhantomDataId((long)id) || store.GetPvPPhantomData((uint)id) is not { } phantom) return;
        var place = Array.IndexOf(phantom.chara_id, chara_id);
        if (place < 0 || place >= phantom.eStatus_id.Length) return;
        var model = store.GetUnit(phantom.eStatus_id[place], battleMode);
        var range = model.paramDatas.Find(range => range != null);
        if (model.id == 0 || range == null || range.hp.GetS() == 0 || range.atk.GetS() == 0) return;
        TakeOver(model, range.hp.GetS(), range.atk.GetS());
    }

    private void TakeOver(Unit model, int hp, int atk)
    {
        var unit = info.unit = info.unit.Clone();
        unit.paramDatas = unit.paramDatas.ConvertAll(range => range.Clone());
        foreach (var range in unit.paramDatas) (range.hp, range.atk) = (new(hp, hp, 0), new(atk, atk, 0));
        unit.attr = model.attr;
        (unit.skillId, unit.sSkillId, unit.fieldSkillId) = (model.skillId, model.sSkillId, model.fieldSkillId);
        (unit.circleNormalId, unit.chainRate) = (model.circleNormalId, model.chainRate);
        unit.abilityID = [.. model.abilityID];
        unit.connectSkills = new uint[unit.connectSkills.Length];
        info.unitData.ability_count = 1;
    }
}
