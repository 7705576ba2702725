#pragma once

#include "base/ids/Id.h"
#include "base/maths/Vector2.h"
#include "base/records/Describe.h"
#include "studio/splitters/ValuesSplitter.h"

namespace rooftop {

// How enemies move while they don't attack. Distances are metres, times seconds, pairs go from the least to the most.

enum class EnemyMovementTactic
{
	Idle = 0,
	KeepDistance = 1,
	RandomMoveAttackRecovery = 2,
	RandomMoveAttackReady = 3,
	Retreat = 4,
	LostTarget = 5,
	RunAway = 6,
};
ENUM(EnemyMovementTactic, Idle, KeepDistance, RandomMoveAttackRecovery, RandomMoveAttackReady, Retreat, LostTarget, RunAway)

enum class MoveSpeed
{
	Default = 0, // as the unit does by itself
	Run = 1,
	Walk = 2,
};
ENUM(MoveSpeed, Default, Run, Walk)

struct AbstractBaseTacticConfig
{
	Vector2 ExecuteDuration; // then another tactic is chosen
	rooftop::MoveSpeed MoveSpeed = rooftop::MoveSpeed::Default;

	// Whether he keeps his eyes on his target. Who stands turns when it is more than the first angle aside, until it is less
	// than the second.
	bool LookAtTarget = false;
	float AngleToStartRotate = 45; // degrees
	float AngleToStopRotate = 10;
	float RotateStep = 18;           // by which he turns in 0.05 seconds
	float AnimationRotateAngle = 90; // where the clip of turning is at its fastest
	Vector2 RotateToTargetDelay;

	DESCRIBED(AbstractBaseTacticConfig)
};

using IdleTacticConfig = AbstractBaseTacticConfig;
using RunAwayMovementTacticConfig = AbstractBaseTacticConfig;

struct KeepDistanceTacticConfig : AbstractBaseTacticConfig
{
	Vector2 AllowedDistance = {0.7f, 0.9f}; // from the target

	DESCRIBED(KeepDistanceTacticConfig)
};

struct LostTargetMovementTacticConfig : AbstractBaseTacticConfig
{
	Vector2 DistanceRange; // of the place from the target

	DESCRIBED(LostTargetMovementTacticConfig)
};

// Places that lie in both rings.
struct RandomMoveTacticConfig : AbstractBaseTacticConfig
{
	Vector2 TargetAreasRadius; // of the ring around the target
	Vector2 UnitAreasRadius;   // of the ring around himself
	Vector2 StayInPointDuration;

	DESCRIBED(RandomMoveTacticConfig)
};

struct RetreatMovementTacticConfig : AbstractBaseTacticConfig
{
	Vector2 DistanceRange; // of the place from the target
	Vector2 AngleRange;    // by which it is aside, in degrees

	DESCRIBED(RetreatMovementTacticConfig)
};

// One of each.
struct MovementTacticConfigSet
{
	std::string Key;
	IdleTacticConfig IdleConfig;
	KeepDistanceTacticConfig KeepDistance;
	RandomMoveTacticConfig RandomMoveInAttackReady;
	RandomMoveTacticConfig RandomMoveInAttackRecovery;
	RetreatMovementTacticConfig Retreat;
	LostTargetMovementTacticConfig LostTarget;
	RunAwayMovementTacticConfig RunAway;

	DESCRIBED(MovementTacticConfigSet)
};

struct MovementTacticConfigId : Id<MovementTacticConfigId>
{
	using Id::Id;
};

// The sets that kinds of enemies choose from.
struct MovementTacticConfigsPreset
{
	List<MovementTacticConfigSet> ConfigSet = Empty;

	const MovementTacticConfigSet* GetSettings(MovementTacticConfigId id) const;

	DESCRIBED(MovementTacticConfigsPreset)
};

// Tactics and how often each is chosen.
using EnemyWalkList = ValuesSplitter<EnemyMovementTactic>;

// What a kind of enemy does when.
struct EnemyMovementTacticSettings
{
	MovementTacticConfigId ConfigId;
	Owned<MovementTacticConfigSet> CustomConfigSet; // instead of that one
	EnemyWalkList WaitTacticList;     // between his attacks
	EnemyWalkList ReadyForAttackList; // until it is his turn

	// An error if there is none.
	const MovementTacticConfigSet& GetConfigSet(const MovementTacticConfigsPreset* preset) const;

	DESCRIBED(EnemyMovementTacticSettings)
};

} // namespace rooftop
