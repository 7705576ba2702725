#pragma once

#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"

#include <functional>

namespace rooftop {

class IInteractableObject;
class IPlayerProvider;
class IUnit;
class IUnitBody;
class SceneObject;
class SignalBus;

// The player's visit to a zone in which he can talk to somebody or use something, from when he stands there on his feet. The next
// hero takes his place, if he is there too.
class ZoneVisit
{
public:
	using IsInside = std::function<bool(const IUnitBody&)>;

	ZoneVisit(IInteractableObject& place, IsInside isInside, SignalBus& signals, const IPlayerProvider& players);

	// What the zone notices, whoever it is. A player in the middle of a skill only passes by, unless it ends inside.
	void Come(const SceneObject& visitor);
	void Go(const SceneObject& visitor);

	void End();                       // when the zone goes
	void Forget() { _visitor = {}; } // and nobody hears of it

private:
	Flow<> EnterOnFoot(Ref<IUnit> player);
	void Enter(IUnit& player);
	void Follow(IUnit& player);

	IInteractableObject& _place;
	IsInside _isInside;
	SignalBus& _signals;
	Ref<IUnit> _visitor; // set even if he vanished there
	Subscription _playerSpawn;
	Flows _coming;
};

} // namespace rooftop
