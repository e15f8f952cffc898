namespace Kiln;

/// <summary>What a face can show; meshes have shapes and clips have weights of these names. The last two move the eyes.</summary>
enum Expression
{
    Blink, Smile, Laugh, Surprised, Sad, Ouch, Wink, Kiss, Sleepy, Effort, Chew, Tender, Side, Up,
}

/// <summary>Brings expressions and looks to all renderers that take part in a face.</summary>
sealed class Face
{
    /// <summary>
    /// What she feels beside her clip, each 0 to 1: pleasure widens her resting smile, triumph leaves room for nothing else.
    /// </summary>
    public readonly record struct Mood(float Pleasure, float Laugh, float Gasp, float Triumph);

    readonly record struct Muscle(SkinnedRenderer Renderer, int Shape, Expression Expression);

    const float Shout = 0.28f;       // level of a voice that opens her mouth wide
    const float Content = 0.85f;     // the smile of a face that shows nothing else
    const float Pleased = 0.55f;     // more of it
    const float Laughing = 0.75f;
    // lifted brows and open lids; more for each radian that she is seen from above
    const float Friendly = 0.3f, FriendlyFromAbove = 1.6f, FriendlyWhenPleased = 0.45f;
    const float Noticeable = 0.4f;   // of 100; smaller changes would mix the shapes again for nothing

    readonly List<Muscle> _muscles = [];

    public Face(IEnumerable<SkinnedRenderer> renderers)
    {
        foreach (var renderer in renderers)
            for (var shape = 0; shape < (renderer.Mesh?.Shapes.Length ?? 0); shape++)
                if (Enum.TryParse<Expression>(renderer.Mesh!.Shapes[shape].Name, ignoreCase: true, out var expression)
                    && Enum.IsDefined(expression))
                    _muscles.Add(new(renderer, shape, expression));
    }

    /// <summary>Until it shows something again.</summary>
    public void Calm(bool closedEyes)
    {
        foreach (var (renderer, shape, expression) in _muscles)
            renderer.SetShape(shape, closedEyes && expression == Expression.Blink ? 100 : 0);
    }

    /// <param name="above">How far she is seen from above, in radians.</param>
    /// <param name="voice">How loud she is, 0 to 1.</param>
    public void Show(ClipBlend clips, Breath breath, float amount, Vector2 viewer, float above, float voice, Mood mood)
    {
        var rest = Rest() * (1 - MathF.Max(mood.Laugh * Laughing, mood.Gasp));
        var spoken = Felt(Expression.Sad) + Felt(Expression.Ouch) > 0.2f ? Expression.Surprised : Expression.Laugh;
        var look = new Vector2(Felt(Expression.Side), Felt(Expression.Up)) + breath.Glance() * amount;
        var gaze = viewer + look * new Vector2(0.048f, 0.030f);
        gaze = Vector2.Clamp(gaze, new(-0.050f, -0.030f), new(0.050f, 0.030f));
        foreach (var (renderer, shape, expression) in _muscles)
        {
            if (renderer.IsDestroyed)
                continue;
            var weight = Weight(expression);
            if (expression == spoken && voice > 0)
                weight = MathF.Max(weight * 0.4f, MathF.Min(voice / Shout, 1) * 0.85f);
            if (MathF.Abs(renderer.GetShape(shape) - weight * 100) > Noticeable)
                renderer.SetShape(shape, weight * 100);
            renderer.Gaze = gaze;
        }

        float Weight(Expression expression)
        {
            var wanted = Felt(expression);
            return expression switch
            {
                // pressed shut already
                Expression.Blink => MathF.Max(wanted, breath.Blink() * (1 - mood.Triumph))
                    * (1 - Math.Clamp(Felt(Expression.Ouch) + Felt(Expression.Wink), 0, 1)),
                // both lower the lids: together never beyond shut
                Expression.Sleepy => MathF.Min(wanted, 1 - MathF.Max(Felt(Expression.Blink), breath.Blink())),
                Expression.Laugh => MathF.Max(wanted, MathF.Max(mood.Laugh * Laughing, mood.Triumph) * (1 - mood.Gasp)),
                Expression.Surprised => MathF.Max(wanted, mood.Gasp),
                Expression.Smile => MathF.Max(wanted, (Content + Pleased * mood.Pleasure) * rest),
                // level brows and cut eyes look cross, most of all on a lowered face
                Expression.Tender => Math.Clamp(Friendly + FriendlyFromAbove * above + FriendlyWhenPleased * mood.Pleasure, 0,
                    1) * rest,
                _ => wanted,
            };
        }

        // What her clip shows, as far as triumph leaves it.
        float Felt(Expression expression) => clips.Face(expression) * (1 - mood.Triumph);

        // What other feelings leave of her resting face, 1 to 0.
        float Rest()
        {
            var felt = 0f;
            for (var feeling = Expression.Laugh; feeling < Expression.Tender; feeling++)
                felt += Felt(feeling);
            return Math.Clamp(1 - felt, 0, 1);
        }
    }
}
