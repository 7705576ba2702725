#pragma once

#include "base/time/Duration.h"
#include "engine/flow/Flow.h"

#include <string>
#include <string_view>

namespace rooftop {

struct DataLoadResult
{
	bool IsSuccess = false;
	std::string FailureReason;
	rooftop::Duration Duration; // of the fetch
};

// Values that the studio can change from afar, each a text under its key.
class IRemoteDataService
{
public:
	virtual ~IRemoteDataService() = default;

	virtual bool IsInitialized() const = 0;

	// True once the first load has ended, successfully or not.
	virtual bool IsLoadingFinished() const = 0;

	// Null for a key that has no value. Use the text at once: values that come late replace all of them.
	virtual const std::string* GetData(std::string_view key) const = 0;

	// Goes to the network unless the values fetched last are younger than this. Takes no longer than a player
	// would wait; what comes later still counts.
	virtual Flow<DataLoadResult> LoadData(Duration cacheExpiration) = 0;
};

} // namespace rooftop
