#pragma once

#include <string_view>

namespace rooftop {

class RenderFeature;

// The features of the game's renderer, told by their names.
class IRenderPipelineRendererFeatureService
{
public:
	virtual ~IRenderPipelineRendererFeatureService() = default;

	// An unknown name is logged as an error, and nothing changes.
	virtual void SetFeatureEnabled(std::string_view featureName, bool value) = 0;

	// Null if there is none.
	virtual RenderFeature* GetRendererFeature(std::string_view featureName) = 0;
};

} // namespace rooftop
