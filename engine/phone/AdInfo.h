#pragma once

#include "base/records/Describe.h"

#include <cstdint>

namespace rooftop {

// What the ads mediation tells of ads and errors. Reports send these records as documents.

struct WaterfallInfo;

struct ErrorInfo
{
	Text Code;
	Text Message;
	int MediatedNetworkErrorCode = 0;
	Text MediatedNetworkErrorMessage;
	Text AdLoadFailureInfo;
	Owned<rooftop::WaterfallInfo> WaterfallInfo;
	DESCRIBED(ErrorInfo)
};

struct MediatedNetworkInfo
{
	Text Name;
	DESCRIBED(MediatedNetworkInfo)
};

struct NetworkResponseInfo
{
	Text AdLoadState;
	bool IsBidding = false;
	std::int64_t LatencyMillis = 0;
	Owned<MediatedNetworkInfo> MediatedNetwork;
	Owned<ErrorInfo> Error;
	DESCRIBED(NetworkResponseInfo)
};

// How the networks answered one after another until one had an ad.
struct WaterfallInfo
{
	Text Name;
	Text TestName;
	std::int64_t LatencyMillis = 0;
	List<NetworkResponseInfo> NetworkResponses;
	DESCRIBED(WaterfallInfo)
};

struct AdInfo
{
	Text AdUnitIdentifier;
	Text AdFormat;
	Text NetworkName;
	Text NetworkPlacement;
	Text Placement;
	Text CreativeIdentifier;
	Text DspName;
	Owned<rooftop::WaterfallInfo> WaterfallInfo;
	DESCRIBED(AdInfo)
};

} // namespace rooftop
