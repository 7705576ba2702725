/*
 * Tests what drawing relies on: materials shared or copied per renderer, particle systems that
 * play as a tree, line widths, the corners of a cube and passes that add to a camera's picture.
 * GlowFeature hands its GlowPass to the engine, and the pass appends entries that the last test
 * reads back through Camera::Drawn. The fixture gives its tests a Context of their own, while the
 * last test starts an Engine on test content.
 */
#include "engine/Engine.h"
#include "engine/EngineSettings.h"
#include "engine/assets/Assets.h"
#include "engine/assets/LiveAssets.h"
#include "engine/cameras/Camera.h"
#include "engine/frame/FrameLoop.h"
#include "engine/rendering/LineRenderer.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/rendering/ParticleSystem.h"
#include "engine/scene/Scenes.h"
#include "tests/ErrorOf.h"

using namespace rooftop;

namespace {

const ShaderProperty Alpha("_Alpha");

// Draws every part of some meshes once more.
class GlowPass : public RenderPass
{
public:
	// May hold null or destroyed renderers, which Execute skips. A living one needs a Mesh,
	// because its SubMeshes are counted.
	std::vector<Ref<MeshRenderer>> Renderers;

	void Execute(DrawList& picture) override
	{
		for (const Ref<MeshRenderer>& renderer : Renderers)
			for (int part = 0; renderer && part < renderer->Mesh->SubMeshes.Count(); ++part)
				picture.push_back({renderer, part, nullptr});
	}
};

class GlowFeature : public RenderFeature
{
public:
	void Create() override { Pass.Event = DrawEvent::AfterTransparents; }
	void AddRenderPasses(const Camera&, std::vector<RenderPass*>& passes) override
	{
		// The list gets a pointer into this feature, so the feature has to outlive its use.
		passes.push_back(&Pass);
	}

	GlowPass Pass;

	DESCRIBED(GlowFeature)
};

struct RenderingTest : testing::Test
{
	Context Fresh;
	Scenes& World = Scenes::Current();
};

} // namespace

DESCRIBE_DERIVED(GlowFeature, RenderFeature)

TEST_F(RenderingTest, ARendererCopiesAMaterialToChangeItAlone)
{
	auto brick = std::make_shared<const Material>(Material{.Shader = "Lit", .Floats = {{Alpha, 1.0f}}});
	auto& near = World.Create("Near").Add<MeshRenderer>();
	auto& far = World.Create("Far").Add<MeshRenderer>();
	near.Materials = far.Materials = {brick};

	// OwnMaterial puts a copy into near's slot, so far still points to brick itself.
	near.OwnMaterial().Floats[Alpha] = 0.5f;
	EXPECT_EQ(*near.Materials[0]->Floats.Find(Alpha), 0.5f);
	EXPECT_EQ(near.OwnMaterial().Floats[Alpha], 0.5f) << "copied once";
	EXPECT_EQ(far.Materials[0], brick);

	// The const asset stays at 1. Live finds the same changeable version through brick and through
	// far's slot.
	Live(brick).Floats[Alpha] = 0.25f;
	EXPECT_EQ(*brick->Floats.Find(Alpha), 1);
	EXPECT_EQ(Live(far.Materials[0]).Floats[Alpha], 0.25f) << "all who share it see the same";
	EXPECT_EQ(ErrorOf([&] { far.OwnMaterial(1); }), "Far has no material 1.");

	// An empty list gets its slot 0 on demand, whereas far was refused a slot 1.
	auto& bare = World.Create("Bare").Add<MeshRenderer>();
	bare.OwnMaterial().Floats[Alpha] = 0.5f;
	EXPECT_EQ(*bare.Materials[0]->Floats.Find(Alpha), 0.5f);
}

TEST_F(RenderingTest, ParticlesPlayWithThoseBelowThem)
{
	SceneObject& fire = World.Create("Fire");
	auto& flames = fire.Add<ParticleSystem>();
	auto& sparks = World.Create("Sparks", &fire).Add<ParticleSystem>();
	EXPECT_TRUE(sparks.IsPlaying());
	flames.Stop();
	EXPECT_FALSE(sparks.IsPlaying());

	sparks.IsLooping = false;
	sparks.Duration = 1;
	flames.Play();
	FrameLoop::Current().RunFrame(0.9f);
	EXPECT_TRUE(sparks.IsPlaying());
	// 0.9 + 0.9 = 1.8 seconds is past the Duration of 1, so sparks end by themselves while flames
	// go on.
	FrameLoop::Current().RunFrame(0.9f);
	EXPECT_FALSE(sparks.IsPlaying());
	EXPECT_TRUE(flames.IsPlaying());
	fire.SetActive(false);
	EXPECT_FALSE(flames.IsPlaying());
}

TEST_F(RenderingTest, ALineStartsAsWideAsItIsTold)
{
	auto& laser = World.Create("Laser").Add<LineRenderer>();
	laser.WidthMultiplier = 0.5f;
	EXPECT_EQ(laser.StartWidth(), 0.5f);
	laser.SetStartWidth(0.1f);
	EXPECT_FLOAT_EQ(laser.StartWidth(), 0.1f);
	// The far end of the curve keeps its 1: the start is narrowed alone.
	EXPECT_FLOAT_EQ(laser.WidthCurve.Evaluate(1), 1);
}

TEST(Meshes, ACubeLooksOutOnAllSides)
{
	const Mesh cube = CreateCube(2, 4, 6);
	// Six sides have four corners each, since a corner needs another normal on each side it
	// touches. Two triangles per side give 6 * 2 * 3 = 36 indices.
	ASSERT_EQ(cube.Vertices.Count(), 24);
	ASSERT_EQ(cube.Triangles.Count(), 36);
	for (int i = 0; i < 36; i += 3)
	{
		const int* corners = &cube.Triangles[i];
		const Vector3& first = cube.Vertices[corners[0]];
		const Vector3& normal = cube.Normals[corners[0]];
		// The order of its corners decides where a triangle faces, so the cross product has to
		// agree with the stored normal.
		EXPECT_EQ(Cross(cube.Vertices[corners[1]] - first, cube.Vertices[corners[2]] - first).Normalized(), normal);
		// Half the size is {1, 2, 3}. On the side facing -Y a corner has y = -2, and -2 * -1 = 2;
		// a normal pointing inwards would give -2.
		EXPECT_FLOAT_EQ(Dot(first, normal), std::abs(Dot({1, 2, 3}, normal)));
	}
}

TEST(RenderFeatures, DrawIntoEveryPictureWhileTheyAreActive)
{
	Engine engine({.Content = {"tests/content/rendering"}});
	auto& body = Scenes::Current().Create("Body").Add<SkinnedMeshRenderer>();
	body.Mesh = std::make_shared<Mesh>(Mesh{.SubMeshes = {{}, {}, {}}});
	auto& camera = Scenes::Current().Create("Eye").Add<Camera>();
	const auto settings = Assets::Current().Get<EngineSettings>("Engine");
	// The settings in the test content must list a GlowFeature second, as the cast doesn't check
	// it.
	auto& glow = static_cast<GlowFeature&>(*Live(settings->Renderer).Features[1]);
	glow.Pass.Renderers = {body, nullptr};
	engine.Frames(1);
	EXPECT_EQ(camera.Drawn().size(), 0u);

	glow.IsActive = true;
	engine.Frames(1);
	// Three parts give three entries, and the null renderer adds none.
	ASSERT_EQ(camera.Drawn().size(), 3u);
	EXPECT_EQ(camera.Drawn()[2].SubMesh, 2);

	// The pass keeps its Ref to body, which turns false once the object is destroyed.
	body.Object().Destroy();
	engine.Frames(1);
	EXPECT_EQ(camera.Drawn().size(), 0u);
}
