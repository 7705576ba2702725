/*
 * Helpers for a skill's blows: one finds where a bone is, the other sends one hit to a single unit
 * and a second to a group.
 */
#include "game/skills/steps/Blows.h"

#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

Vector3 BonePosition(const IUnit& unit, HumanBone bone)
{
	const SceneObject* place = unit.Skin().GetBone(bone);
	return place ? place->Position() : unit.Body().Position();
}

void StrikeOneAndOthers(
	const IUnit& unit, IUnit* target, const DamageObject& hit, const std::vector<Ref<IUnit>>& others, const DamageObject& splash)
{
	ICombatManager& fight = unit.CombatManager();
	const Ref<IUnit> one = target ? Ref<IUnit>(*target) : Ref<IUnit>();
	if (one)
		fight.SendDamage(hit, {&one, 1});
	// With a target and nobody around, the splash is left out. Without a target it is sent even to
	// an empty list.
	if (!others.empty() || !one)
		fight.SendDamage(splash, others);
}

} // namespace rooftop
