/*
 * Reads an XML tree into a tree of templates and builds nodes from it as often as asked. The
 * constructor resolves component types, styles and names once and stores the results as values,
 * references and handlers that address components by index. BuildTree replays these tables for a
 * new node, then goes on to its children; Connect follows when the outermost node is complete,
 * because a "#name" may point to an object built later. Mistakes in the text are gathered in the
 * Source that the elements of a file share, and Read logs them at the end.
 */
using System.Numerics;
using System.Xml;
using System.Xml.Linq;

namespace Brightmere.Engine;

/// <summary>
/// A template written as XML. An element is an object: its name is that of its main component, or Node for
/// none. Attributes are
///   name, active, layer, tag, x, y, z, position, euler, scale    the object itself
///   text-id="130112"                                             a value of the main component
///   TweenScale.to="1.1"                                          a value of a further component, which is added
///   add="UIPopupBag PlayAudioClip"                               further components
/// ref="_lblTitle" puts the object into this field of the nearest component around it that has it
/// on-click="OnClick_OK" or "UIPopupBag.OnClick_Tab(2)" calls a method of the nearest component around it that has it
///   target="#name"                                               another object of this template
/// style="title" takes the attributes of that style, or of several, from UI/styles.xml
/// The element Use puts another template in its place (template="UI/Controls/Item/itm_item"); the element Template
/// is a pattern for a field.
/// </summary>
public sealed class XmlTemplate : Template
{
    /// <summary>A name in a template that must exist somewhere else.</summary>
    public readonly record struct Mention(string Kind, string Name, string Place);

    /// <summary>
    /// Which fields are set decides the kind: with Node it is the name of a target object, with
    /// Resource the Constant is the path to load, otherwise Constant is the parsed value itself.
    /// </summary>
    readonly record struct Value(int Component, Member Member, object? Constant, Type? Resource, string? Node);
    /// <summary>
    /// OwnerDepth counts elements outwards, 0 being this one and 1 the element around it. Component
    /// -1 means the node itself; a Pattern takes precedence over both.
    /// </summary>
    readonly record struct Reference(int OwnerDepth, int OwnerComponent, Member Member,
        int Component, Template? Pattern);
    readonly record struct Handler(int Component, Member Member, int OwnerDepth, int OwnerComponent,
        string Method, object? Argument);

    /// <summary>What all elements of one file share while it is read.</summary>
    sealed class Source(string path, string file)
    {
        public readonly string Path = path, File = file;
        public readonly List<string> Problems = [];
        public readonly List<Mention> Mentions = [];
        /// <summary>
        /// The line number is there because Read loads the document with SetLineInfo.
        /// </summary>
        public string At(XElement e) => $"{File}({((IXmlLineInfo)e).LineNumber})";
        public void Complain(XElement e, string text) => Problems.Add($"{At(e)}: {text}");
    }

    readonly Source source;
    /// <summary>
    /// Null for the root and for the element inside a pattern, which ends the search for owners
    /// there.
    /// </summary>
    readonly XmlTemplate? outer;
    readonly XmlTemplate? included;
    /// <summary>
    /// Must keep the order of the built node's Components, because the tables below store positions
    /// in this list. Append only.
    /// </summary>
    readonly List<Type> types = [];
    readonly List<Value> values = [];
    readonly List<Reference> references = [];
    readonly List<Handler> handlers = [];
    readonly List<XmlTemplate> children = [];
    bool active = true;
    int? layer;
    string? tag;

    public string Path => source.Path;
    /// <summary>Mistakes of the author, with file and line.</summary>
    public IReadOnlyList<string> Problems => source.Problems;
    public IReadOnlyList<Mention> Mentions => source.Mentions;

    internal static XmlTemplate Read(ResourceFile file)
    {
        var root = XDocument.Parse(file.ReadAllText(), LoadOptions.SetLineInfo).Root!;
        var source = new Source(file.Path, file.File);
        var template = new XmlTemplate(source, root, null);
        // Waits until the whole tree is read, as a target may stand after the element that names
        // it.
        template.CheckTargets(template);
        // Takes what follows the last slash: "UI/Controls/Item/itm_item" becomes "itm_item".
        // Without a slash, -1 + 1 = 0 keeps the whole path.
        if (root.Attribute("name") is null) template.Name = file.Path[(file.Path.LastIndexOf('/') + 1)..];
        foreach (string problem in source.Problems) Log.Error(problem);
        return template;
    }

    XmlTemplate(Source source, XElement element, XmlTemplate? outer)
    {
        (this.source, this.outer) = (source, outer);
        Name = element.Name.LocalName;
        var attributes = Styled(element);
        if (element.Name == "Use")
        {
            string wanted = attributes.GetValueOrDefault("template", "");
            attributes.Remove("template");
            included = Resources.Load<Template>(wanted) as XmlTemplate;
            if (included is null) source.Complain(element, $"there is no template \"{wanted}\"");
            else
            {
                // The included types come first, so positions match the node that the included
                // template builds, and attributes here can address its components. Name, pose and
                // active state are only defaults that the attributes below may replace.
                types.AddRange(included.types);
                Name = included.Name;
                LocalPosition = included.LocalPosition;
                LocalRotation = included.LocalRotation;
                LocalScale = included.LocalScale;
                active = included.active;
            }
        }
        else if (element.Name != "Node") AddType(element, element.Name.LocalName);
        foreach (string more in attributes.GetValueOrDefault("add", "")
            .Split(' ', StringSplitOptions.RemoveEmptyEntries))
            AddType(element, more);
        attributes.Remove("add");
        // bindings look at components, so all of these must be known first
        foreach (string name in attributes.Keys)
            if (name.Contains('.') && types.All(t => t.Name != name[..name.IndexOf('.')]))
                AddType(element, name[..name.IndexOf('.')]);
        // A value that can't be parsed costs just this attribute and becomes a problem with its
        // line; exceptions of other kinds end the reading.
        foreach (var (name, text) in attributes)
            try { Read(element, name, text); }
            catch (Exception e) when (e is FormatException or OverflowException or KeyNotFoundException)
            {
                source.Complain(element, $"{name}=\"{text}\": {e.Message}");
            }
        // Children come last because their ref and on-click look through the types of the elements
        // around them, which must be complete by then.
        foreach (var child in element.Elements())
            if (child.Name == "Template") ReadPattern(child); else children.Add(new(source, child, this));
    }

    /// <summary>The element's own attributes, then those of its styles.</summary>
    Dictionary<string, string> Styled(XElement element)
    {
        var all = element.Attributes().ToDictionary(a => a.Name.LocalName, a => a.Value);
        if (!all.Remove("style", out string? styles)) return all;
        // TryAdd lets the element win over its styles and an earlier style over a later one. This
        // goes for "add" too: an element's own list hides that of a style, the two are not joined.
        foreach (string style in styles.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (Styles.Find(ComponentTypes.Find(element.Name.LocalName), style) is { } look)
                foreach (var (name, value) in look) all.TryAdd(name, value);
            else source.Complain(element, $"there is no style \"{style}\" for {element.Name}");
        return all;
    }

    void AddType(XElement element, string name)
    {
        if (ComponentTypes.Find(name) is { } type) types.Add(type);
        else source.Complain(element, $"there is no component \"{name}\"");
    }

    void Read(XElement element, string name, string text)
    {
        switch (name)
        {
            case "name": Name = text; return;
            case "active": active = (bool)Values.Parse(typeof(bool), text)!; return;
            case "layer": layer = Layers.Number(text); return;
            case "tag": tag = text; return;
            case "x": LocalPosition = LocalPosition with { X = (float)Values.Parse(typeof(float), text)! }; return;
            case "y": LocalPosition = LocalPosition with { Y = (float)Values.Parse(typeof(float), text)! }; return;
            case "z": LocalPosition = LocalPosition with { Z = (float)Values.Parse(typeof(float), text)! }; return;
            case "position": LocalPosition = (Vector3)Values.Parse(typeof(Vector3), text)!; return;
            case "euler": LocalRotation = (Quaternion)Values.Parse(typeof(Quaternion), text)!; return;
            case "scale": LocalScale = (Vector3)Values.Parse(typeof(Vector3), text)!; return;
            case "ref":
                foreach (string field in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                    BindReference(element, field, null);
                return;
        }
        // "TweenScale.to" has its dot at 10, giving the component "TweenScale" and the member
        // "to". Without a dot, component 0 is meant and dot + 1 = 0 keeps the whole name.
        int dot = name.IndexOf('.'), component = dot < 0 ? 0 : types.FindIndex(t => t.Name == name[..dot]);
        string member = name[(dot + 1)..];
        if (component < 0) return; // the missing component is reported already
        if (types.Count == 0 || Member.Find(types[component], member) is not { } target)
        {
            source.Complain(element,
                $"{(types.Count == 0 ? "a plain object" : types[component].Name)} has no value \"{member}\"");
            return;
        }
        // Has to precede the parsing below, since the text names a method and is no value of the
        // member's type.
        if (target.Type == typeof(Callbacks)) { BindHandler(element, component, target, member, text); return; }
        // Only records the names for checking elsewhere; the value is still set below. A string
        // counts as one name, other types as a list: "a, b" gives two mentions.
        if (target.Names is { } kind)
            foreach (string one in target.Type == typeof(string) ? [text]
                : text.Split(',', StringSplitOptions.TrimEntries))
                if (one.Length > 0) source.Mentions.Add(new(kind, one, source.At(element)));
        // The sign marks a target only for members that hold a node or a component; for other
        // types the text goes on to the branches below, sign included.
        if (text.StartsWith('#') && (target.Type == typeof(Node) || target.Type.IsSubclassOf(typeof(Component))))
            values.Add(new(component, target, null, null, text[1..]));
        else if (Resources.IsAsset(target.Type))
        {
            source.Mentions.Add(new("resource", text, source.At(element)));
            // Keeps the path and leaves the loading to each build, so reading a template doesn't
            // load the assets its values name.
            values.Add(new(component, target, text, target.Type, null));
        }
        else values.Add(new(component, target, Values.Parse(target.Type, text), null, null));
    }

    /// <summary>Finds the nearest element, this one or one around it, with a component for which the
    /// test holds.</summary>
    (int Depth, int Component)? Owner(string? className, Func<Type, bool> has)
    {
        // Goes from the inside out, and within an element in the order of its types; the first
        // match ends the search.
        int depth = 0;
        for (var t = this; t is not null; t = t.outer, depth++)
            for (int i = 0; i < t.types.Count; i++)
                if ((className is null || t.types[i].Name == className) && has(t.types[i])) return (depth, i);
        return null;
    }

    /// <summary>
    /// "UIPopupBag.OnClick_Tab" splits at 10. A text without a dot, or with its only dot in front,
    /// has no class and stays whole.
    /// </summary>
    static (string? Class, string Name) Split(string text) =>
        text.LastIndexOf('.') is > 0 and var dot ? (text[..dot], text[(dot + 1)..]) : (null, text);

    void BindReference(XElement element, string text, Template? pattern)
    {
        var (className, name) = Split(text);
        int component = -1;
        Member? member = null;
        // The test also fills the two variables above. Owner stops at the first type that passes,
        // so they belong to the owner it returns.
        var owner = Owner(className, type =>
        {
            if (Member.Find(type, name) is not { } m) return false;
            component = pattern is not null || m.ItemType == typeof(Node) ? -1
                : types.FindIndex(m.ItemType.IsAssignableFrom);
            // A pattern fits only a field of Template items; an object needs a field for nodes or
            // for a type that one of its components has. A field of the right name but the wrong
            // type doesn't end the search, which goes on outwards.
            if (pattern is not null ? m.ItemType != typeof(Template) : component < 0 && m.ItemType != typeof(Node))
                return false;
            member = m;
            return true;
        });
        if (owner is { } found) references.Add(new(found.Depth, found.Component, member!, component, pattern));
        else source.Complain(element,
            $"no component around has a field \"{text}\" for this {(pattern is null ? element.Name : "pattern")}");
    }

    void BindHandler(XElement element, int component, Member member, string happening, string text)
    {
        object? argument = null;
        // "UIPopupBag.OnClick_Tab(2)" has its bracket at 22 and yields the number 2. "true" and
        // "false" become bool, anything else stays text, and "()" passes an empty string rather
        // than no argument.
        int bracket = text.IndexOf('(');
        if (bracket > 0 && text.EndsWith(')'))
        {
            string inner = text[(bracket + 1)..^1];
            argument = int.TryParse(inner, out int number) ? number
                : inner is "true" or "false" ? inner == "true" : inner;
            text = text[..bracket];
        }
        // Splits after the brackets are gone, or a dot within the argument would be taken for the
        // end of the class name.
        var (className, method) = Split(text);
        // The nearest match may be the very component that raises the event: "on-click" without
        // its hyphen equals "OnClick" when case is ignored. Such a binding is refused.
        if (Owner(className, type => Messages.Has(type, method)) is not { } owner)
            source.Complain(element, $"no component around has a method \"{text}\"");
        else if (owner == (0, component)
            && method.Equals(happening.Replace("-", ""), StringComparison.OrdinalIgnoreCase))
            source.Complain(element,
                $"{happening}=\"{text}\" would call {element.Name} itself without end; name the class that is meant");
        else
            handlers.Add(new(component, member, owner.Depth, owner.Component, method, argument));
    }

    void ReadPattern(XElement element)
    {
        // A path takes precedence over an element inside. The inner element gets no outer, so its
        // bindings can't reach objects around the pattern.
        Template? pattern = (string?)element.Attribute("path") is { } path ? Resources.Load<Template>(path)
            : element.Elements().FirstOrDefault() is { } inner ? new XmlTemplate(source, inner, null) : null;
        if (pattern is null) { source.Complain(element, "a pattern needs a path or one element inside"); return; }
        foreach (string field in ((string?)element.Attribute("ref") ?? "").Split(' ',
            StringSplitOptions.RemoveEmptyEntries))
            BindReference(element, field, pattern);
    }

    void CheckTargets(XmlTemplate root)
    {
        foreach (var v in values)
            if (v.Node is { } name && !root.Contains(name))
                source.Problems.Add($"{source.File}: {Name} names #{name}, which isn't in this template");
        foreach (var child in children) child.CheckTargets(root);
    }

    /// <summary>
    /// Looks into an included template as well, so a target may be an object that Use brings in.
    /// </summary>
    bool Contains(string name) =>
        Name == name || included?.Contains(name) == true || children.Any(c => c.Contains(name));

    internal override Node Build(Node? parent) => BuildTree(parent, []);

    /// <param name="around">The objects that this one stands in, outermost first.</param>
    Node BuildTree(Node? parent, List<Node> around)
    {
        // An included template builds itself with a list of its own and connects its own names
        // first. What follows then lays this element's name, pose and components over the result.
        var node = included is null ? new Node(Name, parent) { Built = false } : included.Build(parent);
        node.Name = Name;
        node.Template = this;
        node.LocalPosition = LocalPosition; node.LocalRotation = LocalRotation; node.LocalScale = LocalScale;
        if (layer is { } l) node.Layer = l;
        if (tag is not null) node.Tag = tag;
        node.SetActive(active);
        // Starts after the components that an included template has already attached, which keeps
        // positions equal to those in types.
        for (int i = node.Components.Count; i < types.Count; i++)
            node.Attach((Component)Activator.CreateInstance(types[i])!, start: false);
        // From here on this node is the last entry, so depth 0 reads around[^1] and depth 2 reads
        // around[^3].
        around.Add(node);
        foreach (var v in values)
            if (v.Node is null)
                v.Member.Set(node.Components[v.Component],
                    v.Resource is null ? v.Constant : Resources.Load(v.Resource, (string)v.Constant!));
        // An owner further out than the tree being built is skipped.
        foreach (var r in references)
            if (r.OwnerDepth < around.Count)
                r.Member.Take(around[^(r.OwnerDepth + 1)].Components[r.OwnerComponent],
                    r.Pattern ?? (r.Component < 0 ? (object)node : node.Components[r.Component]));
        foreach (var h in handlers)
            if (h.OwnerDepth < around.Count)
                ((Callbacks)h.Member.Get(node.Components[h.Component])!).Add(
                    around[^(h.OwnerDepth + 1)].Components[h.OwnerComponent], h.Method, h.Argument);
        foreach (var child in children) child.BuildTree(node, around);
        // Only the outermost call connects, with all descendants built. The entry is removed
        // afterwards so that the next sibling sees only its own ancestors.
        if (around.Count == 1) Connect(node, node);
        around.RemoveAt(around.Count - 1);
        return node;
    }

    /// <summary>Sets the values that name another object, now that the whole tree stands.
    /// Included templates have done theirs.</summary>
    void Connect(Node node, Node root)
    {
        // Stops at nodes that come from another file. The node of a Use itself passes, since
        // BuildTree has made this file's element its Template.
        if (node.Template is not XmlTemplate t || t.source != source) return;
        // An unknown name leaves the member as it was. A found object that lacks a component of
        // the member's type sets it to null.
        foreach (var v in t.values)
            if (v.Node is not null && (root.Name == v.Node ? root : root.FindDeep(v.Node)) is { } other)
                v.Member.Set(node.Components[v.Component],
                    v.Member.Type == typeof(Node) ? other
                        : other.Components.FirstOrDefault(v.Member.Type.IsInstanceOfType));
        foreach (var child in node.Children) Connect(child, root);
    }
}
