#pragma once

#include "game/enemies/BotsBrainId.h"
#include "game/enemies/EnemyGroupId.h"

#include <memory>
#include <string_view>

namespace rooftop {

class IUnit;
struct EnemyBehaviourConfig;
struct Quaternion;
struct Vector3;

// The mind of an enemy, a component of his.
class IEnemyController
{
public:
	virtual ~IEnemyController() = default;

	virtual IUnit& Unit() const = 0;

	// Called when he is born. The index is his number: those with an even one think in one frame, the others in the next.
	virtual void SetSettings(std::shared_ptr<const EnemyBehaviourConfig> behaviour, BotsBrainId brain,
		EnemyGroupId group, int unitIndex) = 0;
	virtual const EnemyBehaviourConfig* BehaviourConfig() const = 0; // without one he only stands there
	virtual rooftop::BotsBrainId BotsBrainId() const = 0;
	virtual EnemyGroupId EnemyGroup() const = 0;

	// Where he belongs, if not where he was born, and whether he has to walk there first.
	virtual void SetSpawnPosition(const Vector3& position, const Quaternion& rotation) = 0;
	virtual void SetHasSpawningPoint(bool hasToWalk) = 0;

	// Whether he thinks at all, and whether he runs away.
	virtual bool EnableAI() const = 0;
	virtual void SetEnableAI(bool isEnabled) = 0;
	virtual void SetAfraid(bool isAfraid) = 0;

	// The unit that he wants to attack; null if there is none.
	virtual IUnit* Target() const = 0;
	virtual IUnit* TokenTarget() const = 0; // whom his turn lets him attack

	virtual void MoveToDirection(const Vector3& direction, bool isRun) = 0; // if he can

	// What he is doing, for the testers' panel.
	virtual std::string_view CurrentMoveTactic() const = 0;
	virtual std::string_view DebugState() const = 0;
};

} // namespace rooftop
