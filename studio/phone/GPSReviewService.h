#pragma once

#include "engine/flow/Flows.h"
#include "studio/phone/IReviewService.h"

namespace rooftop {

class IDevice;
class IInAppReview;

// Asks players in the dialog of the phone's store.
class GPSReviewService : public IReviewService
{
public:
	GPSReviewService(IInAppReview& review, const IDevice& device) : _review(review), _device(device) {}

	void Request(std::function<void(bool isReady)> requestResult) override;

private:
	Flow<> Show(std::function<void(bool isReady)> requestResult);

	IInAppReview& _review;
	const IDevice& _device;
	Flows _flows;
};

} // namespace rooftop
