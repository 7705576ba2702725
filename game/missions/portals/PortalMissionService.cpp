/*
 * Opens the current scene's portals in turn, looks after the open one at intervals and ends it as
 * completed, failed or cleared. The shared state is _current: Place sets it and starts Watch, and
 * TakeCurrent empties it for whoever ends the portal. Code that has waited compares its own
 * pointer with _current to learn whether the portal is still open. The progress service is told of
 * openings and endings, but not of a clearing, which is why a cleared portal can open again.
 */
#include "game/missions/portals/PortalMissionService.h"

#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "game/flow/IFreePlayStatusProvider.h"
#include "game/flow/ISceneService.h"
#include "game/missions/FamilyMissions.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/IPortalMissionDatabase.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/IndicatorType.h"
#include "game/missions/kinds/MissionInfo.h"
#include "game/missions/kinds/PlacedMissions.h"
#include "game/missions/portals/PortalMission.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/MissionSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/config/missions/IPortalMissionConfiguration.h"
#include "metagame/core/CompleteScreenType.h"
#include "metagame/core/MissionFamily.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/missions/IPortalMissionProgressProvider.h"
#include "metagame/rules/missions/IPortalMissionProgressService.h"
#include "metagame/rules/missions/PortalMissionProgress.h"

namespace rooftop {

// Shared by the watch over an open portal and the timer's loop, so each notices a change up to one
// interval late.
constexpr float LookInterval = 1;

std::shared_ptr<const IMissionInfo> PortalMissionService::CurrentMissionInfo() const
{
	return _current ? _current->Info() : nullptr;
}

PortalMissionService::Portals PortalMissionService::PortalsHere() const { return _database.Get(_scenes.CurrentSceneId()); }

// A portal that was open when its scene was left opens again, and isn't counted a second time.
void PortalMissionService::TryActivateMission(bool isActivationOnTimer)
{
	const Portals portals = PortalsHere();
	if (_current || portals.empty())
		return;
	const PortalMissionProgress progress = _progress.Get();
	const int last = progress.LastActivatedMissionIndex();
	// Reached only with no portal open here, so an active one in the progress is left from before.
	if (progress.HasActiveMission())
	{
		if (last >= 0 && last < static_cast<int>(portals.size()))
			Place(*portals[last]);
		else
			_progressService.FailMission(); // the portal stood elsewhere, and would hold up all others
	}
	else if (_progressService.CanActivateMission(isActivationOnTimer))
		if (const std::optional<int> next = FindNext(portals, last))
		{
			// Comes before Place, which reads the count of activated missions from the progress
			// and gives it to the portal.
			_progressService.ActivateMission(*next, isActivationOnTimer);
			Place(*portals[*next]);
		}
}

// Goes through the portals in a circle, and leaves out those in districts that are closed.
std::optional<int> PortalMissionService::FindNext(const Portals& portals, int last) const
{
	const int count = static_cast<int>(portals.size());
	// With three portals and a last index of 2, step 1 gives (2 + 1) % 3 = 0; a last index of -1
	// also gives 0. An index of 7 from a longer list counts as 1 and leads to 2. The final step
	// comes back to the last portal itself, so a single one can open again and again.
	for (int step = 1; step <= count; ++step)
		if (const int index = (last % count + step) % count; !_points.Get(portals[index]->MissionPoint).IsInsideLocker())
			return index;
	return std::nullopt;
}

void PortalMissionService::Place(const PortalMissionDatabaseEntity& portal)
{
	MissionPlan plan{.Family = MissionFamily::Portal,
		.StartPoint = portal.MissionPoint,
		.Angles = {},
		.Reward = ContentsOf(portal.Reward),
		.CompleteScreenType = CompleteScreenType::Skills,
		.IndicatorType = IndicatorType::Portal};
	_current = std::make_shared<PortalMission>(_missions.Place(std::move(plan), {&portal.MissionPrefab, 1}),
		_progress.Get().ActivatedMissionsCount(), _configuration, _signals);
	_current->Open();
	// Started after _current is set, because Watch ends at once for a portal that isn't the
	// current one.
	_flows.Start(Watch(_current));
}

Flow<> PortalMissionService::Watch(std::shared_ptr<PortalMission> mission)
{
	while (mission == _current)
	{
		co_await Delay(LookInterval);
		const IUnit* player = _players.Player();
		// The portal may have been taken during the wait; continue then leaves through the loop's
		// condition. If only the player is missing, it looks again after the next interval.
		if (mission != _current || !player)
			continue;
		const Vector3 place = player->Body().Position();
		// One look takes one step. Accept is waited for, so neither distance nor result is judged
		// before it returns. Distance comes before the result, but a portal already won isn't lost
		// by it, as TryFailCurrentMission checks for that first.
		if (mission->Status() == PortalMissionStatus::Active && mission->IsAtAcceptDistance(place))
			co_await mission->Accept();
		else if (mission->Status() == PortalMissionStatus::Accept && mission->IsFailedByDistance(place))
			TryFailCurrentMission(PortalMissionFailReason::Distance);
		else if (mission->IsOver())
			co_await Complete(mission->IsWon());
	}
}

// Reads and empties in one step, so of two endings only the first gets the portal.
std::shared_ptr<PortalMission> PortalMissionService::TakeCurrent() { return std::exchange(_current, nullptr); }

// Who hears the signal gives the reward.
Flow<> PortalMissionService::Complete(bool isWon)
{
	// Taken before the signal is told, so listeners find no open portal and can't end this one
	// again. There must be a current portal, since it is used without a test.
	const std::shared_ptr<PortalMission> mission = TakeCurrent();
	_signals.Tell(PortalMissionCompletedSignal{mission->Info(), mission->Info()->GetReward(isWon)});
	_progressService.CompleteMission();
	co_await mission->End(PortalMissionStatus::Complete);
}

// What the player has won since the last look stays won. Where he hasn't come yet, a restart of another mission closes nothing.
void PortalMissionService::TryFailCurrentMission(PortalMissionFailReason reason)
{
	if (!_current || (reason == PortalMissionFailReason::MissionRestart && _current->Status() == PortalMissionStatus::Active))
		return;
	if (_current->IsWon())
		return void(_flows.Start(Complete(true)));
	// The reason's number is the index: PlayerDead is 1 and picks FailByDeath. A new reason needs
	// its entry at the same place.
	static constexpr PortalMissionStatus Ends[] = {
		PortalMissionStatus::FailByDistance, PortalMissionStatus::FailByDeath, PortalMissionStatus::FailByMissionRestart};
	_progressService.FailMission();
	_flows.Start(TakeCurrent()->End(Ends[static_cast<int>(reason)]));
}

void PortalMissionService::StartMissionActivationProcess()
{
	// A second call does nothing while the loop runs. The campaign level is tested only here,
	// whereas the scene's portals are looked up again at each try.
	if (!_activation.IsPending() && !PortalsHere().empty()
		&& _campaign.CurrentLevel() >= _configuration.ActivationTimerCampaignLevelRequired())
		_activation = _flows.Start(OpenForWhoRoams());
}

Flow<> PortalMissionService::OpenForWhoRoams()
{
	const Clock& clock = FrameLoop::Current().Time();
	double since = 0; // unscaled
	// Each change of the status starts the count anew, so the interval must pass in free play
	// without a break. The subscription is declared after the variable that it writes to, and so
	// ends before it.
	const Subscription roaming = _freePlay.IsFreePlay().Subscribe([&] { since = clock.UnscaledTime(); });
	// The count isn't reset by a try. With an interval of 60 and free play since 100, it tries
	// from 160 on at every look, and an open portal or a refusal by the progress service makes
	// such a try do nothing.
	for (;; co_await Delay(LookInterval))
		if (_freePlay.IsFreePlay().Value() && clock.UnscaledTime() - since >= _configuration.ActivationTimerIntervalSeconds())
			TryActivateMission(true);
}

Flow<> PortalMissionService::ClearMissions()
{
	// Stopped first, so the timer can't open another portal while this one is being removed.
	_activation.Stop();
	if (const std::shared_ptr<PortalMission> mission = TakeCurrent())
		co_await mission->Remove();
}

void PortalMissionService::TryActivateMissionByCheats(int missionIndex)
{
	const Portals portals = PortalsHere();
	if (_current || missionIndex < 0 || missionIndex >= static_cast<int>(portals.size()))
		return;
	// Skips the progress service's permission and the test for closed districts that the normal
	// way goes through.
	_progressService.ActivateMissionByCheat(missionIndex);
	Place(*portals[missionIndex]);
}

Flow<> PortalMissionService::TryCompleteCurrentMissionByCheats()
{
	// Held in a local, because _current may change while Accept is waited for. The comparison at
	// the end then leaves the payment to whoever took the portal.
	const std::shared_ptr<PortalMission> mission = _current;
	if (!mission)
		co_return;
	if (mission->Status() == PortalMissionStatus::Active)
		co_await mission->Accept();
	mission->CompleteByCheats();
	if (mission == _current) // a portal pays once
		co_await Complete(true);
}

} // namespace rooftop
