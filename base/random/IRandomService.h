#pragma once

namespace rooftop {

struct Vector2;
struct Vector3;

// Where the game's rules draw their random numbers. Ranges go from the first value to below the second.
class IRandomService
{
public:
	virtual ~IRandomService() = default;

	virtual int Range(int minValue, int maxValue) = 0;
	virtual double Range(double minValue, double maxValue) = 0;
	virtual float Range(float minValue, float maxValue) = 0;

	virtual bool CheckChance(double chance) = 0;
	virtual bool CheckChanceInPercents(int chance) = 0;

	// Each coordinate from -1 to below 1, so the corners belong to it.
	virtual Vector2 InsideUnitCircle() = 0;
	virtual Vector3 InsideUnitSphere() = 0;

	// From 0 to 1.
	virtual float Value() = 0;
};

} // namespace rooftop
