using System.Numerics;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>
/// A setting with a few choices side by side. The place of the chosen one is kept
/// on this device and nowhere else, so that all screens with this setting agree.
/// </summary>
public class SettingItem : Node
{
    private const float RowHeight = 48, Rim = 4;

    private readonly string key;
    private readonly int defaultValue;
    private readonly List<(Node Mark, Label Label)> options = [];

    /// <param name="key">The name under which it is kept.</param>
    /// <param name="texts">The choices by their place.</param>
    public SettingItem(string key, float width, int defaultValue, params string[] texts)
    {
        this.key = key;
        this.defaultValue = defaultValue;
        Name = "settingItem";
        Size = new(width, RowHeight);
        Add(new Sprite("well") { Size = Size });
        var cell = new Vector2((width - 2 * Rim) / texts.Length, RowHeight - 2 * Rim);
        for (var i = 0; i < texts.Length; i++)
        {
            var index = i;
            var option = Add(new Node($"{i}")
            {
                Size = cell, X = (i + 0.5f) * cell.X - (width / 2 - Rim), Touchable = true, TouchMargin = 4, Clicked = () => Choose(index),
            });
            // The first place means "off" throughout, which is no colour to shine.
            var mark = option.Add(new Sprite(i == 0 ? "bar:navy" : "bar:jade") { Name = "on", Size = cell });
            options.Add((mark, option.Add(new Label(texts[i]) { FontSize = 17, Size = cell - new Vector2(16, 8), Fit = true })));
        }
    }

    /// <summary>An on/off setting; on is place 1.</summary>
    public static SettingItem Switch(string key, string text) =>
        new(key, 264, 1, LocalizingManager.GetStr(text + "_off"), LocalizingManager.GetStr(text + "_on"));

    /// <summary>Runs whenever a place was set.</summary>
    public Action? OnChange { get; set; }

    /// <summary>Runs after the player changed it.</summary>
    public Action? OnChoose { get; set; }

    protected virtual string Key => key;

    public int GetIndex() => App.Prefs.GetInt(Key, defaultValue);

    public void SetIndex(int index)
    {
        App.Prefs.Set(Key, index);
        OnChange?.Invoke();
        Draw();
    }

    protected override void OnShow() => Draw();

    private void Choose(int index)
    {
        if (index == GetIndex()) return;
        SoundManager.GetInstance().PlaySFX("Sys_Mouse_Click");
        SetIndex(index);
        OnChoose?.Invoke();
    }

    private void Draw()
    {
        var chosen = GetIndex();
        for (var i = 0; i < options.Count; i++)
        {
            var on = i == chosen;
            var (mark, label) = options[i];
            mark.Active = on;
            (label.Weight, label.Color) = on ? (Weight.ExtraBold, Color.White) : (Weight.SemiBold, Ink.Hint);
            label.Shadow = on ? (i == 0 ? Ramp.Navy : Ramp.Jade).Ink.WithAlpha(0.6f) : null;
        }
    }
}

/// <summary>A setting that every user of the device has for himself.</summary>
public sealed class SettingItemPush(string key, string text)
    : SettingItem(key, 264, 0, LocalizingManager.GetStr(text + "_off"), LocalizingManager.GetStr(text + "_on"))
{
    protected override string Key => PlayerSettingData.GetInstance().GetUserKey(base.Key);
}
