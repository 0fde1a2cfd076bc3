using System.Collections.Concurrent;
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Rules;

/// <summary>The folders of game/ are floors, and a file must not use anything from a higher one.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class FloorOrder : DiagnosticAnalyzer
{
    private const string Building = "Game";

    private static readonly string[] Floors = ["core", "figures", "records", "store", "ui", "shell", "battle", "features"];

    private static readonly DiagnosticDescriptor Higher = new(
        "FLOOR1", "A file uses nothing from a higher floor", "{0} is in {1}/, a higher floor than that of this file: move one of them (docs/house.md)",
        "House", DiagnosticSeverity.Error, true, customTags: WellKnownDiagnosticTags.CompilationEnd);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Higher];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(start =>
        {
            if (start.Compilation.AssemblyName != Building) return;
            start.Options.AnalyzerConfigOptionsProvider.GlobalOptions.TryGetValue("build_property.ProjectDir", out string root);
            var check = new Check(start.Compilation.Assembly, root);
            start.RegisterOperationAction(
                context => check.Look(context.Operation), OperationKind.Invocation, OperationKind.ObjectCreation, OperationKind.FieldReference,
                OperationKind.PropertyReference, OperationKind.EventReference, OperationKind.MethodReference, OperationKind.TypeOf);
            start.RegisterSymbolAction(context => check.Look(context.Symbol), SymbolKind.Field, SymbolKind.Property, SymbolKind.Method);
            start.RegisterSyntaxNodeAction(
                context => check.Judge(context.SemanticModel.GetTypeInfo(((BaseTypeSyntax)context.Node).Type).Type, context.Node),
                SyntaxKind.SimpleBaseType, SyntaxKind.PrimaryConstructorBaseType);
            start.RegisterCompilationEndAction(check.Tell);
        });
    }

    private sealed class Check(IAssemblySymbol game, string root)
    {
        private readonly ConcurrentDictionary<SyntaxTree, int> floorsOfFiles = new();
        private readonly ConcurrentDictionary<ISymbol, int> floors = new(SymbolEqualityComparer.Default);
        private readonly ConcurrentBag<(ISymbol Named, SyntaxNode Where)> found = [];

        public void Look(IOperation operation)
        {
            switch (operation)
            {
                case IInvocationOperation { TargetMethod: var method }:
                    Judge(method, operation.Syntax);
                    foreach (var argument in method.TypeArguments) Judge(argument, operation.Syntax);
                    break;
                case IMemberReferenceOperation { Member: var member }: Judge(member, operation.Syntax); break;
                case IObjectCreationOperation { Type: var type }: Judge(type, operation.Syntax); break;
                case ITypeOfOperation { TypeOperand: var type }: Judge(type, operation.Syntax); break;
            }
        }

        public void Look(ISymbol declared)
        {
            if (declared.IsImplicitlyDeclared || declared.DeclaringSyntaxReferences.IsEmpty) return;
            var where = declared.DeclaringSyntaxReferences[0].GetSyntax();
            switch (declared)
            {
                case IFieldSymbol field: Judge(field.Type, where); break;
                case IPropertySymbol property: Judge(property.Type, where); break;
                case IMethodSymbol { AssociatedSymbol: null } method:
                    Judge(method.ReturnType, where);
                    foreach (var parameter in method.Parameters) Judge(parameter.Type, where);
                    break;
            }
        }

        public void Judge(ISymbol named, SyntaxNode where)
        {
            int floor = FloorOf(where.SyntaxTree);
            if (floor < 0 || floor == Floors.Length - 1) return;
            if (named is IArrayTypeSymbol array) named = array.ElementType;
            var owner = named is ITypeSymbol ? named as INamedTypeSymbol : named?.ContainingType; // X.instance belongs to SingleObject<X>
            if (owner is { IsGenericType: true })
                foreach (var argument in owner.TypeArguments) Judge(argument, where);
            if (ReferenceEquals(named?.ContainingAssembly, game) && FloorOf(named) > floor) found.Add((named, where));
        }

        public void Tell(CompilationAnalysisContext context)
        {
            foreach (var (named, where) in found)
            {
                // The class itself may be on a lower floor, and only the used member in a file on a higher one.
                var owner = named;
                while (owner.ContainingType != null) owner = owner.ContainingType;
                string name = FloorOf(owner) > FloorOf(where.SyntaxTree) ? owner.Name : $"{owner.Name}.{named.Name}";
                context.ReportDiagnostic(Diagnostic.Create(Higher, where.GetLocation(), name, Floors[FloorOf(named)]));
            }
        }

        /// <summary>Returns the lowest floor on which a part of the symbol is declared.</summary>
        private int FloorOf(ISymbol symbol)
        {
            if (floors.TryGetValue(symbol, out int known)) return known;
            var all = symbol.Locations.Where(location => location.IsInSource).Select(location => FloorOf(location.SourceTree)).Where(floor => floor >= 0);
            return floors[symbol] = all.DefaultIfEmpty(-1).Min();
        }

        private int FloorOf(SyntaxTree file)
        {
            if (floorsOfFiles.TryGetValue(file, out int known)) return known;
            string path = file.FilePath;
            return floorsOfFiles[file] = path.StartsWith(root, StringComparison.Ordinal)
                ? Array.IndexOf(Floors, path.Substring(root.Length).Split('/', '\\')[0]) : -1;
        }
    }
}
