/*
 * Plays one attack animation and turns its hit events into an effect at the unit's feet and a
 * strike through the combat manager. The animation sets the moment and the number of strikes, so
 * the sequence itself sends no damage.
 */
#include "game/skills/melee/SplashSkill.h"

#include "game/combat/ICombatManager.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

DESCRIBE_DERIVED(SplashSkillModel, ActiveSkillModel, IsInvulnerable, SplashAttack, SplashEffectUnderFeetId)
MAKES(SplashSkillModel, SplashSkill)

void SplashSkill::OnUse(ButtonState)
{
	TryInitTarget(nullptr);
	StartSkillSequence();
}

Flow<> SplashSkill::SkillSequence()
{
	// Applied ahead of the trigger, so that the animation begins with it in force.
	if (_model.IsInvulnerable)
		_changes.Apply(Unit(), UnitAttribute::Invulnerable);
	co_await StartTrigger(_model.SplashAttack.AttackTrigger);
}

void SplashSkill::AnimatorEventsListener(std::string_view event)
{
	if (event != AnimatorEventsConfig::CheckForHit)
		return;
	Unit().Skin().ShowEffect(_model.SplashEffectUnderFeetId, Unit().Skin().FootPosition());
	Unit().CombatManager().TrySendDamage(ConstructDamage(_model.SplashAttack));
}

} // namespace rooftop
