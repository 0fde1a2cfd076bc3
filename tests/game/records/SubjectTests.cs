using Arena;

namespace Tests.Records;

/// <summary>The arena's tasks.</summary>
public sealed class SubjectTests
{
    [Theory]
    [InlineData(Subject.DeckCondition.Level, 50, Subject.Sign.AndOver, 2, "レベル：50以上のキャラクターを\nチームに2体入れて勝とう！")]
    [InlineData(Subject.DeckCondition.Rare, 5, Subject.Sign.Equal, 0, "★4のキャラクターを\nチームに入れずに勝とう！")]
    public void TaskIsDescribedInWords(Subject.DeckCondition condition, int value, Subject.Sign sign, int count, string words) =>
        Assert.Equal(words, Subject.GetExplanation(new() { m_Condition = (int)condition, m_ConditionParam = value,
            m_ConditionSign = (int)sign, m_NeedNumber = count }, new()));

    [Fact]
    public void BonusForTheNumberOfTasksIsPaidOnce()
    {
        var bonus = new SubjectBonus { m_Achieve = [new() { m_NumClear = 1 }, new() { m_NumClear = 3 }, new() { m_NumClear = 5 }] };
        Assert.Equal([1, 3], bonus.FindSubjectAchieve(0, 3).Select(static achieve => achieve.m_NumClear));
        Assert.Empty(bonus.FindSubjectAchieve(3, 3));
        Assert.False(bonus.ValidAny());
    }
}
