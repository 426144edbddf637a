namespace Shared;

/// <summary>A card's code: suit × 100 + rank, with suits C, H, D, S from 1 and the ace as 14.</summary>
public enum CardType : ushort
{
    None = 0,
    C1 = 101, C2, C3, C4, C5, C6, C7, C8, C9, C10, CJ, CQ, CK, CA,
    H1 = 201, H2, H3, H4, H5, H6, H7, H8, H9, H10, HJ, HQ, HK, HA,
    D1 = 301, D2, D3, D4, D5, D6, D7, D8, D9, D10, DJ, DQ, DK, DA,
    S1 = 401, S2, S3, S4, S5, S6, S7, S8, S9, S10, SJ, SQ, SK, SA,
    Joker = 500,
    /// <summary>A card lying face down.</summary>
    Back = 700,
    /// <summary>The cut card of a shoe.</summary>
    Cut = 800,
    Unknown1 = 900,
    Unknown2 = 901,
    Unknown3 = 902,
    Unknown4 = 903,
}
