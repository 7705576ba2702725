/*
 * Lists the fields that make up the descriptions of the ad records.
 */
#include "engine/phone/AdInfo.h"

namespace rooftop {

// Errors hold waterfalls, which hold errors.
template<> const Description RecordOf<WaterfallInfo>::Info;

// A field added to one of these structs must be named here too, or its description won't include
// it.
DESCRIBE(ErrorInfo, Code, Message, MediatedNetworkErrorCode, MediatedNetworkErrorMessage, AdLoadFailureInfo,
	WaterfallInfo)
DESCRIBE(MediatedNetworkInfo, Name)
DESCRIBE(NetworkResponseInfo, AdLoadState, IsBidding, LatencyMillis, MediatedNetwork, Error)
DESCRIBE(WaterfallInfo, Name, TestName, LatencyMillis, NetworkResponses)
DESCRIBE(AdInfo, AdUnitIdentifier, AdFormat, NetworkName, NetworkPlacement, Placement, CreativeIdentifier, DspName,
	WaterfallInfo)

} // namespace rooftop
