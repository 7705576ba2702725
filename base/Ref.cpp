#include "base/Ref.h"

namespace rooftop {

void Life::End()
{
	IsGone = true;
	while (EndsWith* first = FirstToEnd)
	{
		FirstToEnd = std::exchange(first->_next, nullptr);
		first->End();
	}
}

EndsWith::EndsWith(const Referable& thing) : _life(&thing.OwnLife())
{
	++_life->References;
	_next = std::exchange(_life->FirstToEnd, this);
}

EndsWith::~EndsWith()
{
	if (!_life)
		return;
	for (EndsWith** place = &_life->FirstToEnd; *place; place = &(*place)->_next)
	{
		if (*place != this)
			continue;
		*place = _next;
		break;
	}
	if (--_life->References == 0)
		delete _life;
}

} // namespace rooftop
