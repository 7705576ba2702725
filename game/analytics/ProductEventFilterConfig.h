#pragma once

#include "base/ids/AnalyticEventId.h"
#include "base/ids/UserSampleId.h"
#include "base/records/Describe.h"

namespace rooftop {

// Events that players of some countries don't send.
struct Tier2EventFilterSettings
{
	List<std::string> ExcludeCountries = Empty; // their codes, in any case
	List<AnalyticEventId> ExcludeEvents = Empty;

	DESCRIBED(Tier2EventFilterSettings)
};

// Events that players of some countries don't send, or whole samples of players.
struct Tier3EventFilterSettings
{
	List<std::string> ExcludeCountries = Empty;
	List<UserSampleId> ExcludeUserSamples = Empty;
	List<AnalyticEventId> ExcludeEvents = Empty;

	DESCRIBED(Tier3EventFilterSettings)
};

struct ProductEventFilterConfig
{
	Tier2EventFilterSettings Tier2;
	Tier3EventFilterSettings Tier3;

	DESCRIBED(ProductEventFilterConfig)
};

} // namespace rooftop
