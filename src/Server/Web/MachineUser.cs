using System.Globalization;
using System.Net;

namespace Server;

/// <summary>Tells the users of this machine apart, by the system's tables of connections.</summary>
internal static class MachineUser
{
    /// <summary>The tables, and what stands before an address in them.</summary>
    private static readonly (string File, string Before)[] tables = [("/proc/net/tcp", ""), ("/proc/net/tcp6", "0000000000000000FFFF0000")];

    /// <summary>
    /// The numbers of the users whose programs are connected to an end on this machine, by their own ends; nobody where the system does
    /// not tell.
    /// </summary>
    public static Dictionary<IPEndPoint, string> At(IPEndPoint here)
    {
        var users = new Dictionary<IPEndPoint, string>();
        foreach (var (file, before) in tables.Where(table => File.Exists(table.File)))
        {
            // Only a connection that stands, which is state 01, belongs to somebody.
            var connected = $" {before}{BitConverter.ToUInt32(here.Address.GetAddressBytes()):X8}:{here.Port:X4} 01 ";
            foreach (var row in File.ReadLines(file).Where(row => row.Contains(connected)))
            {
                var cells = row.Split(' ', StringSplitOptions.RemoveEmptyEntries);
                var there = cells[1][before.Length..].Split(':').Select(number => uint.Parse(number, NumberStyles.HexNumber)).ToArray();
                users[new(there[0], (int)there[1])] = cells[7];
            }
        }
        return users;
    }
}
