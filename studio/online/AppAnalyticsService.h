/*
 * Ties the sending of analytics events to the app's startup: it counts as initialized exactly when
 * the startup service does, and keeps no such flag itself.
 */
#pragma once

#include "studio/online/IAppAnalyticsService.h"
#include "studio/online/IAppStartupService.h"

namespace rooftop {

class AppAnalyticsService : public IAppAnalyticsService
{
public:
	AppAnalyticsService(const IAppStartupService& startup, IAppServices& appServices)
		: _startup(startup), _appServices(appServices) {}

	bool IsInitialized() const override { return _startup.IsInitialized(); }
	void SendEvent(std::string_view eventId, const std::vector<EventParameter>& parameters) override;

private:
	// Held by reference, so both services must outlive this one.
	const IAppStartupService& _startup;
	IAppServices& _appServices;
};

} // namespace rooftop
