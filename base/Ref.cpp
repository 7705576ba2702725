/*
 * Ends whatever is tied to a thing once that thing counts as gone, the newest first, through a
 * linked list that starts in its `Life`.
 */
#include "base/Ref.h"

namespace rooftop {

void Life::End()
{
	IsGone = true;
	while (EndsWith* first = FirstToEnd)
	{
		// Unlinked first, so the loop moves on even if `End` destroys the entry.
		first->Unlink();
		first->End();
	}
}

EndsWith::EndsWith(const Referable& thing)
	: _life(&thing.OwnLife()), _next(_life->FirstToEnd), _place(&_life->FirstToEnd)
{
	++_life->References;
	_life->FirstToEnd = this;
	if (_next)
		_next->_place = &_next;
}

EndsWith::~EndsWith()
{
	if (!_life)
		return;
	Unlink();
	if (--_life->References == 0)
		delete _life;
}

void EndsWith::Unlink()
{
	if (!_place)
		return;
	*_place = _next;
	if (_next)
		_next->_place = _place;
	_place = nullptr;
}

} // namespace rooftop
