namespace Shared;

/// <summary>The code of one card: suit × 100 + rank. An ace has a low (1) and a high (14) code; the server deals high ones.</summary>
public enum CardType : ushort
{
    None = 0,
    C1 = 101, C2 = 102, C3 = 103, C4 = 104, C5 = 105, C6 = 106, C7 = 107,
    C8 = 108, C9 = 109, C10 = 110, CJ = 111, CQ = 112, CK = 113, CA = 114,
    H1 = 201, H2 = 202, H3 = 203, H4 = 204, H5 = 205, H6 = 206, H7 = 207,
    H8 = 208, H9 = 209, H10 = 210, HJ = 211, HQ = 212, HK = 213, HA = 214,
    D1 = 301, D2 = 302, D3 = 303, D4 = 304, D5 = 305, D6 = 306, D7 = 307,
    D8 = 308, D9 = 309, D10 = 310, DJ = 311, DQ = 312, DK = 313, DA = 314,
    S1 = 401, S2 = 402, S3 = 403, S4 = 404, S5 = 405, S6 = 406, S7 = 407,
    S8 = 408, S9 = 409, S10 = 410, SJ = 411, SQ = 412, SK = 413, SA = 414,
    Joker = 500,
    /// <summary>A card known only from behind.</summary>
    Back = 700,
    Cut = 800,
    Unknown1 = 900, Unknown2 = 901, Unknown3 = 902, Unknown4 = 903,
}
