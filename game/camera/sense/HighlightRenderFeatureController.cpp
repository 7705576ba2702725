/*
 * Switches the renderer's outline feature on and off according to what is lit up. Signals add and
 * remove hero-sense objects, and other outlines are handed in directly. Each change restarts a
 * flow that checks both lists, sets the feature and looks again every second. The flow ends when
 * both lists are empty, and the next change starts it anew.
 */
#include "game/camera/sense/HighlightRenderFeatureController.h"

#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "engine/rendering/OutlineHighlight.h"
#include "game/camera/sense/BaseHeroSenseObject.h"
#include "game/signals/HeroSenseSignals.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "studio/rendering/RenderPipelineRendererFeatureService.h"

#include <algorithm>

namespace rooftop {

void HighlightRenderFeatureController::Initialize()
{
	// With the feature disabled in the configuration nothing is subscribed, so the flow never
	// starts and this class never touches the renderer.
	if (_features.Get().IsHighlightRenderFeatureDisabled)
		return;
	_enable = _signals.Subscribe<EnableHeroSenseObjectHighlightSignal>(
		[this](const EnableHeroSenseObjectHighlightSignal& signal) { Add(signal.HeroSenseObject); });
	_disable = _signals.Subscribe<DisableHeroSenseObjectHighlightSignal>(
		[this](const DisableHeroSenseObjectHighlightSignal& signal) { Remove(signal.HeroSenseObject); });
}

void HighlightRenderFeatureController::DrawWhileHighlighted(OutlineHighlight& outline)
{
	if (_features.Get().IsHighlightRenderFeatureDisabled)
		return;
	// The same outline may get in twice. That does no harm, since both entries are dropped in the
	// same check.
	_others.emplace_back(outline);
	CheckFromNowOn();
}

void HighlightRenderFeatureController::Add(const Ref<BaseHeroSenseObject>& object)
{
	// Kept unique, because a repeated signal for the same object should only restart the check.
	if (std::ranges::find(_highlightedHeroSenseObjects, object) == _highlightedHeroSenseObjects.end())
		_highlightedHeroSenseObjects.push_back(object);
	CheckFromNowOn();
}

void HighlightRenderFeatureController::Remove(const Ref<BaseHeroSenseObject>& object)
{
	std::erase(_highlightedHeroSenseObjects, object);
	CheckFromNowOn();
}

void HighlightRenderFeatureController::CheckFromNowOn()
{
	// Stopping first leaves a single loop running. The new one looks at the lists before its first
	// wait, so a change needn't sit out the rest of the old interval.
	_check.Stop();
	_check.Start(Check());
}

// Looks again and again, since things may vanish without telling it.
Flow<> HighlightRenderFeatureController::Check()
{
	constexpr float CheckInterval = 1;
	while (true)
	{
		const bool isAnyActive = std::ranges::any_of(_highlightedHeroSenseObjects,
			[](const Ref<BaseHeroSenseObject>& object) { return object && object->IsActive(); });
		// Entries go all at once, when none of them is active. While one still is, the inactive
		// ones stay and are merely skipped.
		if (!isAnyActive)
			_highlightedHeroSenseObjects.clear();
		// Asks for more than the check above: an active object whose outline is disabled keeps the
		// loop alive but doesn't switch the feature on.
		const bool isAnySeen = std::ranges::any_of(_highlightedHeroSenseObjects, [](const Ref<BaseHeroSenseObject>& object) {
			return object && object->Outline && object->Outline->IsEnabled();
		});
		// Nobody takes these outlines out again, so they leave the list here once they are gone or
		// no longer highlighted.
		std::erase_if(_others, [](const Ref<OutlineHighlight>& outline) { return !outline || !outline->IsHighlighted; });
		_renderer.SetFeatureEnabled(RenderPipelineRendererFeatureService::OutlineHighlightFeatureName, isAnySeen || !_others.empty());
		// With both lists empty the line above has just switched the feature off, so the flow can
		// end without leaving it on.
		if (_highlightedHeroSenseObjects.empty() && _others.empty())
			co_return;
		co_await Seconds(CheckInterval);
	}
}

} // namespace rooftop
