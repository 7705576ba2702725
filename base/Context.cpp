/*
 * Keeps the contexts as a stack linked through _outer: the constructor puts itself on top, and the
 * destructor destroys its things and then gives the place back, so contexts must end in reverse
 * order.
 */
#include "base/Context.h"

#include <utility>

namespace rooftop {

namespace {
Context* current = nullptr;
}

std::size_t Context::_placeCount = 0;

Context::Context() : _outer(std::exchange(current, this)) {}

Context::~Context()
{
	while (!_owned.empty())
	{
		// Taken off the list before it is destroyed, because its destructor may call Get and add
		// new things, which this loop then destroys too.
		Thing last = std::move(_owned.back());
		_owned.pop_back();
		last.Owner.reset();
		// Cleared only after the destructor has run, so until then Get still finds the thing.
		_things[last.Place] = nullptr;
	}
	current = _outer;
}

Context& Context::Current()
{
	if (!current)
	{
		static Context ofTheProcess; // makes itself the current one
	}
	return *current;
}

} // namespace rooftop
