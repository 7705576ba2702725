/*
 * Lists, hands out and reports the rewards of a district's track. Each call first gets the
 * district's progression, which throws for a district without a saved record. Collecting runs in a
 * fixed order: choose the variant, write it down, apply the content, then tell analytics and the
 * listeners what was really given.
 */
#include "metagame/rules/districts/DistrictProgressionService.h"

#include "base/events/SignalBus.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/progress/ProgressionConfig.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/DistrictSignals.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/rewards/NeedUseAlternateReward.h"
#include "metagame/rules/skills/ICharacterPrioritizedSkillsModel.h"

namespace rooftop {

// The variant shown is chosen with the same NeedUseAlternateReward check as in CollectReward, so
// the preview and the reward follow one rule.
static ProgressionReward InfoOf(const ProgressionLevelConfig& reward, const DistrictProgression& progression,
	const IContentService& contents)
{
	bool useAlternate = NeedUseAlternateReward(reward, reward.Level, progression.CollectedRewardsLog(), contents);
	return ProgressionReward::FromInfo(std::string(progression.DistrictId().View()), reward, useAlternate,
		progression.IsRewardCollected(reward.Level));
}

std::vector<ProgressionReward> DistrictProgressionService::GetAllRewards(DistrictId districtId) const
{
	DistrictProgression progression = _progressions.GetProgression(districtId);
	std::vector<ProgressionReward> rewards;
	for (const ProgressionLevelConfig& reward : Records(progression.AllRewards()))
		rewards.push_back(InfoOf(reward, progression, _contents));
	return rewards;
}

ProgressionReward DistrictProgressionService::GetReward(DistrictId districtId, int rewardLevel) const
{
	DistrictProgression progression = _progressions.GetProgression(districtId);
	auto* reward = FindFirst(progression.AllRewards(), &ProgressionLevelConfig::Level, rewardLevel);
	// A level without a configured reward ends in an exception here, so InfoOf gets an existing
	// record.
	return InfoOf(Found<InvalidOperationException>(reward, "Can't find {0} with level {1}", "ProgressionLevelConfig",
		rewardLevel), progression, _contents);
}

std::shared_ptr<const IContent> DistrictProgressionService::CollectReward(DistrictId districtId, int rewardLevel)
{
	DistrictProgression progression = _progressions.GetProgression(districtId);
	const ProgressionLevelConfig& reward = progression.GetReward(rewardLevel);
	// Must come before the reward is written down: the choice depends on the log of collected
	// rewards, and afterwards that log would already hold this one.
	bool useAlternate = NeedUseAlternateReward(reward, rewardLevel, progression.CollectedRewardsLog(), _contents);
	// Written down before anything is given, so if this throws, the player gets no content.
	progression.CollectReward(useAlternate, rewardLevel);

	auto given = _contents.TryApplyContent(reward.Content(useAlternate)->Content.Share());
	// The content that was given may be null; analytics and the signal below are told even then.
	_cashFlow.EarnedFromDistrictProgression(given.get(), rewardLevel, districtId, reward.IsAdWatch);
	_signals.Fire(DistrictProgressionRewardCollectedSignal{{rewardLevel, given}, districtId});
	return given;
}

void DistrictProgressionService::ShowScreen(DistrictId districtId)
{
	// The progression is a temporary, but it shares the saved record, so what it changes is still
	// there when the save runs.
	_progressions.GetProgression(districtId).ShowScreen();
	_storage.Save();
}

std::vector<std::shared_ptr<Skill>> DistrictProgressionService::GetRandomSkills(int count) const
{
	// The choice doesn't depend on any district; it is left wholly to the skills model.
	return _skills.GetAvailablePrioritizedSkills(count);
}

} // namespace rooftop
