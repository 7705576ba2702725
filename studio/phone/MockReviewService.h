#pragma once

#include "studio/DevLogs.h"
#include "studio/phone/IReviewService.h"

namespace rooftop {

// For builds that are in no store.
class MockReviewService : public IReviewService
{
public:
	void Request(std::function<void(bool isReady)> requestResult) override
	{
		DevLogs::Log("MockReviewService was called");
		if (requestResult)
			requestResult(true);
	}
};

} // namespace rooftop
