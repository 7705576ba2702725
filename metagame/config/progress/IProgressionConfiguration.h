#pragma once

#include "base/ids/ProgressionCounterId.h"
#include "base/records/List.h"
#include "base/records/Owned.h"

#include <vector>

namespace rooftop {

struct IProgressionCounterConfig;
struct ProgressionConfig;
struct ProgressionLevelConfig;
struct ProgressionLevelInfo;

// Answers about any progression.
class IProgressionConfiguration
{
public:
	virtual ~IProgressionConfiguration() = default;

	virtual std::vector<const IProgressionCounterConfig*> GetAllCounters(
		const ProgressionConfig& config) const = 0;
	virtual int GetMaxExperience(const ProgressionConfig& config) const = 0;
	virtual ProgressionLevelInfo GetLevelInfo(int currentExperience, const ProgressionConfig& config) const = 0;

	// The experience that one count earns.
	virtual int GetCounterExperienceReward(ProgressionCounterId progressionCounterId,
		const ProgressionConfig& config) const = 0;

	virtual const List<Owned<ProgressionLevelConfig>>& GetAllRewards(const ProgressionConfig& config) const = 0;

	// The experience in total that it takes to reach the level.
	virtual int GetExperienceRequired(int level, const ProgressionConfig& config) const = 0;
};

} // namespace rooftop
