#include "app/analytics/Analytics.h"

#include "base/Log.h"
#include "base/records/JsonNode.h"
#include "engine/phone/IAttribution.h"
#include "game/analytics/AttributionEventsConfig.h"
#include "studio/config/IConfigProviderService.h"
#include "studio/online/IFirebaseAnalyticService.h"

namespace rooftop {

void Analytics::SendProductEvent(const std::string& name, const EventData& data)
{
	try
	{
		const auto& events = _configs.Need<AttributionEventsConfig>();
		IAttribution::Current().TrackEvent(events.ProductEventToken.View(),
			{{"EventName", name}, {"EventData", data.ToJson().ToString()}});
	}
	catch (...)
	{
		Log::Current().WriteException(std::current_exception(), name);
	}
}

void Analytics::SendAppEvent(const std::string& name, const EventData& data)
{
	std::vector<EventParameter> parameters;
	for (const auto& [key, value] : data.Entries)
		value.Visit([&](const auto& plain) { parameters.emplace_back(key, plain); });
	_appAnalytics.SendEvent(name, parameters);
}

void Analytics::ControlGroup()
{
	try
	{
		const auto& events = _configs.Need<AttributionEventsConfig>();
		IAttribution::Current().TrackEvent(events.ControlGroupEventToken.View(), {});
	}
	catch (...)
	{
		Log::Current().WriteException(std::current_exception(), "the control group");
	}
}

} // namespace rooftop
