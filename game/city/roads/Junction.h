#pragma once

#include "base/Ref.h"

#include <vector>

namespace rooftop {

class CarController;

// Where roads meet. A car asks before it drives in, so that nobody crosses another one's way, and nobody stands in it.
class Junction : public Referable
{
public:
	Junction() { _inside.reserve(16); }

	// Whether the car may go to the road and lane that it has chosen. It is inside from then on, until it leaves.
	bool TryEnter(CarController& car);
	void Leave(CarController& car) { std::erase(_inside, &car); }

private:
	std::vector<CarController*> _inside;
};

} // namespace rooftop
