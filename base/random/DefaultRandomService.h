/*
 * Serves random draws from a generator that the service holds by value. Assigning one service to
 * another therefore copies its place in the sequence as well, which lets a service be reseeded
 * without replacing the object.
 */
#pragma once

#include "base/random/IRandomService.h"
#include "base/random/Random.h"

namespace rooftop {

class DefaultRandomService : public IRandomService
{
public:
	explicit DefaultRandomService(int seed) : _random(seed) {}

	int Range(int minValue, int maxValue) override;
	double Range(double minValue, double maxValue) override;
	float Range(float minValue, float maxValue) override;
	bool CheckChance(double chance) override;
	bool CheckChanceInPercents(int chance) override;
	Vector2 InsideUnitCircle() override;
	Vector3 InsideUnitSphere() override;
	float Value() override;

private:
	float Coordinate();

	Random _random;
};

} // namespace rooftop
