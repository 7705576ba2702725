/*
 * Keeps a list of listeners alive until the subscription to it ends.
 */
#include "base/Subscription.h"

#include "base/Listeners.h"

namespace rooftop {

Subscription::Subscription(Listeners& listeners, std::uint64_t number) : _listeners(&listeners), _number(number)
{
	listeners.Hold();
}

void Subscription::End()
{
	// Emptied first, so ending twice removes and releases only once.
	if (Listeners* listeners = std::exchange(_listeners, nullptr))
	{
		listeners->Remove(_number);
		listeners->Release();
	}
}

} // namespace rooftop
