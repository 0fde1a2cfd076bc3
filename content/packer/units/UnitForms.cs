using static GameConfig;

namespace Content;

/// <summary>Creates all forms of each unit. Characters become rarer with each form, and evolving them takes defeated spirits.</summary>
internal sealed class UnitForms(UnitGrowth growth, SkillBook skills, IReadOnlyCollection<int> minds, Cast cast)
{
    /// <summary>The difference between the id of an enemy and that of the spirit on the player's side.</summary>
    public const uint Beaten = 30_000;

    private const string MaterialTitle = "material_title";

    /// <summary>The units of each evolution line, from the first form to the last.</summary>
    public EvoAbilityTree Lines { get; } = new();

    public IEnumerable<(CastMember, Unit)> Characters()
    {
        var forms = cast.Characters.SelectMany(member => FormsOf(member).Select(unit => (member, unit))).OrderBy(form => form.unit.id).ToList();
        foreach (var (member, unit) in forms)
        {
            Lines.unitIds.Add(unit.id);
            Lines.evoIds.Add(new() { dat = forms.Where(form => form.member == member).Select(form => form.unit.id).ToList() });
        }
        return forms;
    }

    /// <summary>Some units have other values in the league. Everything that their line doesn't set stays the same.</summary>
    public List<UnitLeagueData> InLeague(IEnumerable<(CastMember, Unit)> scouts) =>
        (from scout in scouts
         let line = skills.Find(scout.Item1)
         where line.Has("league_cost") || line.Has("league_field")
         let unit = scout.Item2
         select new UnitLeagueData
         {
             id = unit.id, l_start_chakura = (uint)unit.start_chakura, l_ChakuraMax = (uint)line.Number("league_cost", unit.chakuraMax),
             l_ChakuraGaugeMax = (uint)unit.chakuraGaugeMax,
             l_fieldSkillId = line.Has("league_field") ? skills.Find("fields", line.Text("league_field"), line) : unit.fieldSkillId,
             l_buddySkillId = unit.buddySkillId, l_circleNormalId = unit.circleNormalId, l_skillId = unit.skillId, l_sSkillId = unit.sSkillId,
             l_sSkillId_2 = unit.sSkillId_2, l_ability = unit.abilityID, l_connectSkills = unit.connectSkills,
         }.From(line)).ToList();

    /// <summary>Returns the character's place in the album, starting from 1. Spirits come after all characters.</summary>
    private uint PlaceOf(CastMember member) => (uint)cast.Characters.TakeWhile(other => other != member).Count() + 1;

    /// <summary>The number of equal spirits that are needed to evolve one, including itself.</summary>
    private const int Together = 4;

    public IEnumerable<(CastMember, Unit)> Materials() => growth.Group("materials").Values.Select((line, place) =>
    {
        var member = Enemy(line.Word, line);
        uint next = line.Has("becomes") ? Enemy(line.Text("becomes"), line).Id - Beaten : 0;
        var needs = next == 0 ? new uint[Together - 1] : [.. Enumerable.Repeat(member.Id - Beaten, Together - 1)];
        return (member, new Unit
        {
            id = member.Id - Beaten, sameId = member.Id - Beaten, albumId = (uint)(cast.Characters.Count + place) + 1, charaNameId = member.Id,
            imageId = (int)member.Id, cardImageId = (int)member.Id, iconImageId = (int)member.Id, langId = MaterialTitle, langId2 = member.NameKey,
            attr = (int)member.Attribute, type = 1, type3 = (int)line.Choice<CharaType>("kind"), rare = (int)line.Number("rarity"),
            detailTextLangId = $"material_{line.Word}", price = (uint)line.Number("price"), mixExp = (uint)line.Number("exp"),
            paramDatas = [new() { startLevel = 1, endLevel = 1 }],
            evoId = next, sozaiId0 = needs[0], sozaiId1 = needs[1], sozaiId2 = needs[2],
            dropPlus_s = (uint)line.Number("hp", 0), dropPlus_a = (uint)line.Number("atk", 0), dropPlus_sp = (uint)line.Number("speed", 0),
        }.From(line));
    });

    public IEnumerable<(CastMember, Unit)> Enemies() => cast.Enemies.Concat(cast.Natures).Select(member =>
    {
        var unit = growth.Make(member, "enemies", member.Rarity);
        unit.aiid = minds.Contains((int)member.Id) ? member.Id : minds.Contains((int)member.LikeId) ? member.LikeId : 0;
        unit.dropId = member.LikeId - Beaten;
        // Few enemies have abilities or an aura. A variant without a line of its own has those of the original.
        var line = skills.Find(member) ?? (member.Like == null ? null : skills.Find(cast.Enemies.First(enemy => enemy.Key == member.Like)));
        if (line != null && line.Has("learns")) Learn(unit, line);
        if (line != null && line.Has("field")) unit.fieldSkillId = skills.Find("fields", line.Text("field"), line);
        return (member, unit);
    });

    private void Learn(Unit unit, Node line) =>
        line.Text("learns").Split(',').Select(name => skills.Find("abilities", name, line)).ToArray().CopyTo(unit.abilityID, 0);

    private List<Unit> FormsOf(CastMember member)
    {
        var forms = new List<Unit>();
        foreach (uint id in member.Forms)
        {
            var unit = growth.Make(member, "rarities", member.Rarity + forms.Count);
            unit.id = id;
            unit.imageId = unit.cardImageId = unit.iconImageId = (int)id;
            unit.albumId = PlaceOf(member);
            Teach(unit, member);
            for (int broken = 0; broken < unit.exLimitMax; broken++) SetLimitBreak(unit.paramDatas[broken], broken + 1);
            if (forms.Count > 0) Link(forms[^1], unit, member);
            if (member.Legendary && id == member.Forms.Last()) unit.type = unit.type2 = (int)UnitType2.Legend;
            forms.Add(unit);
        }
        return forms;
    }

    private void Teach(Unit unit, CastMember member)
    {
        var line = skills.Find(member) ?? throw member.Error($"has no skills in {SkillBook.Source}");
        foreach (var (own, id) in skills.Own[member.Id])
        {
            if (unit.rare < own.Number("from", 0)) continue;
            if (own.Word == "skill") unit.skillId = unit.skillIdPvP = id;
            else if (own.Word == "secret") unit.sSkillId = unit.sSkillIdPvP = id;
            else if (own.Word != "limited") throw own.Error($"{own.Word} is none of skill, secret, limited");
            else if (unit.rare >= CastMember.Awakened) (unit.sSkillId_2, unit.sSkillVoice_2, unit.standbySSkillId_2) = (id, unit.sSkillVoice, MotionBook.Ready);
        }
        unit.buddySkillId = skills.Find("buddies", OfForm("buddy"), line);
        unit.fieldSkillId = skills.Find("fields", OfForm("field"), line);
        unit.chakuraMax = (int)line.Number("cost");
        if (line.Has("learns_from")) unit.growthCharaType = (int)growth.Group("materials")[line.Text("learns_from")].Choice<CharaType>("kind");
        line.Text("links").Split(',').Select(name => skills.Find("links", name, line)).ToArray().CopyTo(unit.connectSkills, 0);
        line.Text("learns").Split(',').Take(unit.rare).Select(name => skills.Find("abilities", name, line)).ToArray().CopyTo(unit.abilityID, 0);

        // The second name applies after the awakening.
        string OfForm(string setting) => line.Text(setting).Split(',') is var names && unit.rare >= CastMember.Awakened ? names[^1] : names[0];
    }

    /// <summary>Only an awakening can be undone. Units that evolve further stay awakened.</summary>
    private void Link(Unit from, Unit to, CastMember member)
    {
        var line = growth.Group("forms")[to.rare.ToString()];
        uint[] needs = line.Text("needs").Split(',').Select(name => name == "own" ? Own(member) : Enemy(name, line).Id - Beaten).ToArray();
        Array.Resize(ref needs, 5);
        if (to.rare != CastMember.Awakened)
            (from.evoId, from.sozaiId0, from.sozaiId1, from.sozaiId2, from.sozaiId3, from.sozaiId4, to.type2) = (to.id, needs[0], needs[1], needs[2],
                needs[3], needs[4], from.type2);
        else
        {
            (from.evo2Id, from.sozai2Id0, from.sozai2Id1, from.sozai2Id2, from.sozai2Id3, from.sozai2Id4) = (to.id, needs[0], needs[1],
                needs[2], needs[3], needs[4]);
            (to.type2, to.degId, to.sozai3Id0) = (1, from.id, needs[0]);
        }
    }

    /// <summary>Each limit break needs one stone more than the previous one, up to three.</summary>
    private void SetLimitBreak(RangeUnitParamData range, int stones)
    {
        uint stone = Helper("ExLimit").Id - Beaten;
        range.sozaiId0 = stone;
        if (stones > 1) range.sozaiId1 = stone;
        if (stones > 2) range.sozaiId2 = stone;
    }

    private uint Own(CastMember member) => growth.Group("materials").Values.Where(line => line.Text("kind") == nameof(CharaType.Mix))
        .Select(line => Enemy(line.Word, line)).First(spirit => spirit.Attribute == member.Attribute).Id - Beaten;

    private CastMember Helper(string kind) =>
        growth.Group("materials").Values.Where(line => line.Text("kind") == kind).Select(line => Enemy(line.Word, line)).First();

    private CastMember Enemy(string name, Node line) => cast.Enemies.FirstOrDefault(member => member.Key == name)
        ?? throw line.Error($"{name} isn't an enemy of the cast");
}
