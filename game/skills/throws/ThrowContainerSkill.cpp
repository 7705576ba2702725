/*
 * Puts a container into the unit's hand, plays the throwing animation, and lets go when that
 * animation sends its event. The sequence creates the container, but the event listener throws it,
 * so `_inHand` links the two. Whatever is still in the hand at the end is destroyed.
 */
#include "game/skills/throws/ThrowContainerSkill.h"

#include "base/AssertUtils.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/IWeaponsManager.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/TurnStates.h"
#include "game/skills/throws/ThrowableContainers.h"
#include "game/units/IUnit.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

DESCRIBE_DERIVED(ThrowContainerSkillModel, ActiveSkillModel, ThrowObject, SpawnBone, SpawnBonePath, ThrowDelay, ThrowTrigger,
	OptimalThrowDistance, FlyDuration, MaxHeight, HeightCurve, ThrowDistance, DisableCollisionsDetect)
MAKES(ThrowContainerSkillModel, ThrowContainerSkill)
DESCRIBE_DERIVED(ThrowGrenadeSkillModel, ThrowContainerSkillModel, Damage, SplashRadius)
DESCRIBE(PoisonSettings, InstantAttackWhenEnter, Duration, AttacksCount, Damage)
DESCRIBE_DERIVED(ThrowPoisonSkillModel, ThrowContainerSkillModel, PoisonSettings)

void ThrowContainerSkillModel::Check() const { AssertUtils::Greater(OptimalThrowDistance, "OptimalThrowDistance", 0, "0"); }

Flow<> ThrowContainerSkill::SkillSequence()
{
	co_await Play<TurnToTarget>(Target());
	// Comes before the delay and the trigger, so that the container is seen in the hand during
	// both.
	CreateProjectileInHand();
	if (_model.ThrowDelay > 0)
		co_await Seconds(_model.ThrowDelay);
	co_await StartTrigger(_model.ThrowTrigger);
}

void ThrowContainerSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::Throw)
		Throw();
}

void ThrowContainerSkill::CreateProjectileInHand()
{
	const UnitSkin& skin = Unit().Skin();
	SceneObject* hand =
		_model.SpawnBonePath.empty() ? skin.GetBone(_model.SpawnBone) : skin.GetBone(_model.SpawnBonePath);
	// Both the sequence and `Throw` call this, so a container already held is kept.
	if (_inHand || !hand)
		return;
	_inHand = Unit().Weapons().InstanceEmptyPrefabInHand(*hand, *_model.ThrowObject).Find<AbstractThrowableContainer>();
	_inHand->Init(*this, _model);
}

void ThrowContainerSkill::Throw()
{
	// Makes up for an empty hand, for instance if the event comes twice in one animation.
	CreateProjectileInHand();
	// The hand is emptied before the throw, or `FinalizeSkill` would destroy the container in
	// flight.
	const Ref<AbstractThrowableContainer> thrown = std::exchange(_inHand, {});
	const IUnitBody& body = Unit().Body();
	const IUnit* target = Target();
	if (thrown && target)
		thrown->Throw(target->Body().Position(), DistanceBetweenCenters(Unit(), *target));
	else if (thrown)
		thrown->Throw(body.Position() + body.Forward() * _model.ThrowDistance, _model.OptimalThrowDistance);
}

void ThrowContainerSkill::FinalizeSkill()
{
	// Still held only if the skill ended before the event came.
	if (const Ref<AbstractThrowableContainer> unused = std::exchange(_inHand, {}))
		unused->Object().Destroy();
}

} // namespace rooftop
