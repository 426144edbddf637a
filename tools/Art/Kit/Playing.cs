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
            bool hidden = tracks.Any(track => track.Channel == "show" && track.Keys.StartsWith("0:0", StringComparison.Ordinal));
            if (!c.Motions.HasActs)
            {
                if (!hidden || c.IsInTheAct) draw();
                return;
            }
            string name = c.FreeName("play");
            foreach (string clip in c.Motions.Acting)
                foreach (var (channel, keys) in tracks) c.Motions.Key(clip, name, channel, Manners.Scaled(keys, c.Factor(channel)));
            c.Layer(name, pivot, draw, hidden);
        }
    }
}
