/*
 * Collects the sense objects that enter a sphere collider, and uses them for a button and a
 * search. A loot box lights the button at once and makes it pulse after a delay. The search takes
 * the collected items, waits, and then highlights the loot boxes among them, while enemies and
 * encounters are left to signals on the unit's events. `Construct` must run before the component
 * is enabled, since it finds the collider.
 */
#include "game/camera/sense/HeroSenseDetector.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "engine/assets/ContentRule.h"
#include "engine/flow/Waits.h"
#include "engine/physics/SphereCollider.h"
#include "engine/scene/SceneObject.h"
#include "game/analytics/IAnalytics.h"
#include "game/camera/sense/HeroSenseDetectorConfig.h"
#include "game/camera/sense/SensorDetector.h"
#include "game/signals/EncounterSignals.h"
#include "game/signals/HeroSenseSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSignals.h"

namespace rooftop {

DESCRIBE_DERIVED(HeroSenseDetector, UnitComponent, Settings)
RULE(HeroSenseDetector, Settings, Needed())

void HeroSenseDetector::Construct(IAnalytics& analytics)
{
	_analytics = &analytics;
	_sensorDetector = Object().Find<SensorDetector>();
	_collider = Object().Find<SphereCollider>();
	_collider->IsTrigger = true;
	_collider->Radius = Settings->Radius;
}

// --- The button

// The collider tells again what is near, since that may have changed in the meantime.
void HeroSenseDetector::WhenEnabled() { _collider->SetEnabled(true); }

void HeroSenseDetector::WhenDisabled()
{
	_collider->SetEnabled(false);
	_storage.Clear();
	StopButtonAnimation();
}

void HeroSenseDetector::WhenTriggerEntered(Collider& other)
{
	auto* item = other.Object().Find<IHeroSenseObject>();
	if (!item)
		return;
	_storage.Add(*item);
	// Other kinds are stored too, but don't light the button. A second loot box doesn't start the
	// delay again.
	if (_isHighlightedButtonActive || item->ObjectType() != HeroSenseObjectType::LootBox)
		return;
	_isHighlightedButtonActive = true;
	Unit().Events().Tell(HighlightLaunchResponseSignal{HighlightType::OnHighlightIcon});
	_pulseDelayRunner.Start(CallForAttention());
}

Flow<> HeroSenseDetector::CallForAttention()
{
	co_await Seconds(Settings->LocatorDelay);
	_buttonPulseAnimationActive = true;
	Unit().Events().Tell(HighlightLaunchResponseSignal{HighlightType::PlayHighlightedAnimation});
}

void HeroSenseDetector::WhenTriggerLeft(Collider& other)
{
	const auto* item = other.Object().Find<IHeroSenseObject>();
	if (!item)
		return;
	_storage.Remove(*item);
	if (!_storage.HasEnemy())
		StopButtonAnimation(); // even if another loot box is near
}

void HeroSenseDetector::Update()
{
	// Needed when a loot box leaves while an enemy is stored: `WhenTriggerLeft` lets the button be
	// then, and it goes out here.
	if (_isHighlightedButtonActive && !_storage.Has(HeroSenseObjectType::LootBox))
		StopButtonAnimation();
}

void HeroSenseDetector::StopButtonAnimation()
{
	// Stopped first, so that a pulse still waiting for its delay can't begin once the icon is off.
	_pulseDelayRunner.Stop();
	StopPulse();
	if (std::exchange(_isHighlightedButtonActive, false))
		Unit().Events().Tell(HighlightLaunchResponseSignal{HighlightType::OffHighlightIcon});
}

void HeroSenseDetector::StopPulse()
{
	if (std::exchange(_buttonPulseAnimationActive, false))
		Unit().Events().Tell(HighlightLaunchResponseSignal{HighlightType::StopHighlightedAnimation});
}

// --- The search

void HeroSenseDetector::HighlightObjectsOfInterest()
{
	_storage.RemoveInactiveItems();
	SendScannerUsageAnalytics();
	StopPulse();
	_itemsToHighlight = _storage.Items();
	_highlightDelayRunner.Start(HighlightItemsLater());
	_sensorDetector->StartSensor();
}

void HeroSenseDetector::SendScannerUsageAnalytics() { _analytics->HeroSenseUsed(_isHighlightedButtonActive); }

Flow<> HeroSenseDetector::HighlightItemsLater()
{
	// Held across the wait, since the hero may be gone when it is over; the search then ends
	// without a signal.
	const Ref<IUnit> hero = Unit();
	co_await Seconds(Settings->Duration);
	if (hero)
		HighlightItems();
}

void HeroSenseDetector::HighlightItems()
{
	// Each item is checked again, because it may have been destroyed or switched off during the
	// wait.
	for (const Ref<IHeroSenseObject>& item : _itemsToHighlight)
		if (item && item->IsActive() && item->ObjectType() == HeroSenseObjectType::LootBox)
			item->EnableHighlight();
	// Asked now and not when the search began, so enemies who came or went during the wait count.
	const bool hasEnemy = _storage.HasEnemy();
	if (hasEnemy)
		Unit().Events().Tell(ActivateEnemiesIndicatorSignal{});
	if (CanSpawnEncounter(hasEnemy))
		Unit().Events().Tell(ForceSpawnEncounterSignal{});
	// Told even if nothing was found.
	Unit().Events().Tell(ScannerEffectEndedSignal{});
}

} // namespace rooftop
