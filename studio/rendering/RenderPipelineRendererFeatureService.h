/*
 * Declares the lookup and switching of renderer features by name, with constants for some of those
 * names.
 */
#pragma once

#include "studio/rendering/IRenderPipelineRendererFeatureService.h"

#include <memory>

namespace rooftop {

struct RendererData;

class RenderPipelineRendererFeatureService final : public IRenderPipelineRendererFeatureService
{
public:
	// The names that the features have in content/rendering/Renderer.json.
	static constexpr std::string_view HeroSenseRendererFeatureName = "HerosenseEffectPost";
	static constexpr std::string_view OutlineHighlightFeatureName = "OutlineHighlightPost";
	static constexpr std::string_view EnergyShieldFeatureName = "EnergyShieldPost";
	static constexpr std::string_view ReflectiveHighlightFeatureName = "ReflectiveHighlightPost";

	// Takes the data as const, yet the service holds it through a mutable reference that Live
	// gives, because switching a feature writes to it.
	explicit RenderPipelineRendererFeatureService(std::shared_ptr<const RendererData> renderer);

	void SetFeatureEnabled(std::string_view featureName, bool value) override;
	// Null if no feature has this name. The caller doesn't own the result: it belongs to the
	// renderer data's list.
	RenderFeature* GetRendererFeature(std::string_view featureName) override;

private:
	// Only a reference is kept, not the shared pointer, so the data it refers to must outlive the
	// service.
	RendererData& _renderer;
};

} // namespace rooftop
