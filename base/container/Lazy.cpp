#include "base/container/Lazy.h"

namespace rooftop {

void* AnyLazy::Find(const Wanted& wanted) const
{
	if (!_object)
		_object = Asker{_asker, *_where, &_fresh}.Find(wanted);
	return _object;
}

} // namespace rooftop
