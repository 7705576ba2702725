#pragma once

namespace rooftop {

// Which lanes of a road are open to a kind of car.
class RoadMask
{
public:
	void Open(int lane) { _lanes |= 1u << lane; }

	bool AnyLaneAvailable() const { return _lanes != 0; }
	bool IsLaneAvailable(int lane) const { return lane >= 0 && lane < 32 && (_lanes >> lane & 1) != 0; }

	// At least one lane must be open.
	int RandomAvailableLane() const;

private:
	unsigned _lanes = 0;
};

} // namespace rooftop
