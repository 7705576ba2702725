#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "base/maths/Vector3.h"
#include "engine/flow/Flows.h"
#include "game/missions/ICampaignMissionService.h"
#include "game/missions/MissionEnvironmentId.h"
#include "game/missions/MissionProviders.h"

namespace rooftop {

class CampaignMissionGenerator;
class IBeaconService;
class ICampaignLevelProvider;
class ICampaignService;
class ICutsceneManager;
class IGameSettingsConfiguration;
class IInputManager;
class IPlayerProvider;
class IRotationInput;
class ISpawnPointsProvider;
class ITriggerableActionsQueueController;
class MissionLoopFactory;
class MissionsStructureConstructor;
class SignalBus;

// Plays the campaign, one mission at a time. What stood there for a mission stays until the player is far away or the
// next one needs the place.
class CampaignMissionService final : public ICampaignMissionService, public ICampaignMissionLoopProvider,
	public ICampaignMissionCheatService, public IDisposable
{
public:
	CampaignMissionService(SignalBus& signals, const MissionLoopFactory& loops, IRotationInput& camera,
		IInputManager& input, const IPlayerProvider& players, ICampaignService& campaign,
		const ICampaignLevelProvider& levels, MissionsStructureConstructor& constructor, CampaignMissionGenerator& generator,
		ICutsceneManager& cutscenes, ITriggerableActionsQueueController& actions, IBeaconService& beacons,
		const IGameSettingsConfiguration& settings, const ISpawnPointsProvider& points)
		: _signals(signals), _loops(loops), _camera(camera), _input(input), _players(players), _campaign(campaign),
		  _levels(levels), _constructor(constructor), _generator(generator), _cutscenes(cutscenes), _actions(actions),
		  _beacons(beacons), _settings(settings), _points(points) {}

	Flow<> StartMission() override;
	Flow<> DestroyMission() override;
	void DestroyAllMissionsEnvironments() override;

	Ref<IMissionLoop> CurrentMissionLoop() const override;

	void CompleteCurrentCampaignByCheats() override;

	void Dispose() override;

private:
	struct Ruin
	{
		MissionEnvironmentId Id;
		Vector3 Position;
	};

	bool IsPlaying(const IMissionLoop& loop) const;
	void Complete();
	void EnablePlayer(bool isEnabled);

	void ClearTheWay(const Vector3& start);
	Flow<> ClearWhatIsFarAway();

	SignalBus& _signals;
	const MissionLoopFactory& _loops;
	IRotationInput& _camera;
	IInputManager& _input;
	const IPlayerProvider& _players;
	ICampaignService& _campaign;
	const ICampaignLevelProvider& _levels;
	MissionsStructureConstructor& _constructor;
	CampaignMissionGenerator& _generator;
	ICutsceneManager& _cutscenes;
	ITriggerableActionsQueueController& _actions;
	IBeaconService& _beacons;
	const IGameSettingsConfiguration& _settings;
	const ISpawnPointsProvider& _points;

	std::shared_ptr<IMissionLoop> _loop;
	Subscription _completion;
	std::vector<Ruin> _ruins; // the oldest first
	Task<> _clearing;
	Flows _flows;
};

} // namespace rooftop
