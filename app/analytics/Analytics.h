#pragma once

#include "game/analytics/IAnalytics.h"

namespace rooftop {

class IConfigProviderService;
class IFirebaseAnalyticService;

// What the studio is told of the players. An event that can't be told is logged and lost.
class Analytics final : public IAnalytics
{
public:
	Analytics(const IConfigProviderService& configs, IFirebaseAnalyticService& appAnalytics)
		: _configs(configs), _appAnalytics(appAnalytics) {}

	void SendProductEvent(const std::string& name, const EventData& data) override;
	void SendAppEvent(const std::string& name, const EventData& data) override;

	void ControlGroup(); // at every start

private:
	const IConfigProviderService& _configs;
	IFirebaseAnalyticService& _appAnalytics;
};

} // namespace rooftop
