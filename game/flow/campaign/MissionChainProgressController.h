#pragma once

#include "base/container/Hooks.h"
#include "engine/flow/Flows.h"

#include <array>

namespace rooftop {

class IAnalytics;
class IArenaConfiguration;
class ICampaignMissionDatabase;
class ICampaignMissionService;
class ICharacterService;
class ICharacterSkillService;
class ICutsceneManager;
class IGameStateStorage;
class IHeroesSquadService;
class INativeServicesInitializer;
class IMissionActionsChain;
class ISceneLoadService;
class ISceneService;
class ISideMissionService;
class ITriggerableActionsQueueController;
class IWindowProvider;
class NextMission;
class SignalBus;

// Leads from the login to the first mission of the campaign, and from each mission to the next.
class MissionChainProgressController final : public IInitialize, public IDisposable
{
public:
	MissionChainProgressController(SignalBus& signals, NextMission& next, IWindowProvider& windows, IAnalytics& analytics,
		INativeServicesInitializer& phone,
		ITriggerableActionsQueueController& moments, const ICampaignMissionDatabase& missions, IGameStateStorage& game,
		const IArenaConfiguration& arenas, ISceneLoadService& loads, const ISceneService& scenes,
		IMissionActionsChain& completion, ICampaignMissionService& campaign, ISideMissionService& sideMissions,
		ICutsceneManager& cutscenes, ICharacterSkillService& skills, ICharacterService& characters, IHeroesSquadService& squad)
		: _signals(signals), _next(next), _windows(windows), _analytics(analytics), _phone(phone), _moments(moments), _missions(missions),
		  _game(game), _arenas(arenas), _loads(loads), _scenes(scenes), _completion(completion), _campaign(campaign),
		  _sideMissions(sideMissions), _cutscenes(cutscenes), _skills(skills), _characters(characters), _squad(squad) {}

	void Initialize() override;
	void Dispose() override { _flows.Stop(); } // while the services that a mission uses are there

	// A mission has ended, and the next one isn't there yet.
	bool IsBetweenMissions() const { return _completionFlow.IsPending(); }

private:
	Flow<> BeginPlay();
	void ContinueInScene(const std::string& name);
	Flow<> CompleteMission(int level);
	Flow<> LeaveArena();
	Flow<> JumpToLevel();

	SignalBus& _signals;
	NextMission& _next;
	IWindowProvider& _windows;
	IAnalytics& _analytics;
	INativeServicesInitializer& _phone;
	ITriggerableActionsQueueController& _moments;
	const ICampaignMissionDatabase& _missions;
	IGameStateStorage& _game;
	const IArenaConfiguration& _arenas;
	ISceneLoadService& _loads;
	const ISceneService& _scenes;
	IMissionActionsChain& _completion;
	ICampaignMissionService& _campaign;
	ISideMissionService& _sideMissions;
	ICutsceneManager& _cutscenes;
	ICharacterSkillService& _skills;
	ICharacterService& _characters;
	IHeroesSquadService& _squad;

	std::array<Subscription, 4> _subscriptions;
	Subscription _sceneLoads;
	Task<> _completionFlow;
	Flows _flows;
};

} // namespace rooftop
