#pragma once

namespace rooftop {

// What testers may see of drones.
class IFireflyDroneCheatOptions
{
public:
	virtual ~IFireflyDroneCheatOptions() = default;

	virtual bool ShowAttackSphere() const = 0; // how far they shoot
};

} // namespace rooftop
