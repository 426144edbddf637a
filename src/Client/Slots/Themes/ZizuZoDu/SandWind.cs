using System.Numerics;

namespace Client.Slots.ZizuZoDu;

/// <summary>Sand that blows across the reels while the expanding wins are shown.</summary>
public sealed class SandWind : Node
{
    public SandWind(Vector2 window)
    {
        Name = "Fx_S14_SpecialExpanding_sandwind";
        Size = window;
        Clip = true;
        Active = false;
        Add(new Emitter(Consts_ZizuZoDu.Art + "sand")
        {
            X = -window.X / 2 - 200, Area = new(0, window.Y + 60), Rate = 22, Life = (1.9f, 1.9f), Speed = (580, 900), Direction = (-5, 7),
            StartScale = (0.7f, 1.5f), FacesFlight = true,
        });
    }

    /// <summary>It rises, blows, and dies down.</summary>
    public void Blow(ConfigData_ZizuZoDu config)
    {
        Calm();
        Alpha = 0;
        Active = true;
        FadeTo(1, config.FxSpecialExpandingSandWildFadeInTime).Then(() =>
            FadeTo(0, config.FxSpecialExpandingSandWildFadeOutTime).Delay(config.FxSpecialExpandingSandWildWaitTime).Then(Calm));
    }

    /// <summary>It is gone at once, however far it has come.</summary>
    public void Calm()
    {
        CancelTweens();
        Active = false;
    }
}
