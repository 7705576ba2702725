#pragma once

#include "engine/phone/IAppServices.h"

namespace rooftop {

// Sends events to the analytics of the app services.
class IFirebaseAnalyticService
{
public:
	virtual ~IFirebaseAnalyticService() = default;

	virtual bool IsInitialized() const = 0;

	// An event that can't be sent is lost; the log tells if that is an error.
	virtual void SendEvent(std::string_view eventId, const std::vector<EventParameter>& parameters) = 0;
};

} // namespace rooftop
