#include "game/units/birth/UnitsDatabase.h"

#include "engine/assets/Assets.h"
#include "game/units/UnitPreset.h"

namespace rooftop {

std::shared_ptr<const UnitPreset> UnitsDatabase::Get(const UnitId& unitId) const
{
	return Assets::Current().Get<UnitPreset>(unitId.View());
}

} // namespace rooftop
