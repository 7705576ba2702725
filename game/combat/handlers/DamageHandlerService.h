#pragma once

#include "base/container/Belongings.h"
#include "base/records/Owned.h"

#include <vector>

namespace rooftop {

class Container;
class IUnit;
struct AbstractDamageHandler;
struct DamageObject;
struct UnitDamageHandlersConfig;

// What every hit goes through where it arrives.
class DamageHandlerService
{
public:
	DamageHandlerService(const UnitDamageHandlersConfig& config, Container& services);

	// Ends at once if the unit is gone or stopped, also by the hit itself.
	void HandleDamage(IUnit& attackedUnit, const std::shared_ptr<DamageObject>& hit) const;

private:
	std::vector<Belongings> _services;
	std::vector<Owned<AbstractDamageHandler>> _handlers;
};

} // namespace rooftop
