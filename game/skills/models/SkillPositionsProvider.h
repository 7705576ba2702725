#pragma once

#include "base/Ref.h"
#include "base/maths/Vector3.h"
#include "base/records/Describe.h"

#include <span>
#include <vector>

namespace rooftop {

class IUnit;

// Where a skill puts its unit, as its author wants it.
class ISkillPositionsProvider : public Polymorphic
{
public:
	// One position for each target that is still there.
	virtual std::vector<Vector3> GetPosition(const IUnit& unit, std::span<const Ref<IUnit>> foundTargets) const = 0;
};

// Right behind each unit that was found.
struct BehindUnitsBackPositions : ISkillPositionsProvider
{
	std::vector<Vector3> GetPosition(const IUnit& unit, std::span<const Ref<IUnit>> foundTargets) const override;

	DESCRIBED(BehindUnitsBackPositions)
};

} // namespace rooftop
