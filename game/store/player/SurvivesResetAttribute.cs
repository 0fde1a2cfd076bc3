/// <summary>Marks what stays when a device gets another player: its own settings, and what somebody agreed to on it.</summary>
[AttributeUsage(AttributeTargets.Field)]
internal sealed class SurvivesResetAttribute : Attribute;
