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

// Chooses a target among the units that the enemy knows, and now and then looks for others. While he strikes, he keeps his
// target: then `changeTargets` is false.
void DetectTarget(EnemyController& enemy, Attention attention, bool changeTargets = true);

// Some units are never noticed, such as one who has just come into the world.
bool IsValidTargetState(const IUnit& target);

// Whether the target is in view, and nothing hides any of the bones that count.
bool IsWithinSight(const EnemyController& enemy, const IUnit& target);

// Tells allies near the enemy of all his targets.
void NotifyAllies(const EnemyController& enemy);

} // namespace rooftop
