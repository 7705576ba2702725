#pragma once

#include "base/records/Describe.h"

#include <memory>
#include <span>

namespace rooftop {

class Container;
class IUnit;
class UnitReaction;

// A reaction, and the data that it plays.
struct ReactionType
{
	const Description* Data;
	std::shared_ptr<UnitReaction> (*Build)(IUnit& unit, Container& services);
};

struct UnitReactionsUtility
{
	// All there are: one for each kind of data. A unit is relieved of them in this order.
	static std::span<const ReactionType> ReactionTypes();
};

} // namespace rooftop
