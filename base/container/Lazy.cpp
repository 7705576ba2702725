/*
 * Asks the container on first use and remembers the answer; _fresh owns what was made for it.
 */
#include "base/container/Lazy.h"

namespace rooftop {

AnyLazy::AnyLazy(const Asker& asker, const Wanted& wanted) : _where(&asker.Where), _asker(asker.Type)
{
	asker.CheckLazy(wanted);
}

void* AnyLazy::Find(const Wanted& wanted) const
{
	if (!_object)
		_object = Asker{_asker, *_where, &_fresh}.Find(wanted);
	return _object;
}

} // namespace rooftop
