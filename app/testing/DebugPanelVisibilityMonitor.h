#pragma once

#include "base/events/Subscription.h"
#include "metagame/rules/game/INeedInitialize.h"

namespace rooftop {

class IAnalytics;
class IDebugOptionsPanel;

// Analytics tell the games of testers from those of players.
class DebugPanelVisibilityMonitor final : public INeedInitialize
{
public:
	DebugPanelVisibilityMonitor(const IDebugOptionsPanel& panel, IAnalytics& analytics)
		: _panel(panel), _analytics(analytics) {}

	void Initialize() override;

private:
	const IDebugOptionsPanel& _panel;
	IAnalytics& _analytics;
	Subscription _visibility;
};

} // namespace rooftop
