#include "game/combat/reactions/UnitReactionsUtility.h"

#include "game/combat/ReactionKinds.h"
#include "game/combat/reactions/CheckDeathReaction.h"
#include "game/combat/reactions/HitReaction.h"

#include <algorithm>

namespace rooftop {

namespace {

template<class Data, class Reaction>
constexpr ReactionType Plays{&RecordOf<Data>::Info,
	[](IUnit& unit) -> std::unique_ptr<UnitReaction> { return std::make_unique<Reaction>(unit); }};

constexpr ReactionType types[] = {
	Plays<HitReactionData, HitReaction>,
	Plays<CheckDeathReactionData, CheckDeathReaction>,
};

} // namespace

std::span<const ReactionType> UnitReactionsUtility::ReactionTypes() { return types; }

const ReactionType* UnitReactionsUtility::GetReactionType(const Description& data)
{
	const auto* found = std::ranges::find(types, &data, &ReactionType::Data);
	return found == std::end(types) ? nullptr : found;
}

} // namespace rooftop
