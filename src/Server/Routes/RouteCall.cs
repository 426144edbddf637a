namespace Server;

/// <summary>A plain request of the web, such as a browser makes: for a page, with a form, or to one of the services.</summary>
/// <param name="Path">What follows the route's own word.</param>
/// <param name="Fields">The form of a POST, else the query.</param>
/// <param name="Body">The text of a PUT.</param>
/// <param name="Bearer">The token that came with it.</param>
public sealed record RouteCall(
    string Method, string[] Path, Dictionary<string, string> Fields, string Body, string Bearer, Caller Caller)
{
    /// <summary>A field; empty when it did not come.</summary>
    public string this[string name] => Fields.GetValueOrDefault(name, "");
}
