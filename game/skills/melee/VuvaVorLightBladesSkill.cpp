/*
 * Runs two damage loops between two animation events: one casts a ray from each hand, the other
 * hits whoever is within a radius of the unit. Both loops read `_isDamaging`, which the events
 * switch and the end of the skill clears, and both deal the combo's first attack.
 */
#include "game/skills/melee/VuvaVorLightBladesSkill.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

DESCRIBE_DERIVED(VuvaVorLightBladesSkillModel, ActiveSkillModel, Combo, LasersLength, LasersAttackDelay, SplashDistance,
	SplashDelay, AttackLayer, LeftHandExtraRotation, RightHandExtraRotation)
MAKES(VuvaVorLightBladesSkillModel, VuvaVorLightBladesSkill)

void VuvaVorLightBladesSkillModel::Check() const { Combo.CheckHasAttacks(1); }

Flow<> VuvaVorLightBladesSkill::SkillSequence() { co_await StartTrigger(_model.Combo.SingleAnimation); }

void VuvaVorLightBladesSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == "enableLasers")
	{
		// Set before the loops start, since each tests it first and would otherwise end at once.
		_isDamaging = true;
		Meanwhile(Splash());
		Meanwhile(Cut());
	}
	else if (event == "disableLasers")
		_isDamaging = false;
}

// Somebody whom both blades meet is hit twice.
Flow<> VuvaVorLightBladesSkill::Cut()
{
	while (_isDamaging)
	{
		std::vector<Ref<IUnit>> cut;
		AddCut(cut, HumanBone::LeftHand, _model.LeftHandExtraRotation);
		AddCut(cut, HumanBone::RightHand, _model.RightHandExtraRotation);
		if (!cut.empty())
			co_await Strike(cut, _model.Combo.Attacks[0]);
		// A round that cuts nobody waits too; without this it would go straight into the next
		// cast.
		co_await Delay(_model.LasersAttackDelay);
	}
}

void VuvaVorLightBladesSkill::AddCut(std::vector<Ref<IUnit>>& cut, HumanBone hand, const Vector3& extraRotation) const
{
	const SceneObject* bone = Unit().Skin().GetBone(hand);
	if (!bone)
		return;
	// The extra rotation stands on the right, so it acts first and turns the blade relative to the
	// hand's forward direction, not to the world.
	const Vector3 direction = Quaternion::Look(bone->Forward()) * Quaternion::FromEuler(extraRotation) * Vector3::Forward;
	std::array<CastHit, 10> buffer;
	// The buffer holds ten hits at most. Those without a unit are passed over and the first unit
	// ends the search, so one blade adds no more than one.
	for (const CastHit& hit :
		Physics::Current().CastRay(buffer, {bone->Position(), direction}, _model.LasersLength, _model.AttackLayer))
		if (IUnit* unit = hit.Collider->Object().Find<IUnit>())
		{
			cut.emplace_back(*unit);
			return;
		}
}

Flow<> VuvaVorLightBladesSkill::Splash()
{
	while (_isDamaging)
	{
		const std::vector<Ref<IUnit>> around = GetTargetsInRadius(Unit().Body().Position(), _model.SplashDistance);
		co_await Strike(around, _model.Combo.Attacks[0]);
		co_await Delay(_model.SplashDelay);
	}
}

} // namespace rooftop
