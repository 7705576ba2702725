#pragma once

#include "game/units/IUnitsDatabase.h"

namespace rooftop {

// A preset's file is named like its unit.
class UnitsDatabase final : public IUnitsDatabase
{
public:
	std::shared_ptr<const UnitPreset> Get(const UnitId& unitId) const override;
};

} // namespace rooftop
