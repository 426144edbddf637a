namespace Work;

/// <summary>One word after ./work. A command is found by its class, so adding one touches no list.</summary>
public interface ICommand
{
    string Name { get; }

    /// <summary>One line for the list of commands.</summary>
    string Summary { get; }

    /// <summary>What "./work NAME --help" prints.</summary>
    string Help { get; }

    /// <summary>Does the work with the words after its name, and gives the exit code.</summary>
    int Run(string[] arguments);
}

/// <summary>Something was asked wrongly, or a program that the work needs is missing: told in one line, without a stack trace.</summary>
public sealed class UsageError(string message) : Exception(message);
