/*
 * Switches renderer features on and off by name. SetFeatureEnabled finds the feature through
 * GetRendererFeature and writes its flag; an unknown name is logged as an error and changes
 * nothing.
 */
#include "studio/rendering/RenderPipelineRendererFeatureService.h"

#include "base/Log.h"
#include "engine/assets/LiveAssets.h"
#include "engine/rendering/RenderFeature.h"

namespace rooftop {

RenderPipelineRendererFeatureService::RenderPipelineRendererFeatureService(
	std::shared_ptr<const RendererData> renderer)
	: _renderer(Live(renderer))
{
}

void RenderPipelineRendererFeatureService::SetFeatureEnabled(std::string_view featureName, bool value)
{
	if (RenderFeature* feature = GetRendererFeature(featureName))
		feature->IsActive = value;
	else
		Log::Current().Write(
			LogType::Error, "Can't find Renderer Feature with name " + std::string(featureName));
}

RenderFeature* RenderPipelineRendererFeatureService::GetRendererFeature(std::string_view featureName)
{
	// The first match wins, so a second feature with the same name is out of reach. The comparison
	// is exact, upper and lower case included.
	for (const Owned<RenderFeature>& feature : _renderer.Features)
		if (feature->Name == featureName)
			return feature.Get();
	return nullptr;
}

} // namespace rooftop
