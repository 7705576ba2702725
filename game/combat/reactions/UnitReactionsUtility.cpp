/*
 * Ties each kind of reaction data to the class that plays it. `UnitReactionManager` searches this
 * table for a description, builds the reaction through the function beside it, and keeps it in the
 * slot with the same index. A kind without a line here can't be started: `GetReaction` throws.
 */
#include "game/combat/reactions/UnitReactionsUtility.h"

#include "base/container/Container.h"
#include "game/combat/ReactionKinds.h"
#include "game/combat/reactions/CheckDeathReaction.h"
#include "game/combat/reactions/FallReactions.h"
#include "game/combat/reactions/GroundHitReaction.h"
#include "game/combat/reactions/HitReaction.h"
#include "game/combat/reactions/KnockdownReaction.h"
#include "game/combat/reactions/LaunchUpReaction.h"
#include "game/combat/reactions/PoisonHitReaction.h"
#include "game/combat/reactions/SimpleReactions.h"
#include "game/combat/reactions/StandUpReactions.h"
#include "game/combat/reactions/StunnReaction.h"
#include "game/combat/reactions/TweenedFallReactions.h"
#include "game/combat/reactions/WebDisableReaction.h"

namespace rooftop {

// The pair must match, as `Data` casts without a check: with the wrong class, `Run` would read one
// kind of data as another. The lambda captures nothing, so the table can be built at compile time.
template<class Data, class Reaction>
static constexpr ReactionType Plays{&RecordOf<Data>::Info,
	[](IUnit& unit, Container& services) -> std::shared_ptr<UnitReaction> { return services.Create<Reaction>(unit); }};

std::span<const ReactionType> UnitReactionsUtility::ReactionTypes()
{
	// The order only decides the slots, so a new kind can go anywhere.
	static constexpr ReactionType types[] = {
		Plays<HitReactionData, HitReaction>,
		Plays<TweenedLandReactionData, TweenedLandReaction>,
		Plays<TweenFallDownReactionData, TweenFallDownReaction>,
		Plays<ChangeAttributeReactionData, ChangeAttributeReaction>,
		Plays<PassiveSkillReactionData, PassiveSkillReaction>,
		Plays<LaunchUpReactionData, LaunchUpReaction>,
		Plays<KnockdownReactionData, KnockdownReaction>,
		Plays<HitAndStandUpReactionData, HitAndStandUpReaction>,
		Plays<GravityLandReactionData, GravityLandReaction>,
		Plays<FallDownReactionData, FallDownReaction>,
		Plays<DropWeaponReactionData, DropWeaponReaction>,
		Plays<CheckDeathReactionData, CheckDeathReaction>,
		Plays<ActiveSkillReactionData, ActiveSkillReaction>,
		Plays<WebDisableReactionData, WebDisableReaction>,
		Plays<WaitForSecondsReactionData, WaitForSecondsReaction>,
		Plays<StunnReactionData, StunnReaction>,
		Plays<StandUpReactionData, StandUpReaction>,
		Plays<SetGravityReactionData, SetGravityReaction>,
		Plays<PoisonHitReactionData, PoisonHitReaction>,
		Plays<GroundHitReactionData, GroundHitReaction>,
	};
	// The span stays valid after the return because the table is static.
	return types;
}

} // namespace rooftop
