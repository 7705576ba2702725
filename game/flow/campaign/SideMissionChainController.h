#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"

#include <array>

namespace rooftop {

class ICampaignMissionDatabase;
class IGameStateStorage;
class IMissionActionsChain;
class IMissionInfo;
class ISideMissionProgressProvider;
class ISideMissionService;
class NextMission;
class PhoneCall;
class SideMissionChoice;
class SignalBus;
struct ProgressionCounterExperienceEarnedSignal;

// While the campaign rests, the player does side missions, until he has earned enough experience. Then the phone rings,
// and the campaign goes on.
class SideMissionChainController final : public IInitialize, public IDisposable
{
public:
	SideMissionChainController(SignalBus& signals, IGameStateStorage& game, const ICampaignMissionDatabase& campaign,
		ISideMissionService& sideMissions, ISideMissionProgressProvider& progress, IMissionActionsChain& completion,
		SideMissionChoice& choice, PhoneCall& call, NextMission& next)
		: _signals(signals), _game(game), _campaign(campaign), _sideMissions(sideMissions), _progress(progress),
		  _completion(completion), _choice(choice), _call(call), _next(next) {}

	void Initialize() override;
	void Dispose() override { _flows.Stop(); } // while the services that a mission uses are there

	// A level of the campaign is done. After some chapters the campaign rests.
	void TryBegin(int completedLevel);

	// A side mission has ended, and the player can't choose the next one yet.
	bool IsBetweenMissions() const { return _completionFlow.IsPending(); }

private:
	Flow<> CompleteMission(std::shared_ptr<const IMissionInfo> mission);
	Flow<> FailMission();
	Flow<> OfferNext();
	void Earn(const ProgressionCounterExperienceEarnedSignal& signal);

	bool IsFinished() const;
	Flow<> Finish(bool isMissionAbandoned);

	SignalBus& _signals;
	IGameStateStorage& _game;
	const ICampaignMissionDatabase& _campaign;
	ISideMissionService& _sideMissions;
	ISideMissionProgressProvider& _progress;
	IMissionActionsChain& _completion;
	SideMissionChoice& _choice;
	PhoneCall& _call;
	NextMission& _next;

	std::array<Subscription, 5> _subscriptions;
	Task<> _completionFlow;
	Task<> _rewards; // of a side mission
	Flows _flows;
};

} // namespace rooftop
