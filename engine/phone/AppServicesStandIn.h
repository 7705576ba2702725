#pragma once

#include "engine/phone/IAppServices.h"
#include "engine/phone/StandIn.h"

namespace rooftop {

class AppServicesStandIn final : public IAppServices, public StandIn
{
public:
	static AppServicesStandIn& Current() { return Context::Current().Get<AppServicesStandIn>(); }

	// What the check finds.
	DependencyStatus Status = DependencyStatus::Available;

	Task<DependencyStatus> CheckDependencies() override;
	void SetUserProperty(std::string_view name, std::string_view value) override;

	// Noted as `SendEvent ad_impression value=0.5 level=3 currency="USD"`: only floats have a point, only texts quotes.
	void SendEvent(std::string_view id, const std::vector<EventParameter>& parameters) override;
};

} // namespace rooftop
