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
	Default = 0, // as this kind of unit moves by default
	Run = 1,
	Walk = 2,
};
ENUM(MoveSpeed, Default, Run, Walk)

struct AbstractBaseTacticConfig
{
	Vector2 ExecuteDuration; // after this time another tactic is chosen
	rooftop::MoveSpeed MoveSpeed = rooftop::MoveSpeed::Default;

	// Whether he keeps his eyes on his target. If he stands, he begins to turn when the target is farther aside than the first
	// angle, and stops when it is less far aside than the second.
	bool LookAtTarget = false;
	float AngleToStartRotate = 45; // degrees
	float AngleToStopRotate = 10;
	float RotateStep = 18;           // degrees by which he turns every 0.05 seconds
	float AnimationRotateAngle = 90; // the angle to the target at which the animation of turning is fastest
	Vector2 RotateToTargetDelay;

	DESCRIBED(AbstractBaseTacticConfig)
};

using IdleTacticConfig = AbstractBaseTacticConfig;
using RunAwayMovementTacticConfig = AbstractBaseTacticConfig;

struct KeepDistanceTacticConfig : AbstractBaseTacticConfig
{
	Vector2 AllowedDistance = {0.7f, 0.9f}; // how far from the target he stays

	DESCRIBED(KeepDistanceTacticConfig)
};

struct LostTargetMovementTacticConfig : AbstractBaseTacticConfig
{
	Vector2 DistanceRange; // how far from the target the place lies

	DESCRIBED(LostTargetMovementTacticConfig)
};

// He walks to places that lie in both rings.
struct RandomMoveTacticConfig : AbstractBaseTacticConfig
{
	Vector2 TargetAreasRadius; // inner and outer radius of the ring around the target
	Vector2 UnitAreasRadius;   // inner and outer radius of the ring around himself
	Vector2 StayInPointDuration;

	DESCRIBED(RandomMoveTacticConfig)
};

struct RetreatMovementTacticConfig : AbstractBaseTacticConfig
{
	Vector2 DistanceRange; // how far from the target the place lies
	Vector2 AngleRange;    // how many degrees the place lies aside

	DESCRIBED(RetreatMovementTacticConfig)
};

// The settings of all tactics.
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

// Which tactics a kind of enemy chooses from.
struct EnemyMovementTacticSettings
{
	MovementTacticConfigId ConfigId;
	Owned<MovementTacticConfigSet> CustomConfigSet; // replaces the set of `ConfigId`
	EnemyWalkList WaitTacticList;     // between his attacks
	EnemyWalkList ReadyForAttackList; // until it is his turn

	// Throws if there is no such set.
	const MovementTacticConfigSet& GetConfigSet(const MovementTacticConfigsPreset* preset) const;

	DESCRIBED(EnemyMovementTacticSettings)
};

} // namespace rooftop
