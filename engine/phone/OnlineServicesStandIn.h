/*
 * Starts nothing: the task of Initialize ends after the delay, and throws if Fails is set by then.
 */
#pragma once

#include "engine/phone/IOnlineServices.h"
#include "engine/phone/StandIn.h"

namespace rooftop {

class OnlineServicesStandIn final : public IOnlineServices, public StandIn
{
public:
	static OnlineServicesStandIn& Current() { return Context::Current().Get<OnlineServicesStandIn>(); }

	Task<> Initialize() override
	{
		Note("Initialize");
		return AnswerLater([this] { ThrowIfFails(); });
	}
};

} // namespace rooftop
