namespace Client.Net;

/// <summary>A part of the session's store that is emptied when the session closes.</summary>
public interface IClearable
{
    void Clear();
}
