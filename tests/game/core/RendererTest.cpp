/*
 * Asks a feature service built from the `Engine` settings asset for four features by name. Two of
 * them only have to exist, the other two must also be overlays that have their material.
 */
#include "engine/Engine.h"
#include "engine/EngineSettings.h"
#include "engine/assets/Assets.h"
#include "studio/rendering/OverlayRenderFeature.h"
#include "studio/rendering/RenderPipelineRendererFeatureService.h"

using namespace rooftop;

TEST(Renderer, HasEveryFeatureThatTheGameSwitches)
{
	using Service = RenderPipelineRendererFeatureService;
	Engine engine;
	Service service(Assets::Current().Get<EngineSettings>("Engine")->Renderer);
	for (std::string_view name : {Service::HeroSenseRendererFeatureName, Service::OutlineHighlightFeatureName})
		EXPECT_TRUE(service.GetRendererFeature(name)) << name;
	for (std::string_view name : {Service::EnergyShieldFeatureName, Service::ReflectiveHighlightFeatureName})
	{
		auto* overlay = dynamic_cast<OverlayRenderFeature*>(service.GetRendererFeature(name));
		// Ends the test here on null, which a missing feature and one of another type both give,
		// because the next line reads through the pointer.
		ASSERT_TRUE(overlay) << name;
		EXPECT_TRUE(overlay->OverlayMaterial) << name;
	}
}
