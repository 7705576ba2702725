#pragma once

#include "base/Ref.h"
#include "base/container/Hooks.h"
#include "base/events/Event.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <vector>

namespace rooftop {

class IUnit;
class IUnitFactory;

// Moves all units, each frame. The player's unit gets a full update every time. Of the others, the even ones get it in one
// frame and the odd ones in the next. In between they get the light update, in which they only go on as they did.
class UnitsMovementManager final : public INeedInitialize, public ITick, public ILateTick, public IDisposable
{
public:
	explicit UnitsMovementManager(IUnitFactory& factory) : _factory(factory) {}

	void Initialize() override;
	void Dispose() override;
	void Tick() override;
	void LateTick() override;

private:
	struct Walker
	{
		Ref<IUnit> Unit;
		Subscription Destroyed;
	};

	void Add(IUnit& unit);
	void Remove(std::size_t index);
	bool RemoveIfLost(std::size_t index);

	IUnitFactory& _factory;
	Subscription _spawned;
	Walker _player;
	std::vector<Walker> _others;
};

} // namespace rooftop
