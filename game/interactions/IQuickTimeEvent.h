#pragma once

#include "base/events/Property.h"

#include <memory>

namespace rooftop {

struct QuickTimeEventConfiguration;

// Buttons that the player must hit in time, one step after another. Its owner listens before he starts it, since it may
// end at once, and stops it when he is done with it, whatever came of it.
class IQuickTimeEvent
{
public:
	virtual ~IQuickTimeEvent() = default;

	Event<> OnComplete; // the last step has succeeded
	Event<> OnFailed;   // one hasn't, and those behind it never begin

	// Grows from 0 to 1 as the buttons fill one after another. Buttons that are shown together lead beyond 1. It is updated
	// once a frame.
	virtual const Property<float>& Progress() const = 0;

	virtual void Start() = 0;
	virtual void Stop() = 0;
};

class IQuickTimeEventFactory
{
public:
	virtual ~IQuickTimeEventFactory() = default;

	virtual std::unique_ptr<IQuickTimeEvent> Create(std::shared_ptr<const QuickTimeEventConfiguration> configuration) = 0;
};

} // namespace rooftop
