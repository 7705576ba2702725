#pragma once

#include "base/Ref.h"
#include "base/maths/Vector3.h"
#include "game/units/CinematicType.h"
#include "game/units/CounterReactionType.h"
#include "game/units/HighlightType.h"
#include "game/units/SkillLaunchStatus.h"

#include <memory>

namespace rooftop {

class IActiveSkill;
class IChargesPassiveSkill;
class IMovementState;
class IUnit;
class SceneObject;
class SignalBus;
struct DamageObject;

// Each unit has a bus of its own for these. What happens to the player's unit is also told on that of the
// game, except that it landed. A new one gets a line in the source.
void DeclareUnitSignals(SignalBus& bus);

struct TakeDamageSignal
{
	std::shared_ptr<DamageObject> Damage;
	bool IsInterrupt = false;
};

struct UnitLandedSignal
{
	Ref<IUnit> Unit;
};

struct StartCounterReactionSignal
{
	CounterReactionType ReactionType;
};

struct ActiveSkillLaunchedSignal
{
	Ref<IActiveSkill> Skill;
	SkillLaunchStatus LaunchStatus = SkillLaunchStatus::Error;
};

struct PassiveSkillLaunchResponseSignal
{
	Ref<IChargesPassiveSkill> Skill;
	SkillLaunchStatus LaunchStatus = SkillLaunchStatus::Error;
};

struct HighlightLaunchResponseSignal
{
	HighlightType Response = HighlightType::OnHighlightIcon;
};

struct SkillStartSignal
{
	Ref<IActiveSkill> Skill;
};

struct UnitDeathSignal
{
	Ref<IUnit> Unit;
};

struct SubtractHealthSignal
{
	int Health = 0; // that was taken
};

struct WebZipStartedSignal
{
	Ref<IActiveSkill> Skill;
	Vector3 TargetPosition;
	Ref<SceneObject> TargetTransform; // not set where it goes to a mere point
};

struct CinematicSetStateSignal
{
	CinematicType Type = CinematicType::ChaseCarMission;
	bool State = false;
};

struct MovementStateStartedSignal
{
	Ref<IMovementState> MovementState;
};

} // namespace rooftop
