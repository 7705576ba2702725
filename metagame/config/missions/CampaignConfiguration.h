/*
 * Declares access to the campaign's chains, read from the game config on each call.
 */
#pragma once

#include "metagame/config/missions/ICampaignConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class CampaignConfiguration final : public ICampaignConfiguration
{
public:
	explicit CampaignConfiguration(IGameConfigProvider& gameConfigProvider)
		: _gameConfigProvider(gameConfigProvider) {}

	const List<Owned<CampaignChainOverrideConfig>>& CampaignChainOverrideSet() const override;

private:
	// Not owned; it must outlive this object.
	IGameConfigProvider& _gameConfigProvider;
};

} // namespace rooftop
