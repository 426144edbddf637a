using Client.Net;

namespace Client.Tables;

/// <summary>What the tables add to the game's voices.</summary>
public static class BettingVoice
{
    extension(SoundManager)
    {
        /// <summary>The word with which a voice calls a bet.</summary>
        public static string GetBettingFile(BettingType type) =>
            type == BettingType.Die && GameServerData.GetInstance().game_type == GameType.Holdem
                ? "FOLD"
                : type.ToString().ToUpperInvariant();
    }
}
