#pragma once

#include "engine/flow/Task.h"

namespace rooftop {

// The store's own dialog in which players rate the game.
class IInAppReview
{
public:
	static IInAppReview& Current();
	virtual ~IInAppReview() = default;

	// Must have succeeded before the dialog can be launched. The store decides whether players see it.
	virtual Task<> Request() = 0;
	virtual void Launch() = 0;
};

} // namespace rooftop
