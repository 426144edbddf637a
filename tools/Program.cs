/*
 * Finds the ICommand classes of this assembly by reflection, creates each without arguments, and
 * runs the one named by the first word. A UsageError becomes one line on the error stream and exit
 * code 2; other exceptions are not caught.
 */
using Work;

var commands = typeof(ICommand).Assembly.GetTypes()
    .Where(type => type.IsAssignableTo(typeof(ICommand)) && !type.IsAbstract)
    .Select(type => (ICommand)Activator.CreateInstance(type)!)
    .OrderBy(command => command.Name, StringComparer.Ordinal)
    .ToList();

if (args is [] or ["--help" or "-h"])
{
    Console.WriteLine("The workshop. ./work COMMAND --help tells more of each.\n");
    foreach (var command in commands) Console.WriteLine($"  {command.Name,-10}{command.Summary}");
    return 0;
}

try
{
    var command = commands.Find(command => command.Name == args[0])
        ?? throw new UsageError($"There is no command \"{args[0]}\": ./work --help lists them.");
    // Help is printed only when it is the single word after the name; otherwise the command gets
    // all words but its name.
    if (args is not [_, "--help" or "-h"]) return command.Run(args[1..]);
    Console.WriteLine(command.Help);
    return 0;
}
catch (UsageError error)
{
    Console.Error.WriteLine(error.Message);
    return 2;
}
