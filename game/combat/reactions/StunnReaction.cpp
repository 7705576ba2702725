/*
 * Stops a unit's active skills and its movement, plays the stun animation and keeps it stunned for
 * a time that its resistance shortens. The attribute goes when the reaction ends.
 */
#include "game/combat/reactions/StunnReaction.h"

#include "engine/flow/Waits.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatsUtility.h"

namespace rooftop {

Flow<> StunnReaction::Run()
{
	const auto& data = Data<StunnReactionData>();
	Unit().CombatManager().ActiveSkills().InterruptAll();
	_changes.Apply(Unit(), UnitAttribute::Stunned);
	Unit().Movement().StopMove();
	Unit().Animator().SetTrigger(data.StunnAnimation);
	const float resistance = Unit().Stats().GetStat(StatsUtility::StunResistanceFactor);
	// A resistance of 0.25 turns 4 seconds into 3; at 1 nothing is left to wait for.
	co_await Seconds((1 - resistance) * data.RecoveryDuration);
}

} // namespace rooftop
