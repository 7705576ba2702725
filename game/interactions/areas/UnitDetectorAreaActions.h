#pragma once

#include "base/records/Describe.h"

namespace rooftop {

class IUnit;

// What an area does to somebody.
struct IUnitDetectorAreaAction : Polymorphic
{
	virtual bool TryStart(IUnit& unit) const = 0; // whether anything began

	DESCRIBED(IUnitDetectorAreaAction)
};

// Starts its actions one after another: up to the first that begins, or all of them.
struct UnitDetectorAreaActions final : IUnitDetectorAreaAction
{
	bool TryStartAll = false;
	List<Owned<IUnitDetectorAreaAction>> Actions = Empty;

	bool TryStart(IUnit& unit) const override;

	DESCRIBED(UnitDetectorAreaActions)
};

} // namespace rooftop
