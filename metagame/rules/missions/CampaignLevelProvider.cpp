/*
 * Answers from the campaign and side mission progress, fetched anew on each call.
 */
#include "metagame/rules/missions/CampaignLevelProvider.h"

#include "metagame/rules/missions/CampaignProgress.h"
#include "metagame/rules/missions/ICampaignProgressProvider.h"
#include "metagame/rules/missions/ISideMissionProgressProvider.h"
#include "metagame/rules/missions/SideMissionProgress.h"

namespace rooftop {

int CampaignLevelProvider::CurrentLevel() const { return _campaign.Get().CurrentLevel(); }
int CampaignLevelProvider::LevelsCompleted() const { return _campaign.Get().LevelsCompleted(); }

int CampaignLevelProvider::CurrentCampaignPlusSideLevel() const
{
	// With campaign level 5 to be played next and 3 side levels completed, this is 8, not 7.
	return CurrentLevel() + _sideMissions.Get().LevelsCompleted();
}

} // namespace rooftop
