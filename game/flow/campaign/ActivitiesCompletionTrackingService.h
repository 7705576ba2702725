/*
 * Keeps the count in memory, from zero, and lets signals raise it once Initialize has run.
 */
#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "game/flow/IActivitiesCompletionTrackingService.h"

#include <array>

namespace rooftop {

class SignalBus;

class ActivitiesCompletionTrackingService final : public IActivitiesCompletionTrackingService, public IInitialize
{
public:
	explicit ActivitiesCompletionTrackingService(SignalBus& signals) : _signals(signals) {}

	void Initialize() override;

	int CompletedActivities() const override { return _count; }
	// Overwrites the count without a check; later signals add to the new value.
	void SetCompletedActivities(int count) override { _count = count; }

private:
	SignalBus& _signals;
	int _count = 0;
	// One place for each signal in Initialize; a seventh needs a larger array.
	std::array<Subscription, 6> _subscriptions;
};

} // namespace rooftop
