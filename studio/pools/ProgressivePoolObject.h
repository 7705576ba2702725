#pragma once

#include "engine/flow/Flow.h"
#include "studio/pools/PoolableElement.h"

namespace rooftop {

// An element that goes back by itself after a while.
class ProgressivePoolObject : public PoolableElement
{
public:
	bool AutoHide = true;
	float HideTime = 0.5f; // seconds of the game

	// Called whenever the object is switched off.
	virtual void Reset() {}

	void WhenEnabled() override;
	void WhenDisabled() override { Reset(); }

	DESCRIBED(ProgressivePoolObject)

private:
	Flow<> Hide();
};

} // namespace rooftop
