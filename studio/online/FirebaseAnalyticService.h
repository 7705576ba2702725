/*
 * Ties analytics to the start-up service: readiness is asked anew each time, so no flag here can
 * fall out of step.
 */
#pragma once

#include "studio/online/IFirebaseAnalyticService.h"
#include "studio/online/IFirebaseAppService.h"

namespace rooftop {

class FirebaseAnalyticService : public IFirebaseAnalyticService
{
public:
	FirebaseAnalyticService(const IFirebaseAppService& startup, IAppServices& appServices)
		: _startup(startup), _appServices(appServices) {}

	bool IsInitialized() const override { return _startup.IsInitialized(); }
	void SendEvent(std::string_view eventId, const std::vector<EventParameter>& parameters) override;

private:
	// Both are borrowed, so their owners must outlive this service.
	const IFirebaseAppService& _startup;
	IAppServices& _appServices;
};

} // namespace rooftop
