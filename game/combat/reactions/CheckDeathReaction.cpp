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
	if (hit && hit->Skill && hit->Skill->Status() == SkillStatus::Running)
		co_await Seconds(Data<CheckDeathReactionData>().CheckDelay);
}

void CheckDeathReaction::CleanUp()
{
	if (Status() == SkillStatus::Success)
		Unit().DeathHandler().RequestDeath(true);
}

} // namespace rooftop
