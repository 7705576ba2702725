/*
 * Answers loot box questions from the game configuration, read through the provider on each call.
 */
#pragma once

#include "metagame/config/world/ILootBoxConfiguration.h"

namespace rooftop {

class IGameConfigProvider;
struct LootBoxSetConfig;

class LootBoxConfiguration final : public ILootBoxConfiguration
{
public:
	explicit LootBoxConfiguration(IGameConfigProvider& gameConfigProvider)
		: _gameConfigProvider(gameConfigProvider) {}

	// Throws when there is no reward, so the pointer needn't be checked for that case.
	std::shared_ptr<const IContent> GetReward(SceneId sceneId, LootBoxType lootBoxType) const override;
	bool IsLockedByDistrictLocker(LootBoxType lootBoxType) const override;

private:
	// The loot box part of the configuration, which must be present.
	const LootBoxSetConfig& Set() const;

	IGameConfigProvider& _gameConfigProvider;
};

} // namespace rooftop
