/*
 * Looks at the killing skill once or, if it is running, again after a delay, and lets CleanUp
 * choose the death from the result.
 */
#include "game/combat/reactions/CheckDeathReaction.h"

#include "engine/flow/Waits.h"
#include "game/combat/DamageObject.h"
#include "game/combat/IDeathHandler.h"
#include "game/combat/ReactionKinds.h"
#include "game/skills/IActiveSkill.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"

namespace rooftop {

Flow<> CheckDeathReaction::Run()
{
	const std::shared_ptr<DamageObject>& hit = Unit().Stats().LastHit().Damage;
	// Copied, because the last hit may be another one after the wait.
	const Ref<IActiveSkill> skill = hit ? hit->Skill : Ref<IActiveSkill>();
	const auto isBusy = [&] { return skill && skill->Status() == SkillStatus::Running; };
	_killer = !skill ? Killer::Gone : isBusy() ? Killer::Busy : Killer::Done;
	if (_killer != Killer::Busy)
		co_return;
	co_await Seconds(Data<CheckDeathReactionData>().CheckDelay);
	// A skill that ended meanwhile counts as gone, not as done.
	if (!isBusy())
		_killer = Killer::Gone;
}

// Whose killer has let go of him dies at once, whatever else he is going through.
void CheckDeathReaction::CleanUp()
{
	// An interrupted check kills nobody.
	if (Status() != SkillStatus::Success)
		return;
	if (_killer == Killer::Gone)
		Unit().DeathHandler().Death();
	else
		Unit().DeathHandler().RequestDeath(_killer == Killer::Busy);
}

} // namespace rooftop
