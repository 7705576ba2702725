/*
 * Declares the class that ties the renderer's outline feature to what is highlighted. It keeps two
 * lists, one fed by signals after Initialize and one by direct calls, and a single flow that
 * watches both.
 */
#pragma once

#include "base/Ref.h"
#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"
#include "game/camera/IOutlineRenderer.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <vector>

namespace rooftop {

class BaseHeroSenseObject;
class IGameFeaturesConfiguration;
class IRenderPipelineRendererFeatureService;
class SignalBus;

// The renderer draws outlines only while something that is lit up can be seen.
class HighlightRenderFeatureController final : public INeedInitialize, public IOutlineRenderer
{
public:
	// Only references are kept, so all three services must outlive this object.
	HighlightRenderFeatureController(SignalBus& signals, const IGameFeaturesConfiguration& features,
		IRenderPipelineRendererFeatureService& renderer)
		: _signals(signals), _features(features), _renderer(renderer) {}

	void Initialize() override;
	// There is no counterpart to call: the outline is let go once its IsHighlighted is false or it
	// has vanished.
	void DrawWhileHighlighted(OutlineHighlight& outline) override;

private:
	void Add(const Ref<BaseHeroSenseObject>& object);
	void Remove(const Ref<BaseHeroSenseObject>& object);
	void CheckFromNowOn();
	Flow<> Check();

	SignalBus& _signals;
	const IGameFeaturesConfiguration& _features;
	IRenderPipelineRendererFeatureService& _renderer;
	// Refs, since an object may vanish without a signal to disable it.
	std::vector<Ref<BaseHeroSenseObject>> _highlightedHeroSenseObjects;
	std::vector<Ref<OutlineHighlight>> _others;
	Subscription _enable;
	Subscription _disable;
	// Declared last and so destroyed first, before the lists and subscriptions above it.
	Flows _check;
};

} // namespace rooftop
