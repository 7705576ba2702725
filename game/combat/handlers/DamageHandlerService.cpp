/*
 * Runs a hit through its own copies of the authored handlers, in their order, until one answers
 * No. They share one arguments object, made anew for each hit, through which earlier handlers
 * inform later ones.
 */
#include "game/combat/handlers/DamageHandlerService.h"

#include "base/container/Container.h"
#include "base/records/Copy.h"
#include "game/combat/handlers/AbstractDamageHandler.h"
#include "game/units/IUnit.h"

namespace rooftop {

DESCRIBE(AbstractDamageHandler)
DESCRIBE(UnitDamageHandlersConfig, Handlers)

DamageHandlerService::DamageHandlerService(const UnitDamageHandlersConfig& config, Container& services)
{
	for (const Owned<AbstractDamageHandler>& authored : config.Handlers)
	{
		// Copied because injection writes into the handler, and the config is const.
		AbstractDamageHandler& handler = *_handlers.emplace_back(CopyOf(*authored));
		_services.push_back(services.Inject(handler));
	}
}

void DamageHandlerService::HandleDamage(IUnit& attackedUnit, const std::shared_ptr<DamageObject>& hit) const
{
	const Ref<IUnit> unit = attackedUnit;
	DamageHandlerArguments arguments;
	for (const Owned<AbstractDamageHandler>& handler : _handlers)
		if (!unit || !unit->IsActive() || handler->HandleDamage(*unit, hit, arguments) == HitGoesOn::No)
			return;
}

} // namespace rooftop
