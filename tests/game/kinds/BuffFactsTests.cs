using BattleCompute;
using BattleScript;

namespace Tests.Kinds;

/// <summary>What a battle knows about each lasting effect, as buffs.txt has it.</summary>
public sealed class BuffFactsTests : WorldTest
{
    [Fact]
    public void BuffsAreAsTheyWere()
    {
        ResourceManager.instance.getLanguageString = new();
        BuffStatus.DefaultSetting(new PlayerParamInfo());
        var facts = new FactFile("buffs.txt");
        foreach (var type in Enum.GetValues<BuffType>())
        {
            var status = new BuffStatus();
            var buff = status.GetBuff(type);
            facts.Note(type, "looks", $"{buff.label} {buff.icon} {buff.effect}");
            facts.Note(type, "is", $"{(int)buff.buffType} {buff.resist} {buff.immune}{(buff.isFine ? " fine" : "")}{(buff.isTimer ? " timer" : "")}{(buff.isAppend ? " append" : "")}{(buff.bossValid ? " boss" : "")}");
            var idle = (buff.getFloat, buff.statusText);
            buff.Add(2, 3);
            buff.SetInstant(10);
            facts.Note(type, "strength", FormattableString.Invariant($"{idle.getFloat} {buff.getFloat} {buff.getInt} of {buff.limit}, {idle.statusText}, {buff.statusText}"));
            var passive = new PassiveStatus();
            passive.SetBuffResult(status);
            facts.Note(type, "resists", string.Join(' ', passive.resist.Select(static (rate, against) => (rate, against)).Where(static resistance => resistance.rate != 0).Select(static resistance => FormattableString.Invariant($"{(BuffType)resistance.against} {resistance.rate}"))));
        }
        BuffStatus.Free();
        facts.Compare();
    }
}
