/*
 * Declares the link between the signals of the game and the queue of notifications. It has no
 * public methods besides the constructor, which subscribes to the signals, so it works for as long
 * as it exists.
 */
#pragma once

#include "base/events/Subscription.h"

#include <vector>

namespace rooftop {

class Container;
class IProgressionExperienceNotificationQueue;
class NotificationsService;
class SignalBus;

// The game asks for notifications by signals, and here they become one each.
class NotificationsController
{
public:
	NotificationsController(Container& services, SignalBus& signals, NotificationsService& notifications,
		IProgressionExperienceNotificationQueue& gains);

private:
	// This template and `TakeGains` have their bodies in the .cpp file, where the calls are.
	template<class Mediator, class Payload>
	void Enqueue(const Payload& payload);

	void EnqueueGainsOfDistricts();
	void EnqueueGainsOfBattlePass();

	template<class Snapshot, class Take>
	void TakeGains(Take take);

	Container& _services;
	NotificationsService& _notifications;
	IProgressionExperienceNotificationQueue& _gains;
	// The handlers hold `this`, so the controller has to stay at its address while they live.
	std::vector<Subscription> _listeners;
};

} // namespace rooftop
