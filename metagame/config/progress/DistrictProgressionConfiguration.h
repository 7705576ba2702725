/*
 * Serves the general questions about a progression together with those that are specific to a
 * district. It keeps no state besides its two providers, so results follow whatever config these
 * return. References and pointers that it hands out lead into config records and belong to them.
 */
#pragma once

#include "metagame/config/progress/IDistrictProgressionConfiguration.h"

namespace rooftop {

class IDistrictProgressionConfigProvider;
class IGameConfigProvider;

class DistrictProgressionConfiguration final : public IDistrictProgressionConfiguration
{
public:
	// Both providers are kept by reference and must outlive this object.
	DistrictProgressionConfiguration(IGameConfigProvider& provider,
		IDistrictProgressionConfigProvider& districtProgressionConfigProvider)
		: _provider(provider), _districtProgressionConfigProvider(districtProgressionConfigProvider) {}

	// The vector is the caller's, but the counters it points to stay with the config.
	std::vector<const IProgressionCounterConfig*> GetAllCounters(const ProgressionConfig& config) const override;
	int GetMaxExperience(const ProgressionConfig& config) const override;
	ProgressionLevelInfo GetLevelInfo(int currentExperience, const ProgressionConfig& config) const override;
	int GetCounterExperienceReward(ProgressionCounterId progressionCounterId,
		const ProgressionConfig& config) const override;
	const List<Owned<ProgressionLevelConfig>>& GetAllRewards(const ProgressionConfig& config) const override;
	int GetExperienceRequired(int level, const ProgressionConfig& config) const override;
	// These two take the district instead of a config, as the stand and the view aren't part of a
	// plain ProgressionConfig.
	const IProgressionUnitStandInfo& GetUnitStandInfo(DistrictId districtId) const override;
	const IDistrictProgressionViewInfo& GetViewInfo(DistrictId districtId) const override;

private:
	IGameConfigProvider& _provider;
	IDistrictProgressionConfigProvider& _districtProgressionConfigProvider;
};

} // namespace rooftop
