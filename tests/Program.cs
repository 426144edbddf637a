using Server;

// The test runner loads this assembly and never comes here. Started by itself it is a server that a test can kill.
using var server = LocalServer.Start(new ServerOptions { Content = new Content().Root, Data = args[0], Port = int.Parse(args[1]) });
Console.WriteLine(server.Address);
Thread.Sleep(Timeout.Infinite);
