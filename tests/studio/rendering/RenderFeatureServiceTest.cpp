/*
 * Tests switching a renderer's features by name, where an unknown name is logged and gives null
 * instead of failing.
 */
#include "studio/rendering/RenderPipelineRendererFeatureService.h"

#include "base/Log.h"
#include "engine/Engine.h"
#include "engine/EngineSettings.h"
#include "engine/assets/Assets.h"
#include "engine/rendering/RenderFeature.h"

using namespace rooftop;

TEST(RenderFeatureService, SwitchesFeaturesByName)
{
	Engine engine({.Content = {"tests/content/studio"}});
	// A reference to the kept lines, so what is logged later shows up here without asking again.
	std::vector<LogLine>& logged = Log::Current().KeepLines();
	RenderPipelineRendererFeatureService service(Assets::Current().Get<EngineSettings>("Engine")->Renderer);
	service.SetFeatureEnabled("Highlight", false);
	EXPECT_FALSE(service.GetRendererFeature("Highlight")->IsActive);
	EXPECT_TRUE(logged.empty());

	service.SetFeatureEnabled("Rain", true);
	EXPECT_EQ(service.GetRendererFeature("Rain"), nullptr);
	ASSERT_EQ(logged.size(), 1u);
	EXPECT_EQ(logged[0].Message, "Can't find Renderer Feature with name Rain");
}
