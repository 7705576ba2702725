/*
 * Notes both calls and shows no dialog; whether a request succeeds depends on Fails when its
 * answer is due, not when it was made.
 */
#pragma once

#include "engine/phone/IInAppReview.h"
#include "engine/phone/StandIn.h"

namespace rooftop {

class InAppReviewStandIn final : public IInAppReview, public StandIn
{
public:
	static InAppReviewStandIn& Current() { return Context::Current().Get<InAppReviewStandIn>(); }

	Task<> Request() override
	{
		Note("Request");
		return AnswerLater([this] { ThrowIfFails(); });
	}
	void Launch() override { Note("Launch"); }
};

} // namespace rooftop
