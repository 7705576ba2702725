/*
 * Hits everybody in a sphere around the unit with a configured damage, then deals the unit a hit
 * as large as its own remaining health. Both happen in a single pass without a pause.
 */
#include "game/skills/melee/DealSplashDamageSkill.h"

#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/Targets.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IsDead.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSkin.h"
#include "studio/effects/EffectPreset.h"

namespace rooftop {

DESCRIBE_DERIVED(DealSplashDamageSkillModel, ActiveSkillModel, SplashDamage, SplashRadius, EffectPreset)
MAKES(DealSplashDamageSkillModel, DealSplashDamageSkill)

// Its own hit kills the unit and ends this skill, so nothing is awaited here.
Flow<> DealSplashDamageSkill::SkillSequence()
{
	IUnit& unit = Unit();
	if (_model.EffectPreset)
		unit.Skin().CreateAndPlayEffect(*_model.EffectPreset);
	// Only the amount is replaced: with 70 hit points left, Damage becomes 70. Health is read
	// here, before the splash goes out.
	const auto own = ConstructDamage(_model.SplashDamage);
	own->Damage = static_cast<float>(unit.Health().CurrentHp());
	const Ref<IUnit> self = unit;
	const auto around = GetTargetsInSphere(unit.Body().Transform().Position(), _model.SplashRadius, {&self, 1});
	if (!around.empty())
		SendDamage(around, _model.SplashDamage);
	// Comes after the splash, because this hit ends the skill.
	unit.CombatManager().TakeHit(own);
	// A unit that survived its own hit stays visible.
	if (IsDead(unit))
		unit.State().Attributes().TryApply(UnitAttribute::Invisible);
	co_return;
}

} // namespace rooftop
