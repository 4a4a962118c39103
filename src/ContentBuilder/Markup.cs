using System.Globalization;
using System.Runtime.CompilerServices;
using System.Xml.Linq;

namespace Brightmere.ContentBuilder;

/// <summary>Puts together the elements of templates that are written by code.</summary>
static class Markup
{
    /// <summary>Pairs of a name and a value become attributes, elements become children.</summary>
    public static XElement E(string name, params object[] parts)
    {
        var element = new XElement(name);
        foreach (object part in parts)
            if (part is ITuple { Length: 2 } pair)
                element.SetAttributeValue((string)pair[0]!, pair[1] is float number ? F(number) : pair[1]);
            else element.Add(part);
        return element;
    }

    public static string F(float value) => value.ToString("0.##", CultureInfo.InvariantCulture);
}
