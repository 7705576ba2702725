#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"

#include <vector>

namespace rooftop {

class IContentClaimController;
class IEventMissionService;
class IMissionActionsChain;
class SignalBus;
struct EventMissionLevelCompletedSignal;

// Says when the missions of events come and go, and shows what the player got for one.
class EventMissionController final : public IInitialize
{
public:
	EventMissionController(SignalBus& signals, IEventMissionService& events, IMissionActionsChain& actions,
		IContentClaimController& claims)
		: _signals(signals), _events(events), _actions(actions), _claims(claims) {}

	void Initialize() override;

private:
	Flow<> GoOn(EventMissionLevelCompletedSignal mission);

	SignalBus& _signals;
	IEventMissionService& _events;
	IMissionActionsChain& _actions;
	IContentClaimController& _claims;
	std::vector<Subscription> _listeners;
	Flows _flows;
};

} // namespace rooftop
