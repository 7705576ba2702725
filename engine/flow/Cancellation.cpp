/*
 * Carries cancellation from a source to its tokens and, through a link, to further sources.
 */
#include "engine/flow/Cancellation.h"

#include "base/Errors.h"

namespace rooftop {

void CancellationToken::ThrowIfCancelled() const
{
	if (IsCancelled())
		throw CancelledException();
}

CancellationSource::CancellationSource(const CancellationToken& linked)
	: _link(linked.Register([state = _state.get()] { Cancel(*state); })) {}

void CancellationSource::Cancel(CancellationState& state)
{
	// Set before the handlers run, so that a handler that cancels again ends here.
	if (std::exchange(state.IsCancelled, true))
		return;
	state.OnCancelled.Raise();
}

} // namespace rooftop
