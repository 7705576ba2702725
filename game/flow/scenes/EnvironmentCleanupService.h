#pragma once

#include "base/container/All.h"
#include "game/flow/IEnvironmentCleanupService.h"

namespace rooftop {

class ICampaignMissionService;
class ICarTrafficService;
class ICityCrowdService;
class ICutsceneManager;
class IDistrictLockersStorage;
class IDistrictVolumesStorage;
class IDynamicObjectsService;
class IInteractableObjectIndicatorsService;
class IMissionFamily;
class IPlayerFactory;
class ISceneGridService;
class ISideMissionService;
class ISpawnPointsStorage;
class ISuitcasesService;
class LevelEnvironment;

class EnvironmentCleanupService final : public IEnvironmentCleanupService
{
public:
	EnvironmentCleanupService(ISceneGridService& grid, IDynamicObjectsService& things, ICarTrafficService& cars,
		ICityCrowdService& crowd, IDistrictVolumesStorage& volumes, IDistrictLockersStorage& lockers,
		IInteractableObjectIndicatorsService& bubbles, LevelEnvironment& environment, All<IMissionFamily> families,
		ICampaignMissionService& campaign, ISideMissionService& sideMissions, ICutsceneManager& cutscenes, IPlayerFactory& player,
		ISpawnPointsStorage& points, ISuitcasesService& suitcases)
		: _grid(grid), _things(things), _cars(cars), _crowd(crowd), _volumes(volumes), _lockers(lockers),
		  _bubbles(bubbles), _environment(environment), _families(families), _campaign(campaign),
		  _sideMissions(sideMissions), _cutscenes(cutscenes), _player(player), _points(points),
		  _suitcases(suitcases) {}

	Flow<> PrepareForNewScene() override;

private:
	ISceneGridService& _grid;
	IDynamicObjectsService& _things;
	ICarTrafficService& _cars;
	ICityCrowdService& _crowd;
	IDistrictVolumesStorage& _volumes;
	IDistrictLockersStorage& _lockers;
	IInteractableObjectIndicatorsService& _bubbles;
	LevelEnvironment& _environment;
	All<IMissionFamily> _families;
	ICampaignMissionService& _campaign;
	ISideMissionService& _sideMissions;
	ICutsceneManager& _cutscenes;
	IPlayerFactory& _player;
	ISpawnPointsStorage& _points;
	ISuitcasesService& _suitcases;
};

} // namespace rooftop
