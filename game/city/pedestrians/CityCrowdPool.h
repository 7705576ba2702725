#pragma once

#include <vector>

namespace rooftop {

class CityCrowdUnit;
class IGameObjectFactory;
struct CityCrowdConfiguration;

// Makes passers-by, and keeps those whom nobody sees for another time. They stay when the scene changes.
class CityCrowdPool
{
public:
	CityCrowdPool(IGameObjectFactory& factory, const CityCrowdConfiguration& configuration)
		: _factory(factory), _configuration(configuration) {}

	void PreCreate(int amount);
	CityCrowdUnit& Retrieve();        // a new one if none is left
	void Return(CityCrowdUnit& unit); // somebody who is back already may be returned again

private:
	CityCrowdUnit& Create() const;

	IGameObjectFactory& _factory;
	const CityCrowdConfiguration& _configuration;
	std::vector<CityCrowdUnit*> _pooledUnits;
};

} // namespace rooftop
