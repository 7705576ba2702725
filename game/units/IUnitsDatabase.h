#pragma once

#include <memory>

namespace rooftop {

struct UnitId;
struct UnitPreset;

// All kinds of units, heroes too: their ids are unit ids as well.
class IUnitsDatabase
{
public:
	virtual ~IUnitsDatabase() = default;

	// Throws if there is no such preset.
	virtual std::shared_ptr<const UnitPreset> Get(const UnitId& unitId) const = 0;
};

} // namespace rooftop
