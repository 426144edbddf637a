using System.Net;

namespace Server;

/// <summary>Tells the users of this machine apart, by the system's tables of connections.</summary>
internal static class MachineUser
{
    /// <summary>The tables, and what stands before an address in them.</summary>
    private static readonly (string File, string Before)[] tables = [("/proc/net/tcp", ""), ("/proc/net/tcp6", "0000000000000000FFFF0000")];

    /// <summary>The number of the user whose program is at the first end of a connection; empty where the system does not tell.</summary>
    public static string Of(IPEndPoint there, IPEndPoint here)
    {
        foreach (var (file, before) in tables.Where(table => File.Exists(table.File)))
        {
            // Only a connection that stands, which is state 01, belongs to somebody.
            var connection = $" {before}{Written(there)} {before}{Written(here)} 01 ";
            if (File.ReadLines(file).FirstOrDefault(row => row.Contains(connection)) is { } row)
                return row.Split(' ', StringSplitOptions.RemoveEmptyEntries)[7];
        }
        return "";
    }

    private static string Written(IPEndPoint end) =>
        $"{Convert.ToHexString([.. end.Address.MapToIPv4().GetAddressBytes().Reverse()])}:{end.Port:X4}";
}
