/*
 * Declares the service that keeps one current encounter and one mission in preparation, and offers
 * them through narrow interfaces for spawning, information, cheats and the clearing of missions.
 * Spawning is a process that can be started and stopped, and its task, subscriptions and flows are
 * members, so they belong to the service. The collaborators are held by reference and must outlive
 * it.
 */
#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"
#include "game/missions/IMissionFamily.h"
#include "game/missions/MissionCheats.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/MissionServices.h"
#include "game/missions/kinds/MissionRuins.h"

namespace rooftop {

class Encounter;
class EncounterMissionGenerator;
class IAnalytics;
class ICampaignLevelProvider;
class IEncounterMissionConfiguration;
class IEncounterProgressService;
class IFreePlayStatusProvider;
class IInterstitials;
class SignalBus;
enum class EncounterAnalyticStatus;

class EncounterMissionService final : public IEncounterMissionService, public IEncounterMissionInfoProvider,
	public IEncounterMissionCheatService, public IMissionFamily, public IInitialize, public IDisposable
{
public:
	EncounterMissionService(const IEncounterMissionConfiguration& configuration, const IFreePlayStatusProvider& freePlay,
		const IPlayerProvider& players, EncounterMissionGenerator& generator, SignalBus& signals,
		IEncounterProgressService& progress, const ICampaignLevelProvider& campaign, IInterstitials& interstitials,
		IAnalytics& analytics)
		: _configuration(configuration), _freePlay(freePlay), _players(players), _generator(generator), _signals(signals),
		  _progress(progress), _campaign(campaign), _interstitials(interstitials), _analytics(analytics), _ruins(players) {}

	void Initialize() override;
	// Does no more than stop the process, so whatever has to end with the service must be ended in
	// StopSpawnProcess.
	void Dispose() override { StopSpawnProcess(); }

	std::shared_ptr<const IMissionInfo> CurrentMissionInfo() const override;
	std::optional<EncounterStatus> CurrentEncounterStatus() const override;

	void StartSpawnProcess() override;
	void StopSpawnProcess() override;
	void SkipCurrentMission(EncounterSkipReason skipReason) override;
	void FailCurrentMission(EncounterFailReason failReason) override;
	Flow<> DestroyCurrentMission() override;
	// Hands on the flow of the ruins alone. This call itself resets neither _current nor
	// _beingPrepared.
	Flow<> ForceDestroyMissions() override { return _ruins.RemoveAll(); }
	void GiveWayToCampaign() override;
	Flow<bool> TrySpawn() override;
	float GetNewEncounterTimer() const override;
	float GetSkipEncounterTimer() const override;

	void SpawnByCheats(const EncounterMissionDatabaseEntity& encounter, const EncounterPoint& point) override;
	void TryCompleteCurrentEncounterByCheats() override;

	Flow<> ClearMissions() override;

private:
	Flow<> WaitForEncounters();
	Flow<> LookAround();
	Flow<bool> Spawn(std::shared_ptr<PlacedMission> mission, EncounterAnalyticStatus activation);
	// The flow gets bare pointers, so the encounter and the point must live until it is done with
	// them.
	Flow<> SpawnInPlaceOfCurrent(const EncounterMissionDatabaseEntity* encounter, const EncounterPoint* point);
	void DropPreparation();
	void RestartTimer();

	void React(EncounterStatus status);
	void SetStatus(EncounterAnalyticStatus status);

	const IEncounterMissionConfiguration& _configuration;
	const IFreePlayStatusProvider& _freePlay;
	const IPlayerProvider& _players;
	EncounterMissionGenerator& _generator;
	SignalBus& _signals;
	IEncounterProgressService& _progress;
	const ICampaignLevelProvider& _campaign;
	IInterstitials& _interstitials;
	IAnalytics& _analytics;

	std::shared_ptr<Encounter> _current;
	std::shared_ptr<PlacedMission> _beingPrepared; // one at a time
	MissionRuins _ruins;
	// A double, though the timers are returned as float: in a long session a float clock gets
	// coarse. At 131072, for example, neighbouring floats lie 1/64 apart.
	double _roamingSince = 0; // unscaled; since the last encounter, if that ended later
	int _misses = 0;          // searches without a result since the last encounter
	Subscription _statuses;
	Subscription _roaming;
	Task<> _process;
	// Declared last and so destroyed first, while the members that its flows may use still exist.
	// New members belong above it.
	Flows _flows;
};

} // namespace rooftop
