namespace Client.Slots.WonderlandStory;

/// <summary>The features, each with its wheel and its transition.</summary>
public enum ETYPE_SPIN { NONE, BASIC, FREE, BONUS }
