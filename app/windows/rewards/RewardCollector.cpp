/*
 * Collects the reward of one level, from a district or from the battle pass, by the same steps.
 * The reward is read first, a skin in it is kept out of the notices, and then the service
 * collects. If the service returns null, all ends there with an empty result. Otherwise a skill is
 * reported, the popup is notified, and the cash in the content goes back to the caller.
 */
#include "app/windows/rewards/RewardCollector.h"

#include "app/windows/progress/ICollectRewardNotifiers.h"
#include "base/events/SignalBus.h"
#include "game/analytics/IAnalytics.h"
#include "game/core/TryTo.h"
#include "game/interactions/ICharacterSkinNotificationService.h"
#include "metagame/contents/CashIn.h"
#include "metagame/contents/CharacterSkinProgressionRewardContent.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/BattlePassSequence.h"
#include "metagame/rules/battlepass/BattlePassSignals.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/battlepass/IBattlePassSequenceService.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/districts/IDistrictProgressionService.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/skills/ISkillProvider.h"

namespace rooftop {

CollectedReward RewardCollector::Collect(const DistrictId& district, int level, bool isAdWatched)
{
	const ProgressionReward reward = _districts.GetReward(district, level);
	// This has to come before CollectReward, so that the skin is already excluded when the player
	// gets it.
	LeaveOutOfNotices(*reward.RewardContent->Content);
	const std::shared_ptr<const IContent> given = _districts.CollectReward(district, level);
	// The empty result means not given and no cash, and the caller can add it to its sum without a
	// check.
	if (!given)
		return {};
	ReportSkill(*given, isAdWatched);
	// The reward is already the player's here, so showing it is kept apart in TryTo, and the cash
	// is returned after it.
	TryTo("show the reward of a district", [&] {
		const std::optional<int> next = _progressions.GetProgression(district).FindNextRewardLevel(level);
		// The check of next guards the dereference. After the last level there is no next one, so
		// the popup gets false and -1.
		const bool isNextForAd = next && _districts.GetReward(district, *next).IsAdWatch;
		_districtPopup.Notify(*given, reward.LocalizedRewardLabelKey, isNextForAd, district, next.value_or(-1));
	});
	return {true, CashIn(given.get())};
}

CollectedReward RewardCollector::Collect(const BattlePassSequenceId& sequence, int level)
{
	const BattlePassRewardInfo reward = _sequences.GetReward(sequence, level);
	LeaveOutOfNotices(*reward.RewardContent->Content);
	const std::shared_ptr<const IContent> given = _sequences.CollectReward(sequence, level);
	if (!given)
		return {};
	// This path has no ad, so the report always says that none was watched.
	ReportSkill(*given, false);
	TryTo("show the reward of the battle pass", [&] {
		const std::optional<int> next = _battlePass.Get().GetSequence(sequence).FindNextRewardLevel(level);
		_battlePassPopup.Notify(*given, reward.LocalizedRewardLabelKey, next.value_or(-1));
	});
	// Sent only for a reward that was really given. The last value tells the premium sequence from
	// the others.
	_signals.Tell(BattlePassRewardCollectedSignal{{level, given}, sequence == BattlePassSequenceId::Premium});
	return {true, CashIn(given.get())};
}

// A skin that comes as a reward is shown as a reward, and not a second time as a new skin.
void RewardCollector::LeaveOutOfNotices(const IContent& reward)
{
	if (const auto* skin = dynamic_cast<const CharacterSkinProgressionRewardContent*>(&reward))
		_skins.ExcludeSkinFromNotifications(skin->CharacterSkinId);
}

void RewardCollector::ReportSkill(const IContent& given, bool isAdWatched)
{
	// Each step yields null when it doesn't apply, so other content, or a skill for which no hero
	// is found, is not reported. The skills are counted after the collection.
	const auto* skill = dynamic_cast<const SkillContent*>(&given);
	const auto hero = skill ? _heroes.Find(skill->SkillId) : nullptr;
	if (hero)
		_analytics.SkillUnlocked(hero->Id(), skill->SkillId,
			static_cast<int>(_skills.GetAllObtainedSkills(hero->Id()).size()), isAdWatched);
}

} // namespace rooftop
