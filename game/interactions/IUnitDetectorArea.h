#pragma once

namespace rooftop {

class IUnit;

// Something in the world that does something to whoever touches it.
class IUnitDetectorArea
{
public:
	virtual ~IUnitDetectorArea() = default;

	virtual void UnitEntered(IUnit& unit) = 0;
	virtual void UnitEscaped(IUnit& unit) = 0;
};

} // namespace rooftop
