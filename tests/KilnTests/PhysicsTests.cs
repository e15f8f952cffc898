/// <summary>
/// Checks ray casts and the contacts of moving bodies against small scenes built by the helpers.
/// Rays are compared with places worked out from the geometry. Movers and bodies are shifted a
/// little each frame, followed by an engine step, while their Entered events are written to a list,
/// so that both the number and the order of contacts can be checked.
/// </summary>
public sealed class PhysicsTests : EngineTest
{
    static BoxCollider Box(string name, Vector3 place, Vector3 size, bool trigger = false)
    {
        var thing = new SceneObject(name);
        thing.Transform.Position = place;
        return thing.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (size, trigger));
    }

    static CapsuleMover Runner(Vector3 place)
    {
        var runner = new SceneObject("Runner");
        runner.Transform.Position = place;
        // Half the height equals the middle's 0.6, so the capsule's foot is at the object's own
        // position.
        return runner.Add<CapsuleMover>(mover => (mover.Center, mover.Radius, mover.Height) = (new(0, 0.6f, 0), 0.3f, 1.2f));
    }

    /// <summary>A hilly square of ground, 40 m wide, with texture places from 0 to 1.</summary>
    static Mesh Hills()
    {
        const int Side = 41;
        var mesh = new Mesh { Still = new StillVertex[Side * Side] };
        var indices = new List<uint>();
        for (var i = 0; i < mesh.Still.Length; i++)
        {
            var (x, z) = (i % Side, i / Side);
            mesh.Still[i] = new() { Place = new(x - 20, Height(x - 20, z - 20), z - 20), Uv = new Vector2(x, z) / (Side - 1) };
            // Each corner that has neighbours to the left and behind closes one square with two
            // triangles of the same winding. Corner 42, at (1, 1), adds 0, 42, 41 and 0, 1, 42.
            if (x > 0 && z > 0)
                indices.AddRange([(uint)(i - Side - 1), (uint)i, (uint)(i - 1), (uint)(i - Side - 1), (uint)(i - Side), (uint)i]);
        }
        mesh.Indices = [.. indices];
        return mesh;
    }

    static float Height(float x, float z) => MathF.Sin(x * 0.4f) + MathF.Cos(z * 0.3f);

    [Fact]
    public void ARayFindsTheGroundOfAMovedMesh()
    {
        var ground = new SceneObject("Ground");
        ground.Add<MeshCollider>(collider => collider.Mesh = Hills());
        ground.Transform.Position = new(100, 5, 0);
        ground.Transform.LocalScale = new(2);
        for (var i = 0; i < 200; i++)
        {
            // Stays a metre inside the edge in the mesh's own space; the ray is then scaled by 2
            // and moved by 100, like the ground.
            var (x, z) = (Chance.Shared.Next(-19f, 19f), Chance.Shared.Next(-19f, 19f));
            Assert.True(Physics.Ray(new(new(100 + 2 * x, 50, 2 * z), -Vector3.UnitY), out var hit));
            // The triangles are flat between corners a metre apart, so the hit lies a little off
            // the curve. Texture places are linear in x and z and can be compared far more
            // closely.
            Assert.Equal(5 + 2 * Height(x, z), hit.Point.Y, 0.15f);
            Assert.Equal(new Vector2(x + 20, z + 20) / 40, hit.Uv, new Near(0.001f));
            Assert.True(hit.Normal.Y > 0.5f);
        }
        // The moved ground spans 60 to 140 in x, so nothing may be left at 0, where the mesh would
        // lie unmoved.
        Assert.False(Physics.Ray(new(new(0, 50, 0), -Vector3.UnitY), out _));
    }

    sealed class Near(float most) : IEqualityComparer<Vector2>
    {
        public bool Equals(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < most;
        /// <summary>
        /// Near values must count as equal, so they can't have hashes that differ.
        /// </summary>
        public int GetHashCode(Vector2 v) => 0;
    }

    [Fact]
    public void RaysTellHitsFromNearToFarAndSkipHiddenLayers()
    {
        Box("far", new(0, 0, 9), Vector3.One);
        // Added after the far box, so the order of hits can't come from the order of creation.
        // Turned by 45 degrees, it points an edge at the ray, half a diagonal, or 0.707, before
        // its middle.
        Box("near", new(0, 0, 3), Vector3.One, trigger: true).Transform.Turn(Vector3.UnitY, 45);
        Box("hidden", new(0, 0, 1), new(0.5f)).Object.Layer = 2;
        var hits = new List<RayHit>();
        Physics.RayAll(new(Vector3.Zero, Vector3.UnitZ), hits);
        Assert.Equal(["near", "far"], hits.Select(hit => hit.Collider.Object.Name));
        Assert.Equal(3 - MathF.Sqrt(0.5f), hits[0].Distance, 0.001f);
        Assert.Equal(-Vector3.UnitZ, hits[1].Normal);
    }

    [Fact]
    public void ARunnerMeetsEachThingOnceButNothingThatARestartLeavesOut()
    {
        Box("ground", new(0, -1, 100), new(20, 2, 400));
        for (var z = 2; z < 300; z += 2)
            Box($"coin {z}", new(0, 0.5f, z), new(0.4f), trigger: true);
        var runner = Runner(Vector3.Zero);
        var met = new List<string>();
        runner.Entered += collider => met.Add(collider.Object.Name);
        void Run(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                // The small push downwards keeps the runner on the ground, whose top is at 0.
                runner.Move(new(0, -0.01f, 0.25f));
                Engine.Step();
            }
        }
        Run(41);
        Assert.True(runner.Grounded);
        Assert.Equal(0, runner.Transform.Position.Y, 0.02f);
        // Setting the position is a jump, not a movement: from 10.25 to 210.25 the coins between
        // are not met, and the ground, still underfoot, is not entered anew.
        runner.Transform.Position += Vector3.UnitZ * 200;
        Run(8);
        Assert.Equal(["ground", "coin 2", "coin 4", "coin 6", "coin 8", "coin 10", "coin 210", "coin 212"], met);
    }

    [Fact]
    public void ARunnerSlidesAlongAWallAndHearsOfItFirst()
    {
        var wall = Box("wall", new(1.5f, 0, 0), new(1, 4, 100));
        var runner = Runner(Vector3.Zero);
        var heard = new List<string>();
        wall.Entered += body => heard.Add(body.Object.Name);
        runner.Entered += collider => heard.Add(collider.Object.Name);
        for (var i = 0; i < 60; i++)
        {
            runner.Move(new(0.1f, 0, 0.1f));
            Engine.Step();
            (runner.Enabled, runner.Enabled) = (false, true);   // no new entry
        }
        Assert.Equal(["wall", "Runner"], heard);
        // The wall's face is at 1 and the radius is 0.3, so X stops at 0.7, while Z gets its full
        // 60 x 0.1.
        Assert.Equal(0.7f, runner.Transform.Position.X, 0.02f);
        Assert.Equal(6, runner.Transform.Position.Z, 0.1f);
    }

    [Fact]
    public void AMovingBodyTouchesWithAllItsColliders()
    {
        var area = Box("area", new(0, 0, 10), new(1), trigger: true);
        var jumper = new SceneObject("Jumper");
        var body = jumper.Add<Body>();
        var ski = jumper.Child("Ski");
        ski.Transform.LocalPosition = new(0.2f, 0, 1);
        // Reaches from 0.2 to 1.8 ahead of the jumper, which has no collider itself. It overlaps
        // the area for about nine frames, and these must count as one entry.
        ski.Add<BoxCollider>(box => box.Size = new(0.1f, 0.05f, 1.6f));
        var entries = 0;
        body.Entered += _ => entries++;
        for (var z = 0f; z < 20; z += 0.3f)
        {
            jumper.Transform.Position = new(0, 0, z);
            Engine.Step();
        }
        Assert.Equal(1, entries);
    }
}
