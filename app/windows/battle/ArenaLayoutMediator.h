#pragma once

#include "base/events/Subscription.h"

#include <memory>
#include <vector>

namespace rooftop {

class IArenaConfiguration;
class IGameSettingsConfiguration;
class IWindowModelsFactory;
class SignalBus;
struct BattleScreenViewModel;

// In an arena the battle screen has another layout, and a way out once the player has won enough there. Also while the
// screen is hidden, so that it shows the right things at once.
class ArenaLayoutMediator
{
public:
	ArenaLayoutMediator(IWindowModelsFactory& windows, SignalBus& signals, const IArenaConfiguration& arenas,
		const IGameSettingsConfiguration& settings);

private:
	std::shared_ptr<BattleScreenViewModel> _screen;
	std::vector<Subscription> _listeners;
};

} // namespace rooftop
