using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Rules;

/// <summary>
/// Players should read 12,345 instead of 12345. Texts with placeholders format their values themselves. A number that is written to a label, or beside a text,
/// needs a format. A missing one isn't noticed while the number is small.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class ReadableNumbers : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Bare = new(
        "TEXT1", "Players read numbers with separators", "Players read this number: write {{{0}:#,0}}, or {{{0}:D}} if it never has a separator", "House",
        DiagnosticSeverity.Error, true);

    private static readonly DiagnosticDescriptor Formatted = new(
        "TEXT2", "Texts fill their places themselves", "Numbers would have no separators: use GetLanguageData(key, values) or text.Fill(values)", "House",
        DiagnosticSeverity.Error, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Bare, Formatted];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterOperationAction(CheckPlace, OperationKind.Interpolation);
        context.RegisterOperationAction(CheckCall, OperationKind.Invocation);
    }

    private static void CheckPlace(OperationAnalysisContext context)
    {
        var place = (IInterpolationOperation)context.Operation;
        if (place.FormatString == null && place.Expression.Type?.SpecialType is >= SpecialType.System_Int16 and <= SpecialType.System_UInt64 && IsRead(place))
            context.ReportDiagnostic(Diagnostic.Create(Bare, place.Syntax.GetLocation(), place.Expression.Syntax));
    }

    private static void CheckCall(OperationAnalysisContext context)
    {
        var call = (IInvocationOperation)context.Operation;
        if (call.TargetMethod is { Name: "Format", ContainingType.SpecialType: SpecialType.System_String } && IsText(call.Arguments[0].Value))
            context.ReportDiagnostic(Diagnostic.Create(Formatted, call.Syntax.GetLocation()));
    }

    private static bool IsRead(IOperation place)
    {
        if (place.Parent is IInterpolatedStringOperation { Parts: var parts } && parts.OfType<IInterpolationOperation>().Any(static part => IsText(part.Expression)))
            return true;
        while (place is not (null or IAssignmentOperation or IArgumentOperation or IAnonymousFunctionOperation)) place = place.Parent;
        return place is IAssignmentOperation { Target: var target } && target.DescendantsAndSelf().Any(static one =>
            one is IPropertyReferenceOperation { Property: { Name: "text", ContainingType.Name: "UILabel" } });
    }

    private static bool IsText(IOperation value) => value is IInvocationOperation { TargetMethod.Name: "GetLanguageData" };
}
