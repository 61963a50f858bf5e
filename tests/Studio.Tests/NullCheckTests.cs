/*
 * Compiles the sources of a project in memory with Roslyn and reports each place where a kept
 * scene object is compared with null. AskedForNull picks the expression under question from the
 * syntax; IsSceneObject and IsKept then use the semantic model to judge its type and where it
 * comes from.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Vexa.Engine;

namespace Vexa.Studio.Tests;

/// <summary>
/// A destroyed node or component is not null: code that keeps one has to ask whether it <see cref="SceneObjects.Exists"/>. What a
/// search has just answered needs no such question.
/// </summary>
public sealed class NullCheckTests
{
    private static readonly CSharpParseOptions Language = new(LanguageVersion.Preview);

    [Theory]
    [InlineData("Framework")]
    [InlineData("Game")]
    public void Kept_nodes_and_components_are_not_compared_with_null(string project)
    {
        var folder = Path.Combine(Baked.ProjectFolder, "src", project);
        // What lies under obj is left out, except for the generated global usings, without which
        // many types would stay unknown. That file exists only after a Debug build.
        var files = Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories)
            .Where(file => !Path.GetRelativePath(folder, file).StartsWith("obj", StringComparison.Ordinal))
            .Append(Path.Combine(folder, "obj", "Debug", "net10.0", $"{project}.GlobalUsings.g.cs"));
        SyntaxTree[] trees = [.. files.Select(file => CSharpSyntaxTree.ParseText(File.ReadAllText(file), Language, file))];
        // The assemblies of the running test serve as references. The project's own is left out,
        // because its types come from the sources and would otherwise exist twice.
        var libraries = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Where(library => Path.GetFileName(library) != $"Vexa.{project}.dll");
        var code = CSharpCompilation.Create("Checked", trees, libraries.Select(static library => MetadataReference.CreateFromFile(library)),
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));

        var found = trees.SelectMany(tree => FindNullChecks(tree, code.GetSemanticModel(tree)));
        Assert.True(!found.Any(), string.Join("\n", found));
    }

    /// <summary>
    /// Roslyn counts lines from 0, so 1 is added for the message.
    /// </summary>
    private static IEnumerable<string> FindNullChecks(SyntaxTree tree, SemanticModel meaning) =>
        from node in tree.GetRoot().DescendantNodes()
        let asked = AskedForNull(node)
        where asked is not null && IsSceneObject(meaning.GetTypeInfo(asked).Type) && IsKept(meaning.GetSymbolInfo(asked).Symbol)
        select $"{tree.FilePath}:{tree.GetLineSpan(node.Span).StartLinePosition.Line + 1}: ask whether '{asked}' Exists(), or use OrNone()";

    /// <summary>
    /// Gives the x of x?.Name, x ??= y, x ?? y, x == null, x != null, x is null, x is not null and
    /// x is { }. A pattern that names a type, such as x is Panel, asks for more than null and is
    /// passed over.
    /// </summary>
    private static ExpressionSyntax? AskedForNull(SyntaxNode node) => node switch
    {
        ConditionalAccessExpressionSyntax access => access.Expression,
        AssignmentExpressionSyntax assignment when assignment.IsKind(SyntaxKind.CoalesceAssignmentExpression) => assignment.Left,
        BinaryExpressionSyntax binary when binary.IsKind(SyntaxKind.CoalesceExpression) || binary.Right.IsKind(SyntaxKind.NullLiteralExpression) => binary.Left,
        IsPatternExpressionSyntax { Pattern: ConstantPatternSyntax or UnaryPatternSyntax { Pattern: ConstantPatternSyntax } or RecursivePatternSyntax { Type: null } } pattern
            => pattern.Expression,
        _ => null,
    };

    /// <summary>A field, or a property that is no more than one; others look for themselves whether there is something.</summary>
    private static bool IsKept(ISymbol? symbol) => symbol is IFieldSymbol
        || symbol is IPropertySymbol && symbol.ContainingType.GetMembers().OfType<IFieldSymbol>().Any(field => SymbolEqualityComparer.Default.Equals(field.AssociatedSymbol, symbol));

    private static bool IsSceneObject(ITypeSymbol? type)
    {
        // Climbs the base classes until SceneObject or the end. Names are compared because a
        // Roslyn symbol and a runtime type are never the same object.
        while (type is not null && type.ToDisplayString() != typeof(SceneObject).FullName)
            type = type.BaseType;
        return type is not null;
    }
}
