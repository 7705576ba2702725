#include "game/units/UnitComponent.h"

#include "base/text/Format.h"
#include "engine/scene/SceneObject.h"
#include "game/units/IUnit.h"

namespace rooftop {

DESCRIBE_DERIVED(UnitComponent, Component)

IUnit& UnitComponent::Unit() const
{
	if (!_unit.IsSet())
	{
		IUnit* unit = Object().FindInParents<IUnit>();
		if (!unit)
			throw InvalidOperationException(
				Format("{0} of {1} needs a unit on its object or above it.", Kind().Name, Object().Path()));
		_unit = unit;
	}
	return *_unit;
}

} // namespace rooftop
