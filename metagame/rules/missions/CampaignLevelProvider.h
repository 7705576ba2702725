/*
 * Declares a read-only source of level numbers for the campaign alone and together with side
 * missions. It stores no number itself, only references to two providers, which must outlive it.
 */
#pragma once

#include "metagame/rules/missions/ICampaignLevelProvider.h"

namespace rooftop {

class ICampaignProgressProvider;
class ISideMissionProgressProvider;

class CampaignLevelProvider final : public ICampaignLevelProvider
{
public:
	CampaignLevelProvider(const ICampaignProgressProvider& campaign,
		const ISideMissionProgressProvider& sideMissions)
		: _campaign(campaign), _sideMissions(sideMissions) {}

	int CurrentLevel() const override;
	int LevelsCompleted() const override;
	int CurrentCampaignPlusSideLevel() const override;

private:
	const ICampaignProgressProvider& _campaign;
	const ISideMissionProgressProvider& _sideMissions;
};

} // namespace rooftop
