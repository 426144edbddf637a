using static Work.Art.Kit;

namespace Work.Art;

/// <summary>Parts of a symbol with keys of their own, for what no <see cref="Act"/> says: a fan that closes before it snaps open.</summary>
public static class Playing
{
    extension(Canvas c)
    {
        /// <summary>
        /// A part with keys for the seconds of the win: "0:0 0.14:-90 0.3:0". As in all clips y goes up, and turns are anticlockwise.
        /// What begins with "show" 0 is only seen in the win.
        /// </summary>
        public void Plays(Point pivot, (string Channel, string Keys)[] tracks, Action draw)
        {
            var hidden = tracks.Any(track => track.Channel == "show" && track.Keys.StartsWith("0:0", StringComparison.Ordinal));
            if (!c.Motions.HasActs)
            {
                if (!hidden || c.IsInTheAct) draw();
                return;
            }
            var name = c.FreeName("play");
            foreach (var clip in c.Motions.Acting)
                foreach (var (channel, keys) in tracks) c.Motions.Key(clip, name, channel, Manners.Scaled(keys, c.Factor(channel)));
            c.Layer(name, pivot, draw, hidden);
        }

        /// <summary>
        /// A small thing, drawn round the origin, that flies out from one place to another, perhaps over an arch, and is gone there.
        /// </summary>
        public void Flies(Point from, Point to, double start, double seconds, Action draw, double arch = 0, double turn = 0)
        {
            string At(double share) => Number(start + seconds * share, 3);
            var (x, y) = (Number(to.X - from.X, 1), Number(from.Y - to.Y, 1));
            var top = arch == 0 ? "" : $"{At(0.4)}:{Number(Math.Max(0, from.Y - to.Y) + arch, 1)} ";
            c.Plays(from,
            [
                ("show", $"0:0 {At(0)}:1 {At(1)}:0"), ("x", $"{At(0)}:0 {At(1)}:{x}"), ("y", $"{At(0)}:0 {top}{At(1)}:{y}"),
                ("scale", $"{At(0)}:0.5 {At(0.5)}:1.2 {At(0.85)}:1.2 {At(1)}:0.6"), ("turn", $"{At(0)}:0 {At(1)}:{Number(turn)}"),
            ], () => c.Apart(() => c.At(from, draw)));
        }
    }
}
