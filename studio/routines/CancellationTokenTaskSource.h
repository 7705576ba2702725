#pragma once

#include "engine/flow/Cancellation.h"
#include "engine/flow/CompletionSource.h"

namespace rooftop {

// A task that ends only by the cancellation of a token, as long as this exists.
template<class T>
class CancellationTokenTaskSource
{
public:
	explicit CancellationTokenTaskSource(const CancellationToken& cancellationToken)
		: _registration(cancellationToken.Register([source = _source] { source.Cancel(); })) {}

	rooftop::Task<T> Task() const { return _source.Task(); }

private:
	CompletionSource<T> _source;
	Subscription _registration;
};

} // namespace rooftop
