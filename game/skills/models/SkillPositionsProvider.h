#pragma once

#include "base/Ref.h"
#include "base/maths/Vector3.h"
#include "base/records/Describe.h"

#include <optional>
#include <span>

namespace rooftop {

class IUnit;

// Where a skill puts its unit, as its author wants it.
class ISkillPositionsProvider : public Polymorphic
{
public:
	// Nothing if there is nobody any more.
	virtual std::optional<Vector3> GetPosition(const IUnit& unit, std::span<const Ref<IUnit>> foundTargets) const = 0;
};

// Right behind the first unit that was found.
struct BehindUnitsBackPositions : ISkillPositionsProvider
{
	std::optional<Vector3> GetPosition(const IUnit& unit, std::span<const Ref<IUnit>> foundTargets) const override;

	DESCRIBED(BehindUnitsBackPositions)
};

} // namespace rooftop
