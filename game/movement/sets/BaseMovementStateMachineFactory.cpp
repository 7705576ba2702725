/*
 * Builds one unit's state machine and holds the conditions that drive it. `GetStateMachine`
 * creates an empty machine, lets the derived `Build` fill it, sets the state that `Build` answers
 * and gives the machine away. Several conditions can hold at once, for a unit can be grounded and
 * dead, so the order in which a set adds its ways is part of its behaviour.
 */
#include "game/movement/sets/BaseMovementStateMachineFactory.h"

#include "base/text/Format.h"
#include "engine/assets/Assets.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/states/FreeFallLandingMovementState.h"
#include "game/movement/states/FreeFallMovementState.h"
#include "game/movement/states/GroundedMovementState.h"
#include "game/movement/states/SimpleMovementStates.h"
#include "game/skills/ActiveSkillExtensions.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"

namespace rooftop {

std::unique_ptr<ThirdPersonMovementStateMachine> BaseMovementStateMachineFactory::GetStateMachine(
	const ThirdPersonMovementSettings& settings)
{
	// The machine has to exist before `Build`, since `Add`, `From` and `FromAny` write into it.
	// After the move below they have nothing to write to until the next call.
	_states = std::make_unique<ThirdPersonMovementStateMachine>();
	_settings = &settings;
	_states->SetState(Build(settings));
	return std::move(_states);
}

void BaseMovementStateMachineFactory::ThrowMissing(const Description& settings) const
{
	throw InvalidOperationException(Format("The movement of {0} needs {1}. {2}.json has none.", Unit.Stats().Preset().Id,
		settings.Name, Assets::Current().NameOf(_settings)));
}

// The condition only keeps the unit, since the factory is gone when it is asked.
Transition BaseMovementStateMachineFactory::MakeTransition(const Way& way) const
{
	return {way.To, [unit = &Unit, when = way.When] { return when(*unit); }};
}

void BaseMovementStateMachineFactory::FromAny(std::initializer_list<Way> ways)
{
	for (const Way& way : ways)
		_states->AddAnyTransition(MakeTransition(way));
}

void BaseMovementStateMachineFactory::From(const IMovementState& state, std::initializer_list<Way> ways)
{
	for (const Way& way : ways)
		_states->AddTransition(state, MakeTransition(way));
}

BaseMovementStateMachineFactory::CommonStates BaseMovementStateMachineFactory::AddCommonStates(
	const ThirdPersonMovementSettings& settings)
{
	auto& birth = Add<LandingOnInitializationMovementState>();
	auto& empty = Add<EmptyMovementState>();
	auto& grounded = Add<GroundedMovementState>(settings.GroundedSettings, CameraManager);
	auto& fall = Add<FreeFallMovementState>(settings.FreeFallSettings, CameraManager);
	auto& landing = Add<FreeFallLandingMovementState>(settings.FreeFallSettings, CameraManager);
	auto& dead = Add<DeadMovementState>();
	auto& cinematic = Add<CinematicMovementState>();

	// Birth wins over the other three. A dead unit with a skill still running reaches the dead
	// state, although the empty one is tried first, because `CanLaunchEmpty` rules out the dead.
	FromAny({{IsInitializing, birth}, {CanLaunchEmpty, empty}, {IsDead, dead}, {IsCinematicPlaying, cinematic}});
	From(cinematic, {{Not<IsCinematicPlaying>, empty}});
	From(dead, {{CanRunOnGround, grounded}, {CanStartFalling, fall}});
	// Apart from the ways from any state, none lead out of these five yet; the hero's set has to
	// add them. The dead and cinematic states are not handed out, as their ways are settled above.
	return {birth, empty, grounded, fall, landing};
}

static bool Has(const IUnit& unit, UnitAttribute attribute) { return unit.State().Attributes().Has(attribute); }

static bool HasActiveReactions(const IUnit& unit) { return unit.CombatManager().ReactionManager().HasActive(); }

static bool IsPlayingJumpAnimation(const IUnit& unit)
{
	return Has(unit, UnitAttribute::PlayingWebJumpAnimation) || Has(unit, UnitAttribute::PlayingJumpAnimation);
}

// Preparing counts too, so a unit about to run on a wall is already kept from running on the
// ground, from falling and from the empty state.
static bool IsOnWall(const IUnit& unit) { return unit.State().IsWallRunning() || unit.State().PrepareForWallRunning(); }

bool BaseMovementStateMachineFactory::IsGrounded(const IUnit& unit) { return unit.State().IsOnGround(); }

bool BaseMovementStateMachineFactory::IsInitializing(const IUnit& unit)
{
	return Has(unit, UnitAttribute::Initialization);
}

bool BaseMovementStateMachineFactory::IsDead(const IUnit& unit) { return Has(unit, UnitAttribute::Dead); }

bool BaseMovementStateMachineFactory::IsCinematicPlaying(const IUnit& unit) { return unit.State().IsCinematicPlaying(); }

bool BaseMovementStateMachineFactory::IsLanding(const IUnit& unit) { return Has(unit, UnitAttribute::Landing); }

bool BaseMovementStateMachineFactory::SkillOrReactionRunning(const IUnit& unit)
{
	return IsMovedBySkill(unit) || HasActiveReactions(unit);
}

bool BaseMovementStateMachineFactory::CanLaunchEmpty(const IUnit& unit)
{
	return SkillOrReactionRunning(unit) && !IsFreeDuringSkill(unit) && !IsOnWall(unit) && !IsPlayingJumpAnimation(unit)
		&& !IsDead(unit);
}

bool BaseMovementStateMachineFactory::CanRunOnGround(const IUnit& unit)
{
	// Only reactions are asked about directly, not skills, while `CanSit` rules out both.
	// `IsSitting` keeps the two conditions from holding at once.
	return IsGrounded(unit) && unit.CanMove() && unit.Body().Gravity() && !HasActiveReactions(unit) && !IsOnWall(unit)
		&& !unit.State().IsSitting();
}

bool BaseMovementStateMachineFactory::CanAccelerateOnGround(const IUnit& unit)
{
	return CanRunOnGround(unit) && unit.State().ReadyToRunAcceleration();
}

bool BaseMovementStateMachineFactory::IsStoppedAfterAcceleration(const IUnit& unit)
{
	const Vector3 velocity = unit.Body().Velocity();
	// The comparison is exact and leaves out height: (0, -2, 0) counts as stopped, (0.01, 0, 0)
	// does not.
	return CanRunOnGround(unit) && velocity.x == 0 && velocity.z == 0;
}

bool BaseMovementStateMachineFactory::CanStartFalling(const IUnit& unit)
{
	// Off the wall, a jump animation is enough by itself, even during a skill. Without one, the
	// unit must be in the air with nothing running.
	return !IsOnWall(unit)
		&& (IsPlayingJumpAnimation(unit) || (!SkillOrReactionRunning(unit) && !IsGrounded(unit)));
}

bool BaseMovementStateMachineFactory::FallsUnsteered(const IUnit& unit)
{
	// One flag alone is not enough; `AbstractUnitInput::EnableInput(false)` sets both.
	return unit.State().DisableMovementInput() && unit.State().DisableSkillInput() && CanStartFalling(unit);
}

bool BaseMovementStateMachineFactory::CanExitFromFalling(const IUnit& unit)
{
	// `SkillOrReactionRunning` leaves out skills during which the unit is free, so touching the
	// ground in the middle of one is asked about separately.
	const bool hasLandedDuringSkill = IsFreeDuringSkill(unit) && IsGrounded(unit);
	return (SkillOrReactionRunning(unit) || hasLandedDuringSkill) && !IsPlayingJumpAnimation(unit);
}

bool BaseMovementStateMachineFactory::CanStartLanding(const IUnit& unit)
{
	return IsLanding(unit) && !SkillOrReactionRunning(unit);
}

bool BaseMovementStateMachineFactory::IsLandingFailed(const IUnit& unit)
{
	// The landing broke off in the air: its attribute is gone, but the unit is not on the ground.
	return !SkillOrReactionRunning(unit) && !IsLanding(unit) && !IsGrounded(unit);
}

bool BaseMovementStateMachineFactory::CanSit(const IUnit& unit)
{
	return IsGrounded(unit) && unit.CanMove() && unit.Body().Gravity() && !SkillOrReactionRunning(unit)
		&& unit.State().IsSitting();
}

bool BaseMovementStateMachineFactory::IsWallRunningBegin(const IUnit& unit)
{
	return !HasActiveReactions(unit) && unit.State().PrepareForWallRunning() && !IsLanding(unit);
}

bool BaseMovementStateMachineFactory::CanWallRunning(const IUnit& unit)
{
	return !HasActiveReactions(unit) && unit.CanMove() && unit.State().IsWallRunning();
}

bool BaseMovementStateMachineFactory::IsWallRunEnded(const IUnit& unit)
{
	// This is not just the opposite of `CanWallRunning`: while a skill moves the unit, both can be
	// false, and the run does not count as ended yet.
	return !CanWallRunning(unit) && !IsMovedBySkill(unit);
}

bool BaseMovementStateMachineFactory::IsGlidingInAir(const IUnit& unit)
{
	return unit.State().GlidingInAir() && !IsGrounded(unit);
}

bool BaseMovementStateMachineFactory::CanFallIntoFlight(const IUnit& unit)
{
	// Unlike `IsGlidingInAir`, this can hold on the ground, once a jump animation plays.
	return CanStartFalling(unit) && unit.State().GlidingInAir();
}

bool BaseMovementStateMachineFactory::CanStartFlightLanding(const IUnit& unit)
{
	// The gliding flag must still be set when the unit touches the ground; if it is cleared
	// earlier, only `CanRunOnGround` can hold.
	return CanRunOnGround(unit) && unit.State().GlidingInAir();
}

bool BaseMovementStateMachineFactory::CanFloatInAir(const IUnit& unit)
{
	return unit.State().FloatInAir() && !IsGrounded(unit);
}

} // namespace rooftop
