using Client.Tables.Holdem;

namespace Client.DevScenes.Tables;

/// <summary>Plays Hold'em by chance.</summary>
public sealed class AIHoldem(SceneInGameHoldem table) : AIBetting(table, 20);
