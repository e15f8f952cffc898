namespace Kiln;

/// <summary>Breathing, balancing, small looks, blinking. It has its own clock and so no seam, whatever clip plays.</summary>
sealed class Breath(int person)
{
    const float BlinkEvery = 3.4f, GlanceEvery = 1.3f;

    float _time;

    float Deep => MathF.Sin(_time * 1.75f);
    float Sway => MathF.Sin(_time * 0.83f) + 0.5f * MathF.Sin(_time * 1.37f + 1);
    float Drift => MathF.Sin(_time * 0.61f + 2) + 0.6f * MathF.Sin(_time * 1.13f);

    /// <summary>How the hips move over the standing feet.</summary>
    public Vector3 HipShift(float amount) => new Vector3(-0.0035f * Sway, -0.0012f * (1 - Deep), 0) * amount;

    public void MoveOn(double time) => _time = (float)(time % 3600) + person * 7.3f;

    public void AddTo(LivingBody body, float amount)
    {
        var chest = Bend.By(-1.1f * Deep * amount, 0, -0.5f * Sway * amount);
        var third = Bend.Share(chest, 1 / 3f);
        body.Add(body.Spine, third);
        body.Add(body.Spine1, third);
        body.Add(body.Chest, third);

        // The head is held by itself, it doesn't nod along with the chest.
        var head = Bend.By(0.7f * MathF.Sin(_time * 1.75f - 0.7f) * amount, 1.2f * Drift * amount, 0.7f * Sway * amount)
            * Quaternion.Inverse(chest);
        body.Add(body.Neck, Bend.Share(head, 0.45f));
        body.Add(body.Head, Bend.Share(head, 0.55f));

        var shrug = 1.3f * (Deep + 0.4f) * amount;
        body.Add(body.Left.Clavicle, Bend.By(0, 0, -shrug));
        body.Add(body.Right.Clavicle, Bend.By(0, 0, shrug));
    }

    /// <summary>How far the eyes are closed anyway, 0 to 1.</summary>
    public float Shut { get; set; }

    /// <summary>A blink every two to five seconds, now and then a double one: shut in 0.07 s, open in 0.13 s.</summary>
    public float Blink()
    {
        var moment = (int)(_time / BlinkEvery);
        var since = _time - (moment + 0.1f + 0.6f * Pick(moment, 0)) * BlinkEvery;
        return MathF.Max(Shut, MathF.Max(Lid(since), Pick(moment, 50) > 0.8f ? Lid(since - 0.3f) : 0));
    }

    /// <summary>Eyes jump a little and rest, they never glide. To her left and up, -1 to 1.</summary>
    public Vector2 Glance()
    {
        var moment = (int)(_time / GlanceEvery);
        var jump = Math.Clamp((_time - moment * GlanceEvery) / 0.05f, 0, 1);
        return Vector2.Lerp(Spot(moment - 1), Spot(moment), jump);
    }

    /// <summary>Half-shut eyes look sly, so the lids hurry past the middle.</summary>
    static float Lid(float since)
    {
        const float Shutting = 0.07f, Shut = 0.09f, Open = 0.2f;
        var share = since < Shutting ? since / Shutting : 1 - (since - Shut) / (Open - Shut);
        return Ease.Smooth.At(Ease.Smooth.At(share));
    }

    Vector2 Spot(int moment) => new(Aside(moment, 100), Aside(moment, 200));
    float Aside(int moment, int kind) => Pick(moment, kind) > 0.55f ? (Pick(moment, kind + 9) - 0.5f) * 0.5f : 0;

    /// <summary>Always the same number for a moment and a person, so nothing is used up from the game's chances.</summary>
    float Pick(int moment, int kind)
    {
        var mixed = (uint)moment * 2654435761u ^ (uint)(person + kind + 1) * 2246822519u;
        mixed = (mixed ^ (mixed >> 15)) * 3266489917u;
        return ((mixed ^ (mixed >> 13)) & 0xFFFF) / 65535f;
    }
}
