/*
 * Declares the cleanup that runs between two scenes. It works on whatever tenants and mission
 * families are registered, so a new one takes part without a change here, while the campaign, side
 * mission, cutscenes and player are named because their order counts.
 */
#pragma once

#include "base/container/All.h"
#include "game/flow/IEnvironmentCleanupService.h"

namespace rooftop {

class ICampaignMissionService;
class ICutsceneManager;
class IMissionFamily;
class IPlayerFactory;
class ISceneTenant;
class ISideMissionService;
class ISpawnPointsStorage;

class EnvironmentCleanupService final : public IEnvironmentCleanupService
{
public:
	EnvironmentCleanupService(All<ISceneTenant> tenants, All<IMissionFamily> families, ICampaignMissionService& campaign,
		ISideMissionService& sideMissions, ICutsceneManager& cutscenes, IPlayerFactory& player, ISpawnPointsStorage& points)
		: _tenants(tenants), _families(families), _campaign(campaign), _sideMissions(sideMissions), _cutscenes(cutscenes),
		  _player(player), _points(points) {}

	// The next scene should wait for this flow to end, as clearing missions may take several
	// frames.
	Flow<> PrepareForNewScene() override;

private:
	All<ISceneTenant> _tenants;
	All<IMissionFamily> _families;
	ICampaignMissionService& _campaign;
	ISideMissionService& _sideMissions;
	ICutsceneManager& _cutscenes;
	IPlayerFactory& _player;
	ISpawnPointsStorage& _points; // no tenant: missions ask for their places until they are gone
};

} // namespace rooftop
