#pragma once

#include "base/records/Describe.h"

#include <memory>
#include <span>

namespace rooftop {

class IUnit;
class UnitReaction;

// A reaction, and the data that it plays.
struct ReactionType
{
	const Description* Data;
	std::unique_ptr<UnitReaction> (*Build)(IUnit& unit);
};

struct UnitReactionsUtility
{
	// All there are. In this order units are relieved of them.
	static std::span<const ReactionType> ReactionTypes();

	// Null if nothing plays this kind of data.
	static const ReactionType* GetReactionType(const Description& data);
};

} // namespace rooftop
