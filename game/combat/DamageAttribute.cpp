/*
 * Defines the hit attributes that code refers to, each one registered under the text that stands
 * for it. That text can differ from the constant's name: DisableFacing is registered as
 * "IgnoreAutoFacing".
 */
#include "game/combat/DamageAttribute.h"

#include "base/ids/KnownIds.h"

namespace rooftop {

// This runs during static initialization, before constants of ordinary priority are made, so it
// must not depend on those.
static const DamageAttribute& Known(const char* name) { return KnownIds<DamageAttribute>::Add(name); }

// Made before all other constants, since some of those are made of these.
[[gnu::init_priority(1000)]] const DamageAttribute
	DamageAttribute::DisableFacing(Known("IgnoreAutoFacing")), DamageAttribute::PullToSource(Known("PullToSource")),
	DamageAttribute::ComboFinished(Known("ComboFinished")), DamageAttribute::KnockDown(Known("KnockDown")),
	DamageAttribute::IgnoreTeam(Known("IgnoreTeam")), DamageAttribute::NoFocus(Known("NoFocus")),
	DamageAttribute::CanAttackLayingTargets(Known("CanAttackLayingTargets")),
	DamageAttribute::IgnoreDeathValidationReactions(Known("IgnoreDeathValidationReactions")),
	DamageAttribute::Ranged(Known("Ranged")), DamageAttribute::DontTriggerHitReaction(Known("DontTriggerHitReaction")),
	DamageAttribute::ForceTriggerHitReaction(Known("ForceTriggerHitReaction")),
	DamageAttribute::IgnoreStunnedReaction(Known("IgnoreStunnedReaction")), DamageAttribute::BaseAttack(Known("BaseAttack"));

} // namespace rooftop
