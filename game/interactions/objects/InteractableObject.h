/*
 * Declares an object whose state is set from outside and which isn't interactable until
 * `SetInteractionState` says so. `InteractableObjectsService` gives it its name and indicator type
 * after creating it.
 */
#pragma once

#include "game/interactions/objects/AbstractInteractableObject.h"
#include "game/missions/IndicatorType.h"

namespace rooftop {

class IAnalytics;
class IBeaconService;

// Something that a mission puts into the world and starts by itself: no button does.
class InteractableObject final : public AbstractInteractableObject
{
public:
	LocalizationId Label;
	bool DisableWhenNonInteraction = false;

	void Construct(IBeaconService& beacons, IAnalytics& analytics);

	// Must be the type of the object's beacon, which is turned off by it. The namespace is needed
	// because the getter below hides the type's name.
	void SetIndicatorType(rooftop::IndicatorType type) { _indicatorType = type; }
	rooftop::IndicatorType IndicatorType() const { return _indicatorType; }

	LocalizationId InteractionLabel() const override { return Label; }
	bool IsInteractable() const override { return _isInteractable; }
	bool CanAutoStart() const override { return true; }
	// False in every state; `IsInteractable` is the one that follows `SetInteractionState`.
	bool CanInteract() const override { return false; }
	void SetInteractionState(bool isInteractable) override;
	Flow<> StartInteraction() override;

	DESCRIBED(InteractableObject)

private:
	IBeaconService* _beacons = nullptr;
	IAnalytics* _analytics = nullptr;
	rooftop::IndicatorType _indicatorType = rooftop::IndicatorType::None;
	bool _isInteractable = false;
};

} // namespace rooftop
