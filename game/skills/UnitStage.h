#pragma once

#include "base/maths/Vector2.h"
#include "base/records/Describe.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

struct ActiveSkillModel;
struct PassiveSkillModel;
struct UnitCounterReactionsConfig;

// How a unit stands and walks in one of its stages, if not as always: variants of the animations "IdleStyle" and
// "MoveStyle".
struct IdleSettings
{
	bool Enabled = false;
	int IdleSpecial = 0;
	int IdleDefault = 0;
	int MoveStyle = 0;

	DESCRIBED(IdleSettings)
};

// Some enemies fight in another way when they have lost a part of their health.
struct UnitStage
{
	Vector2 HealthBorders; // shares of the unit's health: the stage lasts from x down to y
	IdleSettings CustomMovement;
	AnimatorTriggerInfo EnableStageAnimation; // played when it begins, but never for the first one
	bool WithoutAnimation = false;
	std::shared_ptr<const ActiveSkillModel> TransitionSkill; // used right after the animation
	List<std::shared_ptr<const PassiveSkillModel>> PassiveSkills = Empty;
	std::shared_ptr<const UnitCounterReactionsConfig> CounterReactions;

	DESCRIBED(UnitStage)
};

} // namespace rooftop
