/*
 * Ties a listener's life to a movable handle, or to a thing by way of a companion on the heap that
 * owns the handle. Each active handle counts as a user of the listeners, so they outlast their
 * event until the last handle ends.
 */
#include "base/events/Subscription.h"

#include "base/Ref.h"
#include "base/events/Listeners.h"

namespace rooftop {

namespace {

class Companion final : EndsWith
{
public:
	Companion(const Referable& thing, Subscription subscription)
		: EndsWith(thing), _subscription(std::move(subscription)) {}

private:
	void End() override { delete this; }

	Subscription _subscription;
};

} // namespace

Subscription::Subscription(Listeners& listeners, std::uint64_t number)
	: _listeners(&listeners), _number(number)
{
	listeners.Hold();
}

Subscription& Subscription::operator=(Subscription&& other) noexcept
{
	std::swap(_listeners, other._listeners);
	std::swap(_number, other._number);
	other.End();
	return *this;
}

void Subscription::End()
{
	// Cleared first, so that a second `End` does nothing. `Remove` comes before `Release`, which
	// may delete the listeners.
	if (Listeners* listeners = std::exchange(_listeners, nullptr))
	{
		listeners->Remove(_number);
		listeners->Release();
	}
}

void Subscription::EndWith(const Referable& thing) &&
{
	if (thing.IsGone())
		End();
	else
		new Companion(thing, std::move(*this));
}

} // namespace rooftop
