/*
 * Looks up a unit's preset by its id among the current assets and throws if there is none, so
 * callers needn't test for null.
 */
#include "game/units/birth/UnitsDatabase.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/assets/Assets.h"
#include "game/units/UnitPreset.h"

namespace rooftop {

std::shared_ptr<const UnitPreset> UnitsDatabase::Get(const UnitId& unitId) const
{
	if (auto preset = Assets::Current().Find<UnitPreset>(unitId.View()))
		return preset;
	throw InvalidOperationException(Format("The unit preset with id {0} is not found", unitId));
}

} // namespace rooftop
