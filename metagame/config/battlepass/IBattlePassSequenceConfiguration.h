#pragma once

#include "base/ids/BattlePassSequenceId.h"
#include "base/ids/OfferId.h"
#include "base/ids/ProgressionCounterId.h"

#include <vector>

namespace rooftop {

struct BattlePassSequenceConfig;
struct BattlePassViewConfig;
struct IProgressionCounterConfig;
struct ProgressionLevelInfo;

class IBattlePassSequenceConfiguration
{
public:
	virtual ~IBattlePassSequenceConfiguration() = default;

	virtual rooftop::OfferId OfferId() const = 0; // opens the premium track
	virtual int CampaignLevelRequiredForUnlock() const = 0;
	virtual const BattlePassSequenceConfig& Get(BattlePassSequenceId battlePassSequenceId) const = 0;
	virtual std::vector<BattlePassSequenceId> GetAllSequenceIds() const = 0;
	virtual const BattlePassViewConfig& GetViewConfig() const = 0;
	virtual ProgressionLevelInfo GetLevelInfo(int currentExperience,
		const BattlePassSequenceConfig& battlePassConfig) const = 0;
	virtual int GetMaxExperience(BattlePassSequenceId battlePassSequenceId) const = 0;
	virtual std::vector<const IProgressionCounterConfig*> GetAllCounters() const = 0;

	// The experience in total that it takes to reach the level.
	virtual int GetExperienceRequired(int level, const BattlePassSequenceConfig& config) const = 0;

	// The experience that one count earns.
	virtual int GetCounterExperienceReward(ProgressionCounterId progressionCounterId) const = 0;

	// Where the bar between the tracks ends at this level.
	virtual float GetSliderValue(int level) const = 0;
};

} // namespace rooftop
