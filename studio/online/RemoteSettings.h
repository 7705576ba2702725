#pragma once

#include "base/records/JsonNode.h"
#include "base/records/Describe.h"

namespace rooftop {

// Settings that a flat JSON object can overwrite, so that the studio may change them from afar:
//
//     struct ReviveSettings : RemoteSettings { float ShowScreenDelay = 1.5f; DESCRIBED(ReviveSettings) };
//     DESCRIBE_DERIVED(ReviveSettings, RemoteSettings, ShowScreenDelay)
//
// Members of other types than bool, int, float, text, vector and list of ints are left out, both ways.
class RemoteSettings : public Polymorphic
{
public:
	JsonNode Node() const;

	// What the object lacks becomes 0, false or empty. At a value that doesn't fit, loading ends with a
	// warning; that member and those behind it stay as they were.
	void SetNode(const JsonNode& node);

	virtual void ParseData(std::string_view text) { SetNode(JsonNode::Parse(text)); }
	virtual std::string GetSettings() const { return Node().ToString(); }

	DESCRIBED(RemoteSettings)
};

} // namespace rooftop
