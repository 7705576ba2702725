#pragma once

#include "game/camera/IHeroSenseDetector.h"
#include "game/camera/sense/HeroSenseItemsStorage.h"
#include "game/units/UnitComponent.h"
#include "studio/routines/CoroutineContainer.h"

namespace rooftop {

class IAnalytics;
class SensorDetector;
class SphereCollider;
struct HeroSenseDetectorConfig;

// Knows what is near the hero: loot boxes make the button of his sense call for attention, and a press lights them up. It
// stands below him, with a sphere, a kinematic Rigidbody and a `SensorDetector`.
class HeroSenseDetector : public UnitComponent, public IHeroSenseDetector
{
public:
	std::shared_ptr<const HeroSenseDetectorConfig> Settings;

	void Construct(IAnalytics& analytics);

	void HighlightObjectsOfInterest() override;
	void StopButtonAnimation() override;
	void SendScannerUsageAnalytics() override;
	bool CanSpawnEncounter(bool hasEnemy) const override { return !hasEnemy && _itemsToHighlight.empty(); }

	void WhenEnabled() override;
	void WhenTriggerEntered(Collider& other) override;
	void WhenTriggerLeft(Collider& other) override;
	void Update() override;
	void WhenDisabled() override;

	DESCRIBED(HeroSenseDetector)

private:
	Flow<> CallForAttention();
	void StopPulse();
	Flow<> HighlightItemsLater();
	void HighlightItems();

	IAnalytics* _analytics = nullptr;
	SphereCollider* _collider = nullptr;
	SensorDetector* _sensorDetector = nullptr;
	HeroSenseItemsStorage _storage;
	std::vector<Ref<IHeroSenseObject>> _itemsToHighlight; // what was near at the last press
	bool _isHighlightedButtonActive = false;
	bool _buttonPulseAnimationActive = false;
	CoroutineContainer _highlightDelayRunner; // goes on behind a cutscene, so that each search comes to its end
	CoroutineContainer _pulseDelayRunner;
};

} // namespace rooftop
