/*
 * Tests the overlay feature from the outside: a frame is run, then the camera is asked what it
 * drew. The list of meshes comes from a callback, so changing the list needs no second
 * SetMeshes().
 */
#include "studio/rendering/OverlayRenderFeature.h"

#include "engine/Engine.h"
#include "engine/EngineSettings.h"
#include "engine/assets/Assets.h"
#include "engine/assets/LiveAssets.h"
#include "engine/cameras/Camera.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/scene/Scenes.h"

namespace rooftop {

TEST(OverlayRenderFeature, DrawsMeshesOnceMore)
{
	Engine engine({.Content = {"tests/content/studio"}});
	auto& hero = Scenes::Current().Create("Hero").Add<SkinnedMeshRenderer>();
	// One draw is expected for each of the three submeshes.
	hero.Mesh = std::make_shared<Mesh>(Mesh{.SubMeshes = {{}, {}, {}}});
	auto& camera = Scenes::Current().Create("Eye").Add<Camera>();
	const auto settings = Assets::Current().Get<EngineSettings>("Engine");
	auto& overlay = static_cast<OverlayRenderFeature&>(*Live(settings->Renderer).Features[0]);
	auto count = [&] {
		engine.Frames(1);
		return camera.Drawn().size();
	};
	EXPECT_EQ(count(), 0u);

	MeshRenderers meshes = {hero};
	overlay.SetMeshes([&](MeshRenderers& found) { found = meshes; });
	ASSERT_EQ(count(), 3u);
	EXPECT_EQ(camera.Drawn()[2].SubMesh, 2);
	EXPECT_EQ(camera.Drawn()[2].Material->Shader, "Glow");

	// One renderer has no mesh and the other is destroyed while still listed; neither may be
	// drawn.
	meshes = {Scenes::Current().Create("Shadow").Add<SkinnedMeshRenderer>(), hero};
	hero.Object().Destroy();
	EXPECT_EQ(count(), 0u);
	overlay.SetMeshes({});
	EXPECT_EQ(count(), 0u);
}

} // namespace rooftop
