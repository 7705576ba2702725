/*
 * Declares the provider of campaign progress, which keeps a reference to the storage and must not
 * outlive it.
 */
#pragma once

#include "metagame/rules/missions/ICampaignProgressProvider.h"

namespace rooftop {

class IGameStateStorage;

class CampaignProgressProvider final : public ICampaignProgressProvider
{
public:
	explicit CampaignProgressProvider(IGameStateStorage& storage) : _storage(storage) {}

	CampaignProgress Get() const override;

private:
	IGameStateStorage& _storage;
};

} // namespace rooftop
