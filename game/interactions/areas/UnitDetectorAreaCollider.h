#pragma once

#include "engine/scene/Component.h"
#include "game/interactions/IUnitDetectorArea.h"

namespace rooftop {

struct UnitDetectorAreaActions;

// Whoever touches it does something, friend or enemy: in its trigger, or by walking against it. Each touch counts. That
// somebody leaves is told only by who calls `UnitEscaped`.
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
