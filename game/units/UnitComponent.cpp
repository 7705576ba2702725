/*
 * Finds the unit that a component belongs to, searching from its object upwards, and remembers it.
 */
#include "game/units/UnitComponent.h"

#include "base/text/Format.h"
#include "engine/scene/SceneObject.h"
#include "game/units/IUnit.h"

namespace rooftop {

DESCRIBE_DERIVED(UnitComponent, Component)

IUnit& UnitOf(const Component& component)
{
	if (IUnit* unit = component.Object().FindInParents<IUnit>())
		return *unit;
	throw InvalidOperationException(Format(
		"{0} of {1} needs a unit on its object or above it.", component.Kind().Name, component.Object().Path()));
}

IUnit& UnitComponent::Unit() const
{
	// If the search throws, nothing is remembered and the next call searches again.
	if (!_unit.IsSet())
		_unit = UnitOf(*this);
	return *_unit;
}

} // namespace rooftop
