/*
 * Stores the configs that override the defaults, one for the player and one for each other unit
 * that has its own.
 */
#pragma once

#include "game/enemies/IBotsBrain.h"

#include <vector>

namespace rooftop {

struct BotsConfig;

class BotsBrainConfigStorage final : public IBotsBrainConfigStorage
{
public:
	explicit BotsBrainConfigStorage(const BotsConfig& defaults) : _defaults(defaults) {}

	void SetConfigForTarget(const IUnit& target, std::shared_ptr<const BrainConfig> config) override;
	void ResetConfig(const IUnit& target) override;
	std::shared_ptr<const BrainConfig> GetTargetConfig(const IUnit& target) const override;

private:
	struct NeutralUnitConfig
	{
		Ref<const IUnit> Target;
		std::shared_ptr<const BrainConfig> Config;
	};

	// Null if the unit has no entry. The pointer leads into the vector, so it is good only until
	// that changes.
	const NeutralUnitConfig* Find(const IUnit& target) const;

	const BotsConfig& _defaults;
	std::shared_ptr<const BrainConfig> _playerConfig; // null: the default
	std::vector<NeutralUnitConfig> _neutralUnitConfigs;
};

} // namespace rooftop
