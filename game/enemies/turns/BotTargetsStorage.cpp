/*
 * Keeps the units that enemies may attack, and tells listeners when they change.
 */
#include "game/enemies/turns/BotTargetsStorage.h"

#include "game/units/IUnit.h"

#include <algorithm>

namespace rooftop {

void BotTargetsStorage::Add(IUnit& target)
{
	std::erase_if(_targets, [](const Ref<IUnit>& known) { return !known; });
	if (std::ranges::find(_targets, Ref<IUnit>(target)) == _targets.end())
		_targets.emplace_back(target);
	// Told even if the target was known already, so listeners must cope with repeats.
	_targetAdded.Tell(target);
}

void BotTargetsStorage::Remove(IUnit& target)
{
	std::erase(_targets, Ref<IUnit>(target));
	_targetRemoved.Tell(target);
}

} // namespace rooftop
