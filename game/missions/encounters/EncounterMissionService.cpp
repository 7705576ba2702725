/*
 * Owns the current encounter from the search for a place to the handover of its remains. A
 * background process looks around about once a second: it spawns an encounter when the roaming
 * timer has run out, and ticks the current one. A mission waits in `_beingPrepared` until it is
 * ready and then moves to `_current`; while either is set, neither the process nor TrySpawn begins
 * another. Status changes come back as signals, and React answers them with progress, rewards, ads
 * and removal.
 */
#include "game/missions/encounters/EncounterMissionService.h"

#include "base/Log.h"
#include "base/events/SignalBus.h"
#include "base/ids/InterstitialPlacementName.h"
#include "engine/flow/Waits.h"
#include "game/ads/IInterstitials.h"
#include "game/analytics/IAnalytics.h"
#include "game/core/GameTime.h"
#include "game/flow/IFreePlayStatusProvider.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/encounters/Encounter.h"
#include "game/missions/encounters/EncounterMissionGenerator.h"
#include "game/missions/kinds/PlacedMission.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/EncounterSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/config/missions/IEncounterMissionConfiguration.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/missions/IEncounterProgressService.h"
#include "studio/DevLogs.h"

namespace rooftop {

constexpr float EncounterSpawnInterval = 1;
constexpr float DelayForSpawnRetry = 5;

void EncounterMissionService::Initialize()
{
	_statuses = _signals.Subscribe<EncounterStatusChangedSignal>([this](const EncounterStatusChangedSignal& signal) {
		// Signals of encounters that are no longer current are dropped; React relies on this, as
		// it dereferences `_current`.
		if (signal.MissionInfo == CurrentMissionInfo())
			React(signal.Status);
	});
	_roaming = _freePlay.IsFreePlay().Subscribe([this](bool isFreePlay) {
		// Time spent outside free play doesn't count: the wait begins anew whenever the player is
		// released to roam.
		if (isFreePlay)
			RestartTimer();
	});
}

std::shared_ptr<const IMissionInfo> EncounterMissionService::CurrentMissionInfo() const
{
	return _current ? _current->Mission()->Info() : nullptr;
}

std::optional<EncounterStatus> EncounterMissionService::CurrentEncounterStatus() const
{
	return _current ? std::optional(_current->Status()) : std::nullopt;
}

// --- How an encounter begins

void EncounterMissionService::StartSpawnProcess()
{
	if (_process.IsPending() || !_generator.HasEncounters()
		|| _campaign.CurrentLevel() < _configuration.SpawnEncountersStartingFromLevel())
		return;
	// A new search may report its first miss to analytics again.
	_misses = 0;
	_process = _flows.Start(WaitForEncounters());
}

void EncounterMissionService::StopSpawnProcess()
{
	// The process may be stopped in the middle of Spawn. The mission it leaves in `_beingPrepared`
	// must go too, or it would block later spawns.
	_process.Stop();
	DropPreparation();
}

Flow<> EncounterMissionService::WaitForEncounters()
{
	while (true)
	{
		// One failed look must not end the process, since nothing else ticks the current
		// encounter.
		try
		{
			co_await LookAround();
		}
		catch (...)
		{
			Log::Current().WriteException(std::current_exception(), "look for an encounter");
			// A handler can't await, so the removal is started as a flow and the delay stands
			// after the handler.
			DropPreparation();
		}
		co_await Delay(EncounterSpawnInterval);
	}
}

Flow<> EncounterMissionService::LookAround()
{
	if (!_players.Player())
		co_return; // the player's next unit comes soon
	if (_freePlay.IsFreePlay().Value() && !_current && !_beingPrepared && GetNewEncounterTimer() <= 0)
	{
		const bool isFound = co_await Spawn(_generator.TryGenerate(), EncounterAnalyticStatus::ActiveByTimer);
		if (isFound)
			_misses = 0;
		else
		{
			// Only the first miss in a row is reported. Otherwise a player far from any place
			// would send one every few seconds.
			if (_misses++ == 0)
				_analytics.EncounterPointNotFound("Timer");
			co_await Delay(DelayForSpawnRetry);
		}
	}
	// Asked again, because spawning and the retry delay may have taken seconds in which the
	// player's unit changed.
	const IUnit* player = _players.Player();
	const std::shared_ptr<Encounter> encounter = _current; // it may end meanwhile
	if (encounter && player)
		encounter->Tick(player->Body().Position());
}

Flow<bool> EncounterMissionService::TrySpawn()
{
	// The timer isn't consulted here, but the process must be running: without it the new
	// encounter would never be ticked and so never become active.
	if (_current || _beingPrepared || !_freePlay.IsFreePlay().Value() || !_process.IsPending())
		co_return false;
	const bool isFound = co_await Spawn(_generator.TryGenerate(), EncounterAnalyticStatus::ActiveByHeroSense);
	if (!isFound)
		_analytics.EncounterPointNotFound("HeroSense");
	co_return isFound;
}

Flow<bool> EncounterMissionService::Spawn(std::shared_ptr<PlacedMission> mission, EncounterAnalyticStatus activation)
{
	// Kept in a member during the wait, so that GiveWayToCampaign can see where the mission will
	// stand and DropPreparation can take it away.
	_beingPrepared = mission;
	if (!mission)
		co_return false;
	const bool isThere = co_await mission->Prepare();
	if (!isThere || _beingPrepared != mission)
		co_return false; // the search has stopped meanwhile
	_beingPrepared = nullptr;
	// The encounter begins in status Initialize; the next Tick activates it and starts the fight.
	_current = std::make_shared<Encounter>(mission, activation, _configuration, _signals);
	co_return true;
}

void EncounterMissionService::DropPreparation()
{
	// The member is emptied before the removal starts, which tells a Spawn still waiting that its
	// mission is no longer wanted.
	if (const std::shared_ptr<PlacedMission> mission = std::exchange(_beingPrepared, nullptr))
		_flows.Start(mission->Remove());
}

void EncounterMissionService::RestartTimer() { _roamingSince = FrameLoop::Current().Time().UnscaledTime(); }

float EncounterMissionService::GetNewEncounterTimer() const
{
	const double roaming = FrameLoop::Current().Time().UnscaledTime() - _roamingSince;
	// Falls below zero when overdue: with a timer of 60 and 75 seconds of roaming it is -15, and
	// LookAround spawns at 0 or less.
	return _current ? 0 : static_cast<float>(_configuration.NewEncounterTimer() - roaming);
}

float EncounterMissionService::GetSkipEncounterTimer() const
{
	// With a skip time of 130 and a game time of 100, 30 seconds are left. Before activation the
	// skip time is 0, so the result is no real countdown yet.
	return _current ? static_cast<float>(_current->SkipTime() - GameTime()) : 0;
}

// --- How an encounter goes on

void EncounterMissionService::React(EncounterStatus status)
{
	const std::shared_ptr<PlacedMission> mission = _current->Mission();
	switch (status)
	{
		case EncounterStatus::Active:
			_progress.ActivateEncounter();
			mission->Mark();
			break;
		case EncounterStatus::Skip:
			// Works during the signal because the encounter stores its reason before it tells
			// anyone.
			if (_current->IsIgnored()) // else he has something better to do
				_interstitials.Request(InterstitialPlacementName::EncounterSkipped);
			[[fallthrough]];
		case EncounterStatus::Fail:
			// The wait for the next encounter counts from the end of this one, not from its
			// beginning.
			RestartTimer();
			_flows.Start(DestroyCurrentMission());
			break;
		case EncounterStatus::Complete:
			// A lost fight arrives here as Complete as well, so the mission's state decides which
			// reward is given.
			_progress.CompleteEncounter(mission->Info()->HasCompleteScreen(),
				mission->Info()->GetReward(mission->State() == MissionState::CompleteWithSuccess));
			RestartTimer();
			break; // it stands until the player has been rewarded
		default: break;
	}
}

// What has been won since the last look is paid.
void EncounterMissionService::SetStatus(EncounterAnalyticStatus status)
{
	// This copy keeps the encounter alive while its listeners run, since they may clear
	// `_current`.
	const std::shared_ptr<Encounter> encounter = _current;
	if (!encounter)
		return;
	// If the fight is won and the player dies before the next Tick, the status is still Accept,
	// and FailByDeath becomes Complete. Once the status is past Accept, the given one is used.
	const bool isUnpaid = encounter->IsWon() && encounter->Status() <= EncounterStatus::Accept;
	encounter->SetStatus(isUnpaid ? EncounterAnalyticStatus::Complete : status);
}

void EncounterMissionService::SkipCurrentMission(EncounterSkipReason)
{
	SetStatus(EncounterAnalyticStatus::SkipByMissionConflict);
}

void EncounterMissionService::FailCurrentMission(EncounterFailReason reason)
{
	SetStatus(reason == EncounterFailReason::PlayerDead ? EncounterAnalyticStatus::FailByDeath
														: EncounterAnalyticStatus::FailByMissionConflict);
}

Flow<> EncounterMissionService::DestroyCurrentMission()
{
	// Taking the pointer out first makes a second call harmless: it finds null and does nothing.
	if (const std::shared_ptr<Encounter> encounter = std::exchange(_current, nullptr))
	{
		encounter->Mission()->Unmark();
		// The mission isn't removed here but handed over together with a distance, so this flow
		// finishes without waiting.
		_ruins.Add(encounter->Mission(), _configuration.EncounterDestroyDistance());
	}
	co_return;
}

// Even a fight under way ends. It isn't skipped, since an ad would come between the player and his mission.
void EncounterMissionService::GiveWayToCampaign()
{
	const std::optional<Sphere> area = _generator.FindCampaignArea();
	if (!area)
		return;
	// A mission still in preparation has no Encounter whose status could fail, so it is dropped
	// without any signal.
	if (_beingPrepared && area->Contains(_beingPrepared->Position()))
		DropPreparation();
	if (_current && area->Contains(_current->Mission()->Position()))
		FailCurrentMission(EncounterFailReason::MissionConflict);
	_ruins.ClearTheWay(area->Center(), area->Radius());
}

// What has been won since the last look is paid.
Flow<> EncounterMissionService::ClearMissions()
{
	// The search stops first, so that it can't bring a new encounter during the waits below.
	StopSpawnProcess();
	// Must come before the destruction, after which SetStatus would find no encounter. One that is
	// already Complete isn't paid twice, as the encounter ignores a repeated status.
	if (_current && _current->IsWon())
		SetStatus(EncounterAnalyticStatus::Complete);
	co_await DestroyCurrentMission();
	co_await ForceDestroyMissions();
}

// --- Testers

void EncounterMissionService::SpawnByCheats(const EncounterMissionDatabaseEntity& encounter, const EncounterPoint& point)
{
	// Otherwise the process could spawn its own encounter while the tester's is being prepared.
	StopSpawnProcess();
	// The flow keeps only pointers, so both records must outlive its start.
	_flows.Start(SpawnInPlaceOfCurrent(&encounter, &point));
}

Flow<> EncounterMissionService::SpawnInPlaceOfCurrent(
	const EncounterMissionDatabaseEntity* encounter, const EncounterPoint* point)
{
	co_await DestroyCurrentMission();
	// Generate is called directly, so the limits on distance and the ban on repeating the last
	// encounter don't apply to testers.
	co_await Spawn(_generator.Generate(*encounter, *point), EncounterAnalyticStatus::ActiveByTimer);
	StartSpawnProcess(); // the process also watches the new encounter
}

void EncounterMissionService::TryCompleteCurrentEncounterByCheats()
{
	// Takes the ordinary path through SetStatus and React. The reward still follows the mission's
	// state, so a fight not yet won is settled as not won.
	if (_current && _current->Status() <= EncounterStatus::Accept)
		SetStatus(EncounterAnalyticStatus::Complete);
	else
		DevLogs::Log("There is no encounter to complete");
}

} // namespace rooftop
