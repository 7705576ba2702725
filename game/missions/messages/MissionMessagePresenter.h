#pragma once

#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"

#include <memory>

namespace rooftop {

class IMissionInfo;
class SignalBus;
struct MissionMessageConfigurations;

// Somebody speaks over the radio when a mission begins, and the journal tells the mission's name. The next mission cuts
// the one before short.
class MissionMessagePresenter
{
public:
	MissionMessagePresenter(SignalBus& signals, const MissionMessageConfigurations& messages);

private:
	void Begin(std::shared_ptr<const IMissionInfo> mission);
	Flow<> Tell(std::shared_ptr<const IMissionInfo> mission);

	SignalBus& _signals;
	const MissionMessageConfigurations& _messages;
	Subscription _mission;
	Subscription _phase;
	Subscription _nextMission;
	Flows _narrative;
};

} // namespace rooftop
