namespace Tests;

/// <summary>What a test throws inside a routine or handler to see the game go on. Anything else thrown there fails the test.</summary>
public sealed class DeliberateFault() : Exception("on purpose");
