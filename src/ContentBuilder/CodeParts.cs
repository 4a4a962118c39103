/*
 * Turns a method, a static field or a type into a text of what it does and a list of the own
 * members it leads to, which CodeDigest hashes and follows in turn. Of is the entrance: it keeps
 * finished parts and has new ones made by Read, Initializer or Describe. The first two run a
 * Reader over IL bytes, calling Next until it returns false and Take to cut off what has gathered.
 * Where instructions name own methods, types or static fields, these go into Uses instead of the
 * text; foreign ones are written by name and not followed.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Text;

namespace Brightmere.ContentBuilder;

/// <summary>What a member of this program says, and which others it uses.</summary>
/// <param name="Text">Its instructions, with the names of what isn't ours.</param>
sealed record CodePart(string Text, MemberInfo[] Uses);

/// <summary>Reads the members of this program: methods, static fields by what they are first set to,
/// and types.</summary>
static class CodeParts
{
    public const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static
            | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// "Brightmere." with its dot: an assembly is own when its name begins so, whatever its
    /// namespaces are called.
    /// </summary>
    static readonly string family = typeof(CodeParts).Namespace!.Split('.')[0] + ".";
    /// <summary>
    /// The keys are signed, so two-byte codes have negative ones: ceq, 0xFE01, is found under -511,
    /// just as Next puts it together.
    /// </summary>
    static readonly Dictionary<short, OpCode> codes = typeof(OpCodes).GetFields()
        .Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);
    static readonly Dictionary<MemberInfo, CodePart> parts = [];
    /// <summary>
    /// Filled by Initializer for several fields in one pass, and guarded by the same lock as parts.
    /// </summary>
    static readonly Dictionary<FieldInfo, CodePart> fields = [];

    public static bool IsOwn(Type type) => type.Assembly.GetName().Name!.StartsWith(family, StringComparison.Ordinal);

    /// <summary>A member of a generic type or method as it was written.</summary>
    public static MemberInfo Plain(MemberInfo member) =>
        member is Type { IsGenericType: true } type ? type.GetGenericTypeDefinition()
            : member is Type ? member : member.Module.ResolveMember(member.MetadataToken)!;

    public static CodePart Of(MemberInfo member)
    {
        // builds may run side by side, as those of the tests do
        lock (parts)
        {
            if (!parts.TryGetValue(member, out var part))
                parts.Add(member, part = member switch
                {
                    MethodBase method => Read(method),
                    FieldInfo field => Initializer(field),
                    Type type => Describe(type),
                    _ => throw new InvalidOperationException($"{member} is no code")
                });
            return part;
        }
    }

    /// <summary>
    /// An abstract or external method has no body, which gives an empty text and no uses.
    /// </summary>
    static CodePart Read(MethodBase method)
    {
        var reader = new Reader(method);
        while (reader.Next()) { }
        return reader.Take();
    }

    /// <summary>What stands between the setting of the field before and its own.</summary>
    static CodePart Initializer(FieldInfo field)
    {
        // The static constructor holds the initializers of all static fields of the type in a row,
        // so the walk for one field stores parts for its neighbours too.
        if (!fields.ContainsKey(field) && field.DeclaringType!.TypeInitializer is { } start)
        {
            var reader = new Reader(start);
            // For A = F(); B = G(); the cut after A's stsfld leaves the call of F to A and that of
            // G to B. A field that is set twice gets both stretches joined.
            while (reader.Next())
                if (reader.Set is { } set && set.DeclaringType == field.DeclaringType)
                    fields[set] = fields.TryGetValue(set, out var before) ? Join(before, reader.Take()) : reader.Take();
        }
        return fields.TryGetValue(field, out var part) ? part : new("", []);
    }

    static CodePart Join(CodePart one, CodePart other) => new(one.Text + other.Text, [.. one.Uses, .. other.Uses]);

    /// <summary>Fields and constants, which code may list, and the methods that are called by the name of another type
    /// or by the system.</summary>
    static CodePart Describe(Type type)
    {
        var text = new StringBuilder();
        // Types made by the compiler keep their fields out of the text. For others a constant
        // shows its value, as in "System.Int32 BlowsBegin=5;". Sorting by token is needed because
        // reflection promises no order.
        if (!type.IsDefined(typeof(System.Runtime.CompilerServices.CompilerGeneratedAttribute)))
            foreach (var field in type.GetFields(Declared).OrderBy(field => field.MetadataToken))
                text.Append(field.FieldType).Append(' ').Append(field.Name)
                    .Append(field.IsLiteral ? "=" + field.GetRawConstantValue() : "").Append(';');
        // A call through an interface or base class names just the method declared there, so
        // overrides and implementations are reached from their type.
        return new(text.ToString(),
            [.. type.GetMethods(Declared).Where(method => method.IsVirtual).OrderBy(method => method.MetadataToken)]);
    }

    /// <summary>Goes through a method's instructions.</summary>
    sealed class Reader(MethodBase method)
    {
        readonly byte[] bytes = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        readonly StringBuilder text = new();
        /// <summary>
        /// Index of the next unread byte; between calls of Next it stands at the start of an
        /// instruction.
        /// </summary>
        int at;

        public List<MemberInfo> Uses { get; } = [];
        /// <summary>The static field that the last instruction set.</summary>
        public FieldInfo? Set { get; private set; }

        public CodePart Take()
        {
            // Uses must be copied before the list is cleared, or the part would lose them.
            var part = new CodePart(text.ToString(), [.. Uses]);
            text.Clear();
            Uses.Clear();
            return part;
        }

        public bool Next()
        {
            if (at == bytes.Length) return false;
            short value = bytes[at++];
            // 0xFE announces a second byte: FE 01 becomes 0xFE01.
            if (value == 0xFE) value = (short)(0xFE00 | bytes[at++]);
            var code = codes[value];
            text.Append(code.Name).Append(' ');
            Set = null;
            // Bytes of the operand; a wrong size would make the next operand byte be read as a
            // code. A switch has a count and that many four-byte targets, so three targets take 4
            // + 4 * 3 = 16. The last case covers tokens, long branches, ints and floats.
            int size = code.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(bytes, at),
                _ => 4
            };
            // Tokens are mere positions in the module's tables and may shift when unrelated code
            // is added, so what they stand for is written. Numbers and jump distances go in as
            // hex.
            if (code.OperandType == OperandType.InlineString)
                text.Append(method.Module.ResolveString(BitConverter.ToInt32(bytes, at)));
            else if (code.OperandType is OperandType.InlineMethod or OperandType.InlineField
                or OperandType.InlineType or OperandType.InlineTok)
                Use(Resolve(BitConverter.ToInt32(bytes, at)), code);
            else text.Append(Convert.ToHexString(bytes, at, size));
            text.Append('\n');
            at += size;
            return true;
        }

        /// <summary>
        /// Inside generic code a token may refer to T, which resolves only with the arguments of
        /// type and method. Constructors can't be asked for theirs, hence the check.
        /// </summary>
        MemberInfo Resolve(int token) => method.Module.ResolveMember(token,
            method.DeclaringType!.GetGenericArguments(), method.IsGenericMethod ? method.GetGenericArguments() : null)!;

        void Use(MemberInfo member, OpCode code)
        {
            var home = member as Type ?? member.DeclaringType!;
            // Plain drops the arguments later, so they are noted here; otherwise calls that differ
            // only in them would read the same.
            foreach (var argument in home.GetGenericArguments()
                .Concat(member is MethodInfo { IsGenericMethod: true } call ? call.GetGenericArguments() : []))
                Name(argument);
            if (!IsOwn(home))
            {
                // The signature from ToString tells overloads apart.
                text.Append(home.Namespace).Append(home.Name).Append(member is Type ? "" : member.ToString());
                return;
            }
            switch (member)
            {
                case Type type:
                    Name(type);
                    // whoever has a type in hand may read all that stands in it
                    if (code == OpCodes.Ldtoken)
                        Uses.AddRange(type.GetFields(Declared)
                            .Where(field => field.IsStatic && !field.IsLiteral).Select(Plain));
                    break;
                // data of arrays: it is named by its digest
                case FieldInfo when home.Name.StartsWith("<PrivateImplementationDetails>", StringComparison.Ordinal):
                    text.Append(member.Name);
                    break;
                case FieldInfo { IsStatic: true } field:
                    // Setting a field is reported through Set, where Initializer makes its cut,
                    // and doesn't count as a use. Reading it does, and so brings in its initial
                    // value.
                    if (code == OpCodes.Stsfld) Set = (FieldInfo)Plain(field);
                    else Uses.Add(Plain(field));
                    break;
                // Names with '<' are made by the compiler, such as those of backing fields, and
                // stay out.
                case FieldInfo field: if (!field.Name.Contains('<')) text.Append(field.Name); break;
                default:
                    // Whoever creates an object may have its virtual methods called under another
                    // type's name; naming the type brings in Describe, which lists them.
                    if (member is ConstructorInfo) Name(home);
                    Uses.Add(Plain(member));
                    break;
            }
        }

        void Name(Type type)
        {
            while (type.HasElementType) type = type.GetElementType()!;
            // Asked first, since a type parameter belongs to the assembly that declares it and
            // would pass for an own type.
            if (type.IsGenericParameter) text.Append(type.Name);
            else if (IsOwn(type)) Uses.Add(Plain(type));
            else text.Append(type.Namespace).Append(type.Name);
        }
    }
}
