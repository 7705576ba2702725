#pragma once

#include "base/Ref.h"
#include "base/maths/Quaternion.h"
#include "base/maths/Vector3.h"

#include <vector>

namespace rooftop {

class IUnit;

// What the enemy is up to.
enum class EnemyTactic
{
	Spawning,
	Wait,
	ReadyToAttack,
	SearchingForTarget,
	Afraid,
};

// What an enemy knows and remembers. His states write this, and `EnemyBehaviour` chooses the next state by it. Times are
// those of the game.
struct EnemyBehaviourStateData
{
	struct TargetAround
	{
		Ref<IUnit> Unit;
		float AttackScore = 0; // how much he would like to attack him
	};

	EnemyTactic Tactic = EnemyTactic::Spawning; // with SearchingForTarget he would begin as if he had long been there
	bool IsInitialized = false;                 // he has arrived in the world
	bool HasSpawningPoint = false;
	bool IsAfraid = false;
	Vector3 InitialPosition; // where he belongs
	Quaternion InitialRotation;

	std::vector<TargetAround> TargetsAround; // whom he has seen or heard
	Ref<IUnit> Target;                       // the one of them that he chose
	bool IsTargetChanged = false;
	bool IsTargetLost = false;
	Vector3 LastTargetPosition;
	double LastTargetDetectTime = 0;
	double TargetLostTime = 0; // when he stopped running to where he saw his target last
	bool IsReachPoint = false;

	double AllowedToAttackTime = 0;
	float AttackCooldown = 0;
	bool TakeHit = false;
	int EvasionsInARow = 0;

	bool IsTargetFound() const { return static_cast<bool>(Target); }
	float GetAttackScore(const IUnit& target) const; // 0 for a unit that he doesn't know

	void AddTarget(IUnit& target);
	void RemoveTarget(IUnit& target);
};

} // namespace rooftop
