using System.Numerics;

namespace Client.Slots.WonderlandStory;

/// <summary>The total of a feature: first its pay alone, then, once the multiplier has struck it, the count to what is paid.</summary>
public sealed class PopFreeSpin_WonderlandStory(SlotMachine machine) : PopFreeSpin(machine)
{
    private const float NoLine = 18;

    private Label? textTotalWinMoney;

    /// <summary>Where the amount stands on the plane.</summary>
    public Vector2 AmountPlace => textTotalWinMoney?.WorldPosition ?? default;

    /// <summary>Shows an amount that stands still, and no button.</summary>
    public void InitBeforeEndFreeSpinPop(long winMoney)
    {
        PlaySFX(TotalFanfare);
        Open(TotalFace);
        textTotalWinMoney = HangAmount();
        // No line stands below the total of the cards.
        if (Machine.Rules.CurSlotSubGameKey != GAME_TYPE_FREE_BASIC)
        {
            textTotalWinMoney.Y -= NoLine;
            textTotalWinMoney.Height = 100;
        }
        textTotalWinMoney.Text = SlotStringUtil.GetLastSize(winMoney, 70);
    }

    /// <summary>The multiplier has struck: the frame lights up.</summary>
    public void OnOffSFX(bool on) => Face?.Layer("lights")?.Active = on;

    /// <summary>Counts from one amount to another; ends when the player confirms it, or by itself.</summary>
    /// <param name="startMoney">Where the count begins.</param>
    /// <param name="winMoney">What is paid.</param>
    /// <param name="isLastDirMulti">It is open already, with the pay that the multiplier has struck.</param>
    /// <param name="info">The line below.</param>
    public Ending InitEndFreeSpinPop(long startMoney, long winMoney, bool isLastDirMulti, string info)
    {
        if (!isLastDirMulti) InitBeforeEndFreeSpinPop(startMoney);
        return CountTotal(textTotalWinMoney!, startMoney, winMoney, info);
    }
}
