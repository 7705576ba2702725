/*
 * Gives access to the campaign's session counter through the storage, without keeping a copy of
 * it.
 */
#pragma once

#include "metagame/rules/missions/ICampaignStatsProvider.h"

namespace rooftop {

class IGameStateStorage;

class CampaignStatsProvider final : public ICampaignStatsProvider
{
public:
	explicit CampaignStatsProvider(IGameStateStorage& storage) : _storage(storage) {}

	int GetLevelInSession() const override;
	void IncrementLevelInSession() override;

private:
	// Not owned; it must outlive this object.
	IGameStateStorage& _storage;
};

} // namespace rooftop
