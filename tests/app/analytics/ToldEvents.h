#pragma once

#include "base/records/JsonNode.h"
#include "engine/phone/AttributionStandIn.h"

namespace rooftop {

// What the studio was told of events of that name.
inline std::vector<JsonNode> Told(const std::string& name)
{
	// Ends the name with its quote, so longer names don't match.
	const std::string begin = "TrackEvent product EventName=\"" + name + "\" EventData=\"";
	std::vector<JsonNode> told;
	// The last character, the closing quote, is cut off.
	for (const std::string& line : AttributionStandIn::Current().Asked)
		if (line.starts_with(begin))
			told.push_back(JsonNode::Parse(std::string_view(line).substr(begin.size(), line.size() - begin.size() - 1)));
	return told;
}

// Strings keep their JSON quotes, unlike the bare word for a missing value.
inline std::string ValueOf(const JsonNode& event, std::string_view name)
{
	const JsonNode* value = event.Find(name);
	return value ? value->ToString() : "nothing";
}

} // namespace rooftop
