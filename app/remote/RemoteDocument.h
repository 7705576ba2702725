#pragma once

#include "base/records/JsonNode.h"

#include <string>
#include <string_view>

namespace rooftop {

class IRemoteDataService;

// What the studio has set under a key. Where there is nothing, the answer is null, and the log tells what was missing
// and what is used empty in its place: "data for ForceUpdateConfig", "configuration".
const std::string* FindRemoteDocument(const IRemoteDataService& remoteDataService, std::string_view key,
	std::string_view missing, std::string_view used);

// What is no JSON object is a SerializationException.
JsonNode ParseObject(std::string_view text);

} // namespace rooftop
