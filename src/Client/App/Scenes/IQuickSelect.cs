namespace Client;

/// <summary>A page or popup that can be told on what to open: a tab, a kind of event.</summary>
public interface IQuickSelect
{
    void QuickSelect(string choice);
}
