/*
 * Requests the review first and launches the dialog only if that succeeded.
 */
#include "studio/phone/GPSReviewService.h"

#include "engine/phone/IDevice.h"
#include "engine/phone/IInAppReview.h"
#include "studio/DevLogs.h"

namespace rooftop {

void GPSReviewService::Request(std::function<void(bool isReady)> requestResult)
{
	// _flows holds the running flow, since Request() returns without waiting.
	if (_device.Facts().IsOnline)
		_flows.Start(Show(std::move(requestResult)));
}

Flow<> GPSReviewService::Show(std::function<void(bool isReady)> requestResult)
{
	bool isReady = false;
	try
	{
		co_await _review.Request();
		isReady = true;
	}
	catch (const std::exception& error)
	{
		DevLogs::LogException(error);
	}
	// The callback runs before the dialog is launched, and also after a failure.
	if (requestResult)
		requestResult(isReady);
	if (isReady)
		_review.Launch();
}

} // namespace rooftop
