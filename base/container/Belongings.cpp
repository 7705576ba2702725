/*
 * Frees things from the back, each taken off the list before its function runs; adding others
 * keeps their order.
 */
#include "base/container/Belongings.h"

namespace rooftop {

void Belongings::Add(Belongings&& others)
{
	_things.insert(_things.end(), others._things.begin(), others._things.end());
	others._things.clear();
}

void Belongings::Free()
{
	while (!_things.empty())
	{
		Thing last = _things.back();
		_things.pop_back();
		last.Free(last.Object);
	}
}

} // namespace rooftop
