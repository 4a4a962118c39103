/*
 * Runs inside the compiler and warns where a null test that bypasses the engine's own == is used
 * on a stored engine object. Initialize registers a callback per compilation, which looks up the
 * engine's base type and then hooks the four kinds of operation that can hold such a test. Each
 * hook picks out the tested operand and passes it to Check, which reports only if IsKept accepts
 * the operand and its static type derives from the base type.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Brightmere.NullChecks;

/// <summary>
/// A destroyed engine object equals null but isn't: only == and != see that. This finds ?., ??, "is null" and
/// "is { }" on references that are kept. What a call or a computed property has just given is fine, since the engine
/// never gives destroyed objects.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class EngineObjectNullAnalyzer : DiagnosticAnalyzer
{
    /// <summary>
    /// The message takes the operator text as {0} and the operand's type name as {1}, in the order
    /// Check passes them.
    /// </summary>
    static readonly DiagnosticDescriptor rule = new("BM0001", "A destroyed object passes this test",
        "{0} looks at the reference, and a destroyed {1} passes: compare with == null or != null", "Engine",
        DiagnosticSeverity.Warning, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [rule];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        // Callbacks may run in parallel, so anything they share must stay immutable.
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(start =>
        {
            // Symbols belong to one compilation, so the type is looked up here and captured rather
            // than kept in a field. Without it no hooks are registered.
            if (start.Compilation.GetTypeByMetadataName("Brightmere.Engine.EngineObject") is not { } engineObject)
                return;
            start.RegisterOperationAction(
                c => Check(c, engineObject, ((IConditionalAccessOperation)c.Operation).Operation, "?."),
                OperationKind.ConditionalAccess);
            start.RegisterOperationAction(
                c => Check(c, engineObject, ((ICoalesceOperation)c.Operation).Value, "??"), OperationKind.Coalesce);
            start.RegisterOperationAction(
                c => Check(c, engineObject, ((ICoalesceAssignmentOperation)c.Operation).Target, "??="),
                OperationKind.CoalesceAssignment);
            start.RegisterOperationAction(c =>
            {
                var test = (IIsPatternOperation)c.Operation;
                // One negation is stripped, so "is not null" is handled as "is null".
                var pattern = test.Pattern is INegatedPatternOperation not ? not.Pattern : test.Pattern;
                // A recursive pattern counts only when it matches the operand's own static type,
                // since one naming another type is a real type test.
                if (pattern is IConstantPatternOperation { Value.ConstantValue: { HasValue: true, Value: null } })
                    Check(c, engineObject, test.Value, "\"is null\"");
                else if (pattern is IRecursivePatternOperation { MatchedType: var matched }
                    && SymbolEqualityComparer.Default.Equals(matched, test.Value.Type))
                    Check(c, engineObject, test.Value, "\"is { }\"");
            }, OperationKind.IsPattern);
        });
    }

    static void Check(OperationAnalysisContext context, INamedTypeSymbol engineObject, IOperation value, string how)
    {
        while (value is IConversionOperation conversion) value = conversion.Operand;
        // Conversions are unwrapped first, so (object)enemy ?? other is judged by enemy itself.
        if (!IsKept(value)) return;
        for (var type = value.Type; type is not null; type = type.BaseType)
            if (SymbolEqualityComparer.Default.Equals(type, engineObject))
            {
                context.ReportDiagnostic(
                    Diagnostic.Create(rule, context.Operation.Syntax.GetLocation(), how, value.Type!.Name));
                return;
            }
    }

    /// <summary>
    /// A property declared in source is kept if a field is associated with it, as with an
    /// auto-property. Metadata may not show private fields, so there a setter is taken as the sign
    /// of storage.
    /// </summary>
    static bool IsKept(IOperation value) => value switch
    {
        IFieldReferenceOperation or ILocalReferenceOperation or IParameterReferenceOperation
            or IArrayElementReferenceOperation => true,
        IPropertyReferenceOperation { Property: var p } => p.Locations.Any(l => l.IsInSource)
            ? p.ContainingType.GetMembers().OfType<IFieldSymbol>()
                .Any(f => SymbolEqualityComparer.Default.Equals(f.AssociatedSymbol, p))
            : p.SetMethod is not null,
        _ => false,
    };
}
