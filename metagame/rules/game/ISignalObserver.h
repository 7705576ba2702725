#pragma once

namespace rooftop {

class SignalBus;

// Where the rules tell what happened. The listeners have run when `Fire` returns, and may have called the
// rules again.
using ISignalObserver = SignalBus;

} // namespace rooftop
