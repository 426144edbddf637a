namespace Client.Net;

/// <summary>Events by name, for those that do not know each other: sign-in and what follows it.</summary>
public sealed class EventBus : cSingletonNative<EventBus>
{
    /// <summary>With whether the buttons of the sign-in are shown.</summary>
    public const string LOGIN_BUTTON_SETTING = nameof(LOGIN_BUTTON_SETTING);

    public const string LOGIN_FAIL = nameof(LOGIN_FAIL);

    /// <summary>With the kind of sign-in and its token.</summary>
    public const string LOGIN_SUCCESS = nameof(LOGIN_SUCCESS);

    public const string APPLE_WITHDRAW_FAIL = nameof(APPLE_WITHDRAW_FAIL);
    public const string APPLE_WITHDRAW_SUCCESS = nameof(APPLE_WITHDRAW_SUCCESS);
    public const string SECOND_PASSWORD = nameof(SECOND_PASSWORD);
    public const string DATING_TAB_UPDATE = nameof(DATING_TAB_UPDATE);

    private readonly Dictionary<string, Signal<object[]>> events = [];

    /// <summary>The signal of a name; nodes listen to it like to any other.</summary>
    public Signal<object[]> On(string name)
    {
        if (!events.TryGetValue(name, out var signal)) events[name] = signal = new Signal<object[]>();
        return signal;
    }

    public void Raise(string name, params object[] values) => On(name).Raise(values);
}
