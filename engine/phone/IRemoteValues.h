#pragma once

#include "base/records/Describe.h"
#include "base/time/DateTime.h"
#include "engine/flow/Task.h"

#include <string>

namespace rooftop {

enum class FetchStatus
{
	Success,
	Failure,
	Pending,
};
ENUM(FetchStatus, Success, Failure, Pending)

enum class FetchFailureReason
{
	Invalid,
	Throttled,
	Error,
};
ENUM(FetchFailureReason, Invalid, Throttled, Error)

struct FetchInfo
{
	FetchStatus Status = FetchStatus::Pending;
	FetchFailureReason FailureReason = FetchFailureReason::Invalid; // of a failure
	DateTime FetchTime;
	DateTime ThrottledEndTime;
};

// Values that the studio can change from afar. What was fetched counts once it is activated, in later runs too.
class IRemoteValues
{
public:
	using Values = Map<std::string, std::string>;

	static IRemoteValues& Current();
	virtual ~IRemoteValues() = default;

	// Goes to the network unless the values fetched last are younger than this.
	virtual Task<> Fetch(Duration cacheExpiration) = 0;
	virtual FetchInfo LastFetch() const = 0;

	virtual Task<> Activate() = 0;
	virtual Values ActiveValues() const = 0;
};

} // namespace rooftop
