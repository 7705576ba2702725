/*
 * Declares the battle pass's lookups on top of the game config. The object holds nothing but the
 * provider, so its answers follow whatever config the provider returns at the time of the call.
 */
#pragma once

#include "metagame/config/battlepass/IBattlePassSequenceConfiguration.h"

namespace rooftop {

class IGameConfigProvider;
// Enough for the reference that Set() returns, so users of this header don't pull in the whole
// config.
struct BattlePassSequenceSetConfig;

class BattlePassSequenceConfiguration final : public IBattlePassSequenceConfiguration
{
public:
	explicit BattlePassSequenceConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	rooftop::OfferId OfferId() const override;
	int CampaignLevelRequiredForUnlock() const override;
	// The reference leads to a record that this class doesn't own.
	const BattlePassSequenceConfig& Get(BattlePassSequenceId battlePassSequenceId) const override;
	std::vector<BattlePassSequenceId> GetAllSequenceIds() const override;
	const BattlePassViewConfig& GetViewConfig() const override;
	ProgressionLevelInfo GetLevelInfo(int currentExperience,
		const BattlePassSequenceConfig& battlePassConfig) const override;
	int GetMaxExperience(BattlePassSequenceId battlePassSequenceId) const override;
	std::vector<const IProgressionCounterConfig*> GetAllCounters() const override;
	int GetExperienceRequired(int level, const BattlePassSequenceConfig& config) const override;
	int GetCounterExperienceReward(ProgressionCounterId progressionCounterId) const override;
	float GetSliderValue(int level) const override;

private:
	const BattlePassSequenceSetConfig& Set() const;

	// Not owned: the provider must outlive this object.
	IGameConfigProvider& _provider;
};

} // namespace rooftop
