#pragma once

namespace rooftop {

class SignalBus;

// Where services listen to the signals of the game.
using ISignalObservable = SignalBus;

} // namespace rooftop
