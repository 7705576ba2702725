#pragma once

#include "base/Ref.h"
#include "base/container/Hooks.h"
#include "base/events/Event.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <vector>

namespace rooftop {

class IUnit;
class IUnitFactory;

// Moves all units, each frame. The player's takes a whole step every time, the others take turns: one frame the
// even ones, the next frame the odd ones. In between they only go on as they did.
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
