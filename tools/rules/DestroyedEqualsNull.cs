using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Rules;

/// <summary>
/// A destroyed engine object equals null, but only for == and !=. All other checks for null treat it as an existing object. This isn't noticed until a player
/// closes a page at the wrong moment.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DestroyedEqualsNull : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new(
        "LIVE1", "A destroyed object equals null only for == and !=",
        "{1} doesn't detect a destroyed {0}: compare it with null by == or !=", "Engine", DiagnosticSeverity.Error, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Rule];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(start =>
        {
            if (start.Compilation.GetTypeByMetadataName("Engine.LiveObject") is { } live)
                start.RegisterOperationAction(operation => Check(operation, live),
                    OperationKind.ConditionalAccess, OperationKind.Coalesce, OperationKind.CoalesceAssignment,
                    OperationKind.ConstantPattern, OperationKind.RecursivePattern);
        });
    }

    private static void Check(OperationAnalysisContext context, INamedTypeSymbol live)
    {
        var (asked, way) = context.Operation switch
        {
            IConditionalAccessOperation access => (access.Operation.Type, "?."),
            ICoalesceOperation choice => (choice.Value.Type, "??"),
            ICoalesceAssignmentOperation choice => (choice.Target.Type, "??="),
            IConstantPatternOperation { Value.ConstantValue: { HasValue: true, Value: null } } pattern => (pattern.InputType, "\"is null\""),
            IRecursivePatternOperation { MatchedType: var matched } pattern when SymbolEqualityComparer.Default.Equals(matched, pattern.InputType) =>
                (pattern.InputType, "\"is { }\""),
            _ => default,
        };
        if (IsLive(asked, live)) context.ReportDiagnostic(Diagnostic.Create(Rule, context.Operation.Syntax.GetLocation(), asked.Name, way));
    }

    private static bool IsLive(ITypeSymbol type, INamedTypeSymbol live)
    {
        if (type is ITypeParameterSymbol parameter) return parameter.ConstraintTypes.Any(constraint => IsLive(constraint, live));
        for (; type != null; type = type.BaseType)
            if (SymbolEqualityComparer.Default.Equals(type, live)) return true;
        return false;
    }
}
