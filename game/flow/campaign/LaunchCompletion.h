#pragma once

#include "engine/flow/Flows.h"

namespace rooftop {

class IAnalytics;
class IFreePlayStatusProvider;
class INativeServicesInitializer;
class ITriggerableActionsQueueController;
class IWindowProvider;

// The end of the game's start: the player comes into his first mission, and then begins what has waited for that.
class LaunchCompletion
{
public:
	LaunchCompletion(IWindowProvider& windows, IAnalytics& analytics, INativeServicesInitializer& phone,
		ITriggerableActionsQueueController& moments, const IFreePlayStatusProvider& freePlay)
		: _windows(windows), _analytics(analytics), _phone(phone), _moments(moments), _freePlay(freePlay) {}

	Flow<> Run(Flow<> firstMission);

private:
	Flow<> MakeOffers();

	IWindowProvider& _windows;
	IAnalytics& _analytics;
	INativeServicesInitializer& _phone;
	ITriggerableActionsQueueController& _moments;
	const IFreePlayStatusProvider& _freePlay;
	Flows _waiting;
};

} // namespace rooftop
