/*
 * On start, creates Count role figures below its own object, sets them in rows and starts a
 * numbered dance on each, so Count has to be set before then.
 */
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;

namespace SnowTown.Benchmarks;

/// <summary>Dressed girls who dance; all but the first are drawn as a crowd.</summary>
sealed class BenchmarkGirls : SceneComponent
{
    const int Near = 1, InRow = 6;

    static readonly string[] Roles = ["lumo", "Ava", "Bella", "Rose"];

    public int Count = 1;

    protected override void OnStart()
    {
        for (var i = 0; i < Count; i++)
        {
            var girl = LumoRoot.GetInstance<LumoRoleControl>()!.CreateTempRole(Roles[i % Roles.Length], $"Girl {i}", Transform)!;
            // Six stand in a row, 0.7 apart: with Count 12, i = 7 gets x = (1 - 2.5) * 0.7 = -1.05
            // and z = -0.9.
            girl.Transform.LocalPosition = new((i % InRow - Math.Min(Count - 1, InRow - 1) / 2f) * 0.7f, 0, i / InRow * -0.9f);
            girl.Dress.IsInCrowd = i >= Near;
            girl.Animation.SetAnimatorController("Girl_DanceAnimator");
            girl.Animation.animator.Play($"dance{i + 1:D2}");
        }
    }
}
