#pragma once

namespace rooftop {

class Container;

class SignalsBindingUtility
{
public:
	// Every signal that services of the game tell each other. Comes before whatever fires or listens.
	static void DeclareSignals(Container& container);
};

} // namespace rooftop
