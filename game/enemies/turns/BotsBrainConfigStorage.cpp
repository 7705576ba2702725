/*
 * Finds the turn rules for a target: its own config if one was set, otherwise the default for the
 * player or for other units.
 */
#include "game/enemies/turns/BotsBrainConfigStorage.h"

#include "base/Errors.h"
#include "game/enemies/BrainConfig.h"
#include "game/units/IUnit.h"

#include <algorithm>

namespace rooftop {

static bool IsPlayer(const IUnit& unit) { return unit.Team() == UnitType::Player; }

void BotsBrainConfigStorage::SetConfigForTarget(const IUnit& target, std::shared_ptr<const BrainConfig> config)
{
	// The player has a single config, whichever unit he controls, and a new one replaces it.
	// Another unit must be reset before it gets a second one, and a null config changes nothing
	// for it.
	if (IsPlayer(target))
		_playerConfig = std::move(config);
	else if (config && Find(target))
		throw DuplicateKeyException("An item with the same key has already been added.");
	else if (config)
		_neutralUnitConfigs.push_back({target, std::move(config)});
}

void BotsBrainConfigStorage::ResetConfig(const IUnit& target)
{
	// For other units, this also clears out entries whose unit is gone.
	if (IsPlayer(target))
		_playerConfig = nullptr;
	else
		std::erase_if(_neutralUnitConfigs, [&](const auto& known) { return !known.Target || known.Target.Get() == &target; });
}

std::shared_ptr<const BrainConfig> BotsBrainConfigStorage::GetTargetConfig(const IUnit& target) const
{
	if (IsPlayer(target))
		return _playerConfig ? _playerConfig : _defaults.PlayerTargetBrainConfig;
	const NeutralUnitConfig* known = Find(target);
	return known ? known->Config : _defaults.NeutralTargetBrainConfig;
}

const BotsBrainConfigStorage::NeutralUnitConfig* BotsBrainConfigStorage::Find(const IUnit& target) const
{
	const auto found = std::ranges::find_if(
		_neutralUnitConfigs, [&](const auto& known) { return known.Target.Get() == &target; });
	return found == _neutralUnitConfigs.end() ? nullptr : &*found;
}

} // namespace rooftop
