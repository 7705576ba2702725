#pragma once

#include "base/ids/EquipmentId.h"

#include <vector>

namespace rooftop {

// Things that a hero wears, such as what a mission gives him to carry.
class IUnitEquipment
{
public:
	virtual ~IUnitEquipment() = default;

	// Does nothing if the thing doesn't fit the hero's skin, or if he wears it already.
	virtual void Equip(EquipmentId equipment) = 0;
	virtual void Remove(EquipmentId equipment) = 0;
	virtual bool CanEquip(EquipmentId equipment) const = 0;

	virtual std::vector<EquipmentId> GetEquipment() const = 0;
};

} // namespace rooftop
