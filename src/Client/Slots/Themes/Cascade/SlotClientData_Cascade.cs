namespace Client.Slots.Cascade;

/// <summary>The pace and the looks of a cascade machine: the "settings" of its record. Times in seconds.</summary>
public sealed record SlotClientData_Cascade : FallingPace
{
    /// <summary>From one reel to the next, as the old symbols leave and the first ones come.</summary>
    public float drop_reel_delay { get; init; } = 0.1f;

    /// <summary>A reel gets its new symbols only when its turn has come, not at the start of the phase.</summary>
    public bool creates_at_drop { get; init; }

    /// <summary>The bar's text and button change together with the world, into free spins and back, not with the total's popup.</summary>
    public bool bar_follows_world { get; init; }

    /// <summary>A smith stands beside the reels, and winners burst under his hammer.</summary>
    public bool has_smith { get; init; }

    /// <summary>A dragon sits beside the reels, and fire or ice announces each reel on which a multiplier is about to land.</summary>
    public bool has_dragon { get; init; }

    /// <summary>How long all reels wait while it does.</summary>
    public float drop_reel_multi_delay { get; init; } = 2;

    /// <summary>A stop press counts even when the answer came while the loading popup was shown.</summary>
    public bool skips_after_loading { get; init; }

    /// <summary>What a reel's depth and a large symbol's offset weigh against the row, once a round has landed.</summary>
    public required int result_depth_factor { get; init; }

    public required SymbolBounce symbol_bounce { get; init; }
    public required SymbolBounce scatter_bounce { get; init; }
    public required SymbolBounce multiplier_bounce { get; init; }

    // The wins of a phase, all counted from its start: their effect begins, the winners vanish, the amounts show, the next phase falls.
    public float symbol_win_effect_time { get; init; } = 0.3f;
    public float symbol_win_hide_time { get; init; } = 0.3f;
    public float symbol_win_mark_time { get; init; } = 0.3f;
    public float symbol_win_return_time { get; init; } = 1;

    /// <summary>How fast winners play their clip "win": where they soon vanish, their action comes sooner.</summary>
    public float symbol_win_speed { get; init; } = 1;

    /// <summary>By its id, the colour in which a symbol bursts.</summary>
    public required string[] symbol_colors { get; init; }

    /// <summary>The first whose range holds a value is its look; the last one takes all others.</summary>
    public required MultiplierLook[] multiplier_looks { get; init; }

    /// <summary>Multipliers count in the base game too.</summary>
    public bool collects_in_base { get; init; }

    /// <summary>Those of free spins go into a total that stays through the run.</summary>
    public bool keeps_total { get; init; }

    /// <summary>From a multiplier's motion to its flight; it may count from the end of the symbol's clip "win".</summary>
    public float fly_multiplier_timing { get; init; } = 0.2f;
    public bool fly_after_win { get; init; }

    public bool fly_trail { get; init; }

    /// <summary>How small a multiplier is when it arrives.</summary>
    public float fly_end_scale { get; init; } = 0.8f;

    /// <summary>Before the total of free spins flies into the box.</summary>
    public float total_multiplier_delay { get; init; } = 0.2f;

    // The box's own multiplier strikes its sum, and the round goes on: both counted from the last arrival.
    public float multiplier_result_time { get; init; } = 0.7f;
    public required float multiplier_result_end { get; init; }
    public string multiplier_result_sound { get; init; } = "";

    public required RoundBoxLook round_box { get; init; }

    public MultiplierLook LookOf(int multi) =>
        Array.Find(multiplier_looks, look => multi >= look.From && multi <= look.To) ?? multiplier_looks[^1];
}

/// <summary>A landing, by curves of keys of time and value: a hop from 2 below its place, or a squash from 0.9 of its size.</summary>
public sealed record SymbolBounce(float Time = 0.3f, float[][]? Curve = null, float[][]? Curve_x = null, float[][]? Curve_y = null)
{
    internal Curve? Hop { get; } = Read(Curve);
    internal Curve? SquashX { get; } = Read(Curve_x);
    internal Curve? SquashY { get; } = Read(Curve_y);

    private static Curve? Read(float[][]? keys) => keys == null ? null : new([.. keys.Select(key => new Curve.Key(key[0], key[1]))]);
}

/// <summary>How the multipliers of a range of values look, and the clip with which they are collected.</summary>
public sealed record MultiplierLook(string Skin, string Motion, int From = 0, int To = int.MaxValue, float Scale = 1)
{
    public string Figure => "multiplier-" + Skin;
}

/// <summary>The measures of a <see cref="RoundWinBox"/>. Heights count from its upper edge.</summary>
public sealed record RoundBoxLook
{
    public required float origin_wild_multi { get; init; }
    public required float origin_win_coin { get; init; }

    /// <summary>With so many rows the list begins to scroll: in the base game's box, and in that of free spins.</summary>
    public required int scroll_rows { get; init; }
    public required int scroll_rows_free { get; init; }

    /// <summary>Where the list stands then.</summary>
    public required float min_content_pos { get; init; }

    /// <summary>The height that a row adds to the list, and how far above the list a new one starts.</summary>
    public required float content_offset { get; init; }
    public required float new_item_pos_offset { get; init; }

    public required float round_drop_time { get; init; }
    public string round_drop_type { get; init; } = "linear";

    /// <summary>How far above its place a row comes to lie.</summary>
    public float item_lift { get; init; }

    /// <summary>The sizes of the sum's last group, as rows come and once it is multiplied.</summary>
    public required LastGroupSize sum_size { get; init; }
    public required LastGroupSize product_size { get; init; }

    /// <summary>Its upper edge flashes when rows have landed, its lower one when the sum is multiplied.</summary>
    public bool has_edge_fx { get; init; }
}

/// <summary>The size of an amount's last group, and a smaller one from so many digits on.</summary>
public sealed record LastGroupSize(int Size, int Small = 0, int FromDigits = 19)
{
    public string Write(long amount) => SlotStringUtil.GetLastSize(amount, amount < Math.Pow(10, FromDigits - 1) ? Size : Small);
}
