/*
 * Carries out single steps of a reaction sequence: a wait, a change of gravity or attributes, a
 * skill, a dropped weapon. Those that only change something finish without waiting, so the next in
 * the sequence can start at once.
 */
#include "game/combat/reactions/SimpleReactions.h"

#include "base/AssertUtils.h"
#include "engine/flow/Waits.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IWeaponsManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/ActiveSkillExtensions.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"

namespace rooftop {

Flow<> WaitForSecondsReaction::Run() { co_await Seconds(Data<WaitForSecondsReactionData>().Duration); }

Flow<> SetGravityReaction::Run()
{
	// Set on the body and not through `_changes`, which would take it back as soon as this
	// reaction ends. The attributes below are changed directly for the same reason.
	Unit().Body().SetGravity(Data<SetGravityReactionData>().Gravity);
	co_return;
}

Flow<> ChangeAttributeReaction::Run()
{
	const auto& data = Data<ChangeAttributeReactionData>();
	Unit().State().Attributes().TryApply(data.AddAttributes.Items());
	Unit().State().Attributes().TryRemove(data.RemoveAttributes.Items());
	co_return;
}

Flow<> PassiveSkillReaction::Run()
{
	const auto& skill = Data<PassiveSkillReactionData>().Skill;
	AssertUtils::NotNull(skill, "Skill");
	Unit().CombatManager().PassiveSkills().Add(skill);
	co_return;
}

Flow<> ActiveSkillReaction::Run()
{
	AssertUtils::NotNull(Data<ActiveSkillReactionData>().Skill, "Skill");
	IActiveSkillsManager& skills = Unit().CombatManager().ActiveSkills();
	skills.InterruptAll();
	const Ref<IActiveSkill> skill = skills.Add(Data<ActiveSkillReactionData>().Skill);
	const bool isDone = co_await UseUntilComplete(skill);
	// Makes the reaction fail, so that the manager drops what waits behind it instead of starting
	// it.
	if (!isDone)
		Interrupt();
}

void ActiveSkillReaction::CleanUp()
{
	// Runs after failures too, so the skill that `Run` demands may be missing here.
	if (const auto& skill = Data<ActiveSkillReactionData>().Skill)
		Unit().CombatManager().ActiveSkills().Remove(*skill);
}

Flow<> DropWeaponReaction::Run()
{
	const auto& data = Data<DropWeaponReactionData>();
	if (Unit().State().Attributes().Has(UnitAttribute::IgnoreDropWeapon))
		co_return;
	IWeaponsManager& weapons = Unit().Weapons();
	const auto drop = [&] { weapons.DropCurrentWeapon(data.DestroyWeapon, data.DropForce, false); };
	if (weapons.IsEquipped())
		drop();
	// The first pass follows the drop above without a wait, so two weapons fall in the same frame.
	// With three, the third falls a frame later.
	while (data.DropAll && weapons.IsEquipped()) // both hands at once
	{
		drop();
		co_await NextFrame();
	}
}

} // namespace rooftop
