/*
 * Works on the shared campaign state: `CompleteLevel` counts the level up and keeps copies of the
 * reward, which `LastRegularReward` later reads back.
 */
#include "metagame/rules/missions/CampaignProgress.h"

#include "base/AssertUtils.h"
#include "base/maths/Saturate.h"
#include "base/records/Copy.h"
#include "metagame/contents/ContentUtils.h"
#include "metagame/state/CampaignProgressState.h"

namespace rooftop {

CampaignProgress::CampaignProgress(std::shared_ptr<CampaignProgressState> state) : _state(std::move(state))
{
	AssertUtils::NotNull(_state, "state");
}

int CampaignProgress::CurrentLevel() const { return _state->CurrentLevel; }
bool CampaignProgress::IsLastCompletedLevelBoss() const { return _state->IsLastCompletedLevelBoss; }

std::vector<ContentItem> CampaignProgress::LastRegularReward() const
{
	std::vector<ContentItem> items;
	// At level 1 nothing has been completed, so any stored loot is ignored.
	if (LevelsCompleted() >= 1)
		for (const Owned<IContent>& content : _state->LastCompletedLevelLoot)
			items.emplace_back(CopyOf(*content), Rarity::Common, true);
	// Cash of 10 and cash of 5 come out as one item of 15.
	return ContentUtils::AppendItemsByContentType(std::move(items));
}

// Leaves the stored loot and the boss flag as they are.
void CampaignProgress::SetLevel(int level) { _state->CurrentLevel = level; }

void CampaignProgress::CompleteLevel(const Contents& missionReward, bool isBoss)
{
	CountUp(_state->CurrentLevel);
	// Emptied first, or the loot of earlier levels would pile up.
	_state->LastCompletedLevelLoot = Empty;
	for (const std::shared_ptr<const IContent>& content : missionReward)
		_state->LastCompletedLevelLoot.Add(CopyOf(*content));
	_state->IsLastCompletedLevelBoss = isBoss;
}

} // namespace rooftop
