#pragma once

#include "base/Ref.h"

#include <memory>
#include <vector>

namespace rooftop {

class CarController;
class IGameObjectFactory;
struct CarConfiguration;
struct CarTrafficConfigurations;

// Makes cars, and keeps those of ordinary traffic for another time. Such cars are switched off, and stay when the scene
// changes.
class CarPool
{
public:
	CarPool(IGameObjectFactory& factory, const CarTrafficConfigurations& configurations)
		: _factory(factory), _configurations(configurations) {}

	CarController& Spawn(std::shared_ptr<const CarConfiguration> configuration) const;

	void PreCreate(int amount);
	CarController& Retrieve(); // a new one if none is left
	void Return(CarController& car); // a car that is back already may be returned again

private:
	CarController& Create() const;

	IGameObjectFactory& _factory;
	const CarTrafficConfigurations& _configurations;
	std::vector<CarController*> _pooledCars;
};

} // namespace rooftop
