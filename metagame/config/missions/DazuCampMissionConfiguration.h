/*
 * Serves the camp mission's settings from the game config. The public getters all rest on one
 * private accessor, and the only state is the reference to the provider.
 */
#pragma once

#include "metagame/config/missions/IDazuCampMissionConfiguration.h"

namespace rooftop {

class IGameConfigProvider;
struct DazuCampMissionConfig;

class DazuCampMissionConfiguration final : public IDazuCampMissionConfiguration
{
public:
	explicit DazuCampMissionConfiguration(IGameConfigProvider& gameConfigProvider)
		: _gameConfigProvider(gameConfigProvider) {}

	int CampaignLevelRequired() const override;
	float AcceptanceDistance() const override;
	float AppearanceDistance() const override;
	float FailDistance() const override;
	float DetectionDistance() const override;
	Duration CheckInterval() const override;
	rooftop::Rarity SuitcaseRarity() const override;
	int SuitcasesCount() const override;
	const IContent* Reward() const override;
	int RewardCount() const override;

private:
	// Const, so unlike the car chase section this one can't be changed through its accessor.
	const DazuCampMissionConfig& Config() const;

	// Must outlive this object, which doesn't own it.
	IGameConfigProvider& _gameConfigProvider;
};

} // namespace rooftop
