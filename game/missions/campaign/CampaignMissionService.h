/*
 * Declares the service that places, starts, completes and destroys the campaign's mission. The
 * mission itself is held by the generator, while the service keeps the ruins of earlier ones and
 * the flows that nobody waits for. StartMission also does the placing, so a separate call of
 * PlaceMission before it is not required.
 */
#pragma once

#include "game/missions/ICampaignMissionService.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/kinds/MissionRuins.h"

namespace rooftop {

class CampaignMissionGenerator;
class ICampaignLevelProvider;
class ICampaignService;
class ICutsceneManager;
class IGameSettingsConfiguration;
class IInputManager;
class IPlayerProvider;
class IRotationInput;
class ITriggerableActionsQueueController;
class SignalBus;

// Plays the campaign, one mission at a time. What stood there for a mission stays until the player is far away or the
// next one needs the place.
class CampaignMissionService final : public ICampaignMissionService, public ICampaignMissionLoopProvider, public ICampaignMissionCheatService
{
public:
	CampaignMissionService(SignalBus& signals, IRotationInput& camera, IInputManager& input, const IPlayerProvider& players,
		ICampaignService& campaign, const ICampaignLevelProvider& levels, CampaignMissionGenerator& generator,
		ICutsceneManager& cutscenes, ITriggerableActionsQueueController& actions, const IGameSettingsConfiguration& settings)
		: _signals(signals), _camera(camera), _input(input), _players(players), _campaign(campaign), _levels(levels),
		  _generator(generator), _cutscenes(cutscenes), _actions(actions), _settings(settings), _ruins(players) {}

	void PlaceMission() override;
	Flow<> StartMission() override;
	Flow<> DestroyMission() override;
	void DestroyAllMissionsEnvironments() override;

	// Empty while the generator holds no mission.
	Ref<IMissionLoop> CurrentMissionLoop() const override;

	void CompleteCurrentCampaignByCheats() override;

private:
	// Handed to the mission as its callback. It reads the mission from the generator, so it must
	// run before DestroyMission takes it away.
	void Complete();
	void EnablePlayer();

	SignalBus& _signals;
	IRotationInput& _camera;
	IInputManager& _input;
	const IPlayerProvider& _players;
	ICampaignService& _campaign;
	const ICampaignLevelProvider& _levels;
	CampaignMissionGenerator& _generator;
	ICutsceneManager& _cutscenes;
	ITriggerableActionsQueueController& _actions;
	const IGameSettingsConfiguration& _settings;

	MissionRuins _ruins;
	// Runs what nobody waits for: the player coming to rest and the removal of all ruins.
	Flows _flows;
};

} // namespace rooftop
