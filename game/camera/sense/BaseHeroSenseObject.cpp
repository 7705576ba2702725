/*
 * Runs the highlight of one object from start to end. `EnableHighlight` applies the look, tells
 * the listeners, starts the countdown and shows the mark; `DisableHighlight` undoes this, whether
 * the time is up, a caller asks for it or the component is disabled. `_isHighlighted` keeps the
 * two signals in pairs, however often either method is called.
 */
#include "game/camera/sense/BaseHeroSenseObject.h"

#include "base/Errors.h"
#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "base/ids/DistrictId.h"
#include "engine/flow/Waits.h"
#include "engine/rendering/OutlineHighlight.h"
#include "engine/scene/SceneObject.h"
#include "game/analytics/IAnalytics.h"
#include "game/camera/sense/HeroSenseObjectsSetConfig.h"
#include "game/city/IDistrictIdProvider.h"
#include "game/signals/HeroSenseSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/units/IUnit.h"

namespace rooftop {

DESCRIBE_DERIVED(BaseHeroSenseObject, Component, Outline, HighlightItemSetConfig)

void BaseHeroSenseObject::Construct(SignalBus& signals, const IDistrictIdProvider& districts, IAnalytics& analytics)
{
	if (!HighlightItemSetConfig)
		throw ConfigurationException("Nobody has said how this looks when the hero's sense finds it.");
	_signals = &signals;
	_districts = &districts;
	_analytics = &analytics;
	// Comes last, so that an override finds the configuration checked and the services set.
	ConfigureHighlightSettings();
}

const HeroSenseObjectConfig& BaseHeroSenseObject::HighlightConfig() const
{
	return HighlightItemSetConfig->GetHighlightConfig(ObjectType());
}

void BaseHeroSenseObject::EnableHighlight()
{
	SetHighlightSettings();
	if (!std::exchange(_isHighlighted, true))
		_signals->Tell(EnableHeroSenseObjectHighlightSignal{*this}); // told only now that the object has an outline
	_disableHighlightRunner.Start(DisableLater());
	ShowAlert();
}

void BaseHeroSenseObject::TellAlert(SceneObject& target, IUnit* unit)
{
	// Remembered, so that the mark is hidden by the very name under which it was shown.
	_alert = MarkName();
	_signals->Tell(ShowAlertSignal{.Name = _alert, .Target = target, .Unit = unit, .IndicatorType = IndicatorType()});
}

void BaseHeroSenseObject::ReportMarking(std::string_view eventName)
{
	_analytics->LocationLootBoxAction(eventName, Id(), _districts->GetDistrictId(Object().Position()));
}

Flow<> BaseHeroSenseObject::DisableLater()
{
	constexpr float Step = 0.2f;
	// Goes in whole steps: a `LocationTime` of 0.5 takes three waits, 0.6 seconds in all. The
	// configuration is asked again before each step.
	for (float time = 0; time < HighlightConfig().LocationTime; time += Step)
		co_await Seconds(Step);
	DisableHighlight();
}

void BaseHeroSenseObject::DisableHighlight()
{
	// The flag falls before the signals are told, so a listener that calls this again changes
	// nothing.
	if (!std::exchange(_isHighlighted, false))
		return;
	_signals->Tell(HideAlertSignal{_alert});
	_signals->Tell(DisableHeroSenseObjectHighlightSignal{*this});
	ResetHighlightSettings();
	// Stays at the end, since `DisableLater` may be the caller, and this stops its own flow.
	_disableHighlightRunner.Stop();
}

void BaseHeroSenseObject::WhenDisabled()
{
	_isActive = false;
	DisableHighlight();
}

} // namespace rooftop
