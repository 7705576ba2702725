#include "game/combat/DamageAttribute.h"

namespace rooftop {

// These come before all other constants, which may be made of them.
[[gnu::init_priority(1000)]] const DamageAttribute
	DamageAttribute::DisableFacing("IgnoreAutoFacing"), DamageAttribute::PullToSource("PullToSource"),
	DamageAttribute::ComboFinished("ComboFinished"), DamageAttribute::KnockDown("KnockDown"),
	DamageAttribute::IgnoreTeam("IgnoreTeam"), DamageAttribute::NoFocus("NoFocus"),
	DamageAttribute::CanAttackLayingTargets("CanAttackLayingTargets"),
	DamageAttribute::IgnoreDeathValidationReactions("IgnoreDeathValidationReactions"),
	DamageAttribute::Ranged("Ranged"), DamageAttribute::DontTriggerHitReaction("DontTriggerHitReaction"),
	DamageAttribute::ForceTriggerHitReaction("ForceTriggerHitReaction"),
	DamageAttribute::IgnoreStunnedReaction("IgnoreStunnedReaction");

} // namespace rooftop
