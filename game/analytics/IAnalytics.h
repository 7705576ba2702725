#pragma once

#include "game/analytics/EventData.h"

namespace rooftop {

// Tells the studio what players do. No report can break what it tells of.
class IAnalytics
{
public:
	virtual ~IAnalytics() = default;

	// For the studio's own figures, together with what every event tells.
	virtual void SendProductEvent(const std::string& name, const EventData& data = {}) = 0;

	// For the app services.
	virtual void SendAppEvent(const std::string& name, const EventData& data = {}) = 0;
};

} // namespace rooftop
