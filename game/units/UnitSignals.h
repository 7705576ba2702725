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

// Each unit has a bus of its own for these signals. Those of the player's unit are also told on the game's bus, except for
// `UnitLandedSignal`. Each new signal needs a line in `DeclareUnitSignals`.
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
	int Health = 0; // how much was taken
};

struct WebZipStartedSignal
{
	Ref<IActiveSkill> Skill;
	Vector3 TargetPosition;
	Ref<SceneObject> TargetTransform; // not set if the hero zips to a mere point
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
