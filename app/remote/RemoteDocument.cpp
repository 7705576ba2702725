/*
 * Fetches remote documents as text and parses them, for both configuration modifiers. Absence is
 * told by null and a log entry, a wrong shape by an exception, so callers need a null test and a
 * catch.
 */
#include "app/remote/RemoteDocument.h"

#include "base/Errors.h"
#include "studio/DevLogs.h"
#include "studio/online/IRemoteDataService.h"

namespace rooftop {

const std::string* FindRemoteDocument(const IRemoteDataService& remoteDataService, std::string_view key,
	std::string_view missing, std::string_view used)
{
	if (!remoteDataService.IsInitialized())
	{
		DevLogs::LogError(Format("The remote data service is not initialized. An empty {0} will be used.", used));
		return nullptr;
	}
	const std::string* document = remoteDataService.GetData(key);
	// An empty text counts as missing, so a caller that gets a pointer has something to parse. It
	// is the pointer from GetData, not a copy.
	if (document && !document->empty())
		return document;
	DevLogs::LogError(Format("The remote data does not contains {0}. An empty {1} will be used.", missing, used));
	return nullptr;
}

JsonNode ParseObject(std::string_view text)
{
	JsonNode document = JsonNode::Parse(text);
	// A list or a bare number can be valid JSON, but the callers go by member names.
	if (document.Kind != JsonNode::Kind::Object)
		throw SerializationException("The document is no object.");
	return document;
}

} // namespace rooftop
