#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"

namespace rooftop {

class IAnalytics;
class ICampaignLevelProvider;
class SignalBus;
enum class TutorialState;

// Reports how long players take to learn to swing, and to hold the button for it.
class TutorialMissionAnalyticListener final : public IInitialize
{
public:
	TutorialMissionAnalyticListener(SignalBus& signals, IAnalytics& analytics, const ICampaignLevelProvider& campaign)
		: _signals(signals), _analytics(analytics), _campaign(campaign) {}

	void Initialize() override;

private:
	void Follow(TutorialState state);

	SignalBus& _signals;
	IAnalytics& _analytics;
	const ICampaignLevelProvider& _campaign;
	Subscription _tutorial;

	int _level = 0;      // at which it started
	double _started = 0; // real seconds
	double _holdShown = 0; // real seconds
};

} // namespace rooftop
