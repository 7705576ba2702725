#pragma once

#include "app/testing/ICheatOptions.h"
#include "base/ids/UnitId.h"

#include <deque>

namespace rooftop {

class IEnemyConfiguration;
class SignalBus;

// A fight against whomever the tester likes, in front of the player.
class DebugMissionCheatOptions final : public ICheatOptions
{
public:
	DebugMissionCheatOptions(SignalBus& signals, const IEnemyConfiguration& enemies) : _signals(signals), _config(enemies) {}

	void ListOptions(DebugOptions& options) override;

private:
	struct Enemies
	{
		UnitId Id;
		int Count = 1;
		bool OverridesHealth = false;
		int Health = 100;
	};

	void Add();
	void Fight();

	SignalBus& _signals;
	const IEnemyConfiguration& _config;
	std::deque<Enemies> _enemies; // at least one entry, as soon as somebody looks; they stay at their places
};

} // namespace rooftop
