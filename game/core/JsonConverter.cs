using System.Text;
using System.Xml;

/// <summary>Converts an XML document to JSON. Attributes and children become members, and repeated ones become arrays.</summary>
public static class JsonConverter
{
    public static string XmlParse(string _xml)
    {
        var document = new XmlDocument { XmlResolver = null };
        document.LoadXml(_xml);
        return XmlToJSON(document);
    }

    public static string XmlToJSON(XmlDocument xmlDoc)
    {
        var json = new StringBuilder("{ ");
        XmlToJSONnode(json, xmlDoc.DocumentElement, true);
        return json.Append('}').ToString();
    }

    private static void XmlToJSONnode(StringBuilder sbJSON, XmlElement node, bool showNodeName)
    {
        if (showNodeName) sbJSON.Append($"\"{SafeJSON(node.Name)}\": ");
        sbJSON.Append('{');
        var members = new SortedDictionary<string, List<object>>(StringComparer.InvariantCulture);
        foreach (XmlAttribute attribute in node.Attributes) StoreChildNode(members, attribute.Name, attribute.InnerText);
        foreach (XmlNode child in node.ChildNodes)
        {
            if (child is XmlText) StoreChildNode(members, "value", child.InnerText);
            else if (child is XmlElement) StoreChildNode(members, child.Name, child);
        }

        foreach (var (name, values) in members)
        {
            if (values.Count == 1)
            {
                OutputNode(name, values[0], sbJSON, true);
                continue;
            }
            sbJSON.Append($"\"{SafeJSON(name)}\": [ ");
            foreach (object value in values) OutputNode(name, value, sbJSON, false);
            DropSeparator(sbJSON).Append(" ], ");
        }
        if (members.Count > 0) DropSeparator(sbJSON).Append(' ');
        sbJSON.Append('}');
    }

    /// <summary>An empty element becomes null, and an element with only a text becomes that text.</summary>
    private static void StoreChildNode(SortedDictionary<string, List<object>> members, string name, object value)
    {
        if (value is XmlElement { HasAttributes: false } element)
        {
            if (!element.HasChildNodes) value = null;
            else if (element is { ChildNodes.Count: 1, FirstChild: XmlText text }) value = text.InnerText;
        }
        if (!members.TryGetValue(name, out var values)) members[name] = values = [];
        values.Add(value);
    }

    private static void OutputNode(string childname, object alChild, StringBuilder sbJSON, bool showNodeName)
    {
        if (alChild is XmlElement element) XmlToJSONnode(sbJSON, element, showNodeName);
        else
        {
            if (showNodeName) sbJSON.Append($"\"{SafeJSON(childname)}\": ");
            sbJSON.Append(alChild is string text ? $"\"{SafeJSON(text.Trim())}\"" : "null");
        }
        sbJSON.Append(", ");
    }

    private static StringBuilder DropSeparator(StringBuilder json) => json.Remove(json.Length - 2, 2);

    private static string SafeJSON(string sIn)
    {
        var text = new StringBuilder(sIn.Length);
        foreach (char c in sIn)
        {
            if (c == '\'' || char.IsControl(c)) text.Append($"\\u{(int)c:x4}");
            else if (c is '"' or '\\' or '/') text.Append('\\').Append(c);
            else text.Append(c);
        }
        return text.ToString();
    }
}
