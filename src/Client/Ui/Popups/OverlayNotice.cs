namespace Client.Ui;

/// <summary>Says that something is done: below the middle, away from the money. It takes no press and outlasts the scene.</summary>
public static class OverlayNotice
{
    /// <param name="stays">For how many seconds.</param>
    public static void Show(string text, double stays = 2)
    {
        var plate = App.Current.Overlay.Add(new Sprite("toast") { Name = "notice", Border = 24, Deaf = true, Y = -120, Alpha = 0 });
        var label = plate.Add(new Label(text) { FontSize = 20, Weight = Weight.Bold });
        plate.Size = new(label.PrintedSize.X + 64, 52);
        plate.FadeTo(1, 0.15);
        plate.MoveYTo(-90, 0.3).With(Ease.OutQuad);
        plate.Animate(0, 1, stays, _ => { }).Then(() => plate.FadeTo(0, 0.3).Then(plate.Destroy));
    }
}
