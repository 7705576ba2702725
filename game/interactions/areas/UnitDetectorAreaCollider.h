#pragma once

#include "engine/scene/Component.h"
#include "game/interactions/IUnitDetectorArea.h"

namespace rooftop {

struct UnitDetectorAreaActions;

// Starts its actions at each touch by a unit, friend or enemy: in its trigger, or by walking against it. The actions for
// leaving start only when somebody calls `UnitEscaped`.
class UnitDetectorAreaCollider final : public Component, public IUnitDetectorArea
{
public:
	std::shared_ptr<const UnitDetectorAreaActions> EnterActions;
	std::shared_ptr<const UnitDetectorAreaActions> ExitActions;

	void UnitEntered(IUnit& unit) override;
	void UnitEscaped(IUnit& unit) override;

	void WhenTriggerEntered(Collider& visitor) override;
	void WhenHitByCharacter(CharacterController& visitor) override;

	DESCRIBED(UnitDetectorAreaCollider)
};

} // namespace rooftop
