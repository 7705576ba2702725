#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// How a hit behaves. Content may name others.
struct DamageAttribute : Id<DamageAttribute>
{
	using Id::Id;

	static const DamageAttribute
		DisableFacing, PullToSource, ComboFinished, KnockDown, IgnoreTeam, NoFocus, CanAttackLayingTargets,
		IgnoreDeathValidationReactions, Ranged, DontTriggerHitReaction, ForceTriggerHitReaction,
		IgnoreStunnedReaction, BaseAttack;
};

} // namespace rooftop
