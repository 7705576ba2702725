#pragma once

#include "base/events/Subscription.h"
#include "game/interactions/IInteractableObject.h"
#include "game/interactions/InteractionActions.h"
#include "game/interactions/ZoneVisit.h"
#include "game/units/UnitComponent.h"

#include <optional>

namespace rooftop {

class IAnalytics;
class IPlayerProvider;
class ITriggerCollisionDetector;
class SignalBus;
struct UnitInteractionConfiguration;

// Lets the player talk to its unit, as soon as somebody says about what:
//
//     talk.SetName("Baker");
//     talk.SetConfiguration(config.Interaction);
//     talk.Zone().SetRadius(3);
//     talk.SetInteractionState(true);
//     _flows.Start(talk.StartIdle());
class UnitInteractionController : public UnitComponent, public IInteractableObject
{
public:
	Vector3 IndicatorViewOffset = {0, 2, 0}; // from the unit's feet
	LocalizationId Label;

	void Construct(SignalBus& signals, Container& services, IPlayerProvider& players, IAnalytics& analytics);
	void WhenEnabled() override;
	void WhenDisabled() override;
	void WhenDestroyed() override;

	void SetConfiguration(const UnitInteractionConfiguration& configuration);
	ITriggerCollisionDetector& Zone() const { return *_zone; } // where the player can talk to the unit

	// Sets all of this up for a unit that only talks when it is told to.
	void SetUp(std::string name, const UnitInteractionConfiguration& configuration, float areaRadius);

	void DisableIdleActions(); // for good
	void StopIdle();
	void StopInteraction();

	const std::string& Name() const override { return _name; }
	void SetName(std::string name) override { _name = std::move(name); }
	LocalizationId InteractionLabel() const override { return Label; }
	bool IsInteractable() const override;
	Vector3 Position() const override;
	SceneObject& IndicatorAnchor() const override { return *_indicatorView; }
	bool CanAutoStart() const override { return true; }
	bool CanInteract() const override { return true; }
	void SetInteractionState(bool isInteractable) override;
	Flow<> StartInteraction() override;
	Flow<> StartIdle() override;
	void SetPositionAndRotation(const Vector3& position, const Quaternion& rotation) override;

	DESCRIBED(UnitInteractionController)

private:
	SignalBus* _signals = nullptr;
	Container* _services = nullptr;
	IAnalytics* _analytics = nullptr;
	Ref<ITriggerCollisionDetector> _zone;
	std::optional<ZoneVisit> _visit;
	Ref<SceneObject> _indicatorView;

	std::string _name;
	const UnitInteractionConfiguration* _configuration = nullptr;
	InteractionActions _startActions;
	InteractionActions _idleActions;
	bool _disabledIdleActions = false;
	CancellationSource _idle;
	CancellationSource _interaction;
	Subscription _death;
	Subscription _entry;
	Subscription _exit;
};

} // namespace rooftop
