#pragma once

namespace rooftop {

class EnemyController;
class IUnit;

// How an enemy notices others and chooses among them.

enum class Attention
{
	Calm,    // he hears who comes quite near
	Fighting // he hears everybody around
};

// Chooses among those whom he knows, and now and then looks who is there. One who is in the middle of a blow keeps his
// target.
void DetectTarget(EnemyController& enemy, Attention attention, bool changeTargets = true);

// Some units are never noticed, such as one who has just come into the world.
bool IsValidTargetState(const IUnit& target);

// He is in view, and nothing stands before any of the bones that count.
bool IsWithinSight(const EnemyController& enemy, const IUnit& target);

// Those near him learn of all his targets.
void NotifyAllies(const EnemyController& enemy);

} // namespace rooftop
