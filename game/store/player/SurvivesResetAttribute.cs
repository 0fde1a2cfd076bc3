/// <summary>
/// Marks what stays when a device gets another player: tables, the device's own settings, and what somebody agreed to on it. Whatever
/// isn't marked begins anew.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
internal sealed class SurvivesResetAttribute : Attribute;
