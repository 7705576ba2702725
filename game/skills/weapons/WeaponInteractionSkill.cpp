/*
 * Lets a unit drop its weapon or pick one up, with one class for heroes and one that walks to the
 * weapon first. Both share PickUp and the animator events, and differ in the virtual FindWeapon.
 * The weapon is looked up again at the moment of taking, not carried over from the start of the
 * skill. The second class therefore keeps its goal in a field that FindWeapon returns first.
 */
#include "game/skills/weapons/WeaponInteractionSkill.h"

#include "base/Log.h"
#include "base/container/Container.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/IWeaponsManager.h"
#include "game/combat/WeaponController.h"
#include "game/core/GameTime.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>
#include <limits>

namespace rooftop {

DESCRIBE_DERIVED(WeaponInteractionSkillModel, ActiveSkillModel, DropAnimation, DropForce, DropVerticalForce, PickUpAnimation,
	PickUpStrangeWeapon)

std::shared_ptr<IActiveSkill> WeaponInteractionSkillModel::CreateSkill(IUnit& unit, Container& services) const
{
	if (unit.Team() == UnitType::Player)
		return services.Create<WeaponInteractionSkill>(unit, *this);
	return services.Create<BotWeaponInteractionSkill>(unit, *this);
}

// A weapon is loose when it has a body that physics moves.
static bool IsLoose(const WeaponController& weapon) { return weapon.Rigidbody && !weapon.Rigidbody->IsKinematic; }

// --- A hero

bool WeaponInteractionSkill::IsAvailable(std::string_view family, ButtonState button)
{
	const IWeaponsManager& weapons = Unit().Weapons();
	return AbstractActiveSkill::IsAvailable(family, button)
		&& (CanPickUpStrangeWeapon() || weapons.IsEquipped()
			|| (weapons.LastDroppedWeapon() && IsLoose(*weapons.LastDroppedWeapon())));
}

bool WeaponInteractionSkill::CanPickUpStrangeWeapon() const
{
	// Without the model's permission for strange weapons, the unit's own last dropped weapon must
	// be among those around it.
	const auto around = Unit().Weapons().WeaponsAround();
	return !around.empty()
		&& (_model.PickUpStrangeWeapon
			|| std::ranges::find(around, Ref<WeaponController>(Unit().Weapons().LastDroppedWeapon())) != around.end());
}

Flow<> WeaponInteractionSkill::SkillSequence()
{
	co_await NextFrame();
	if (Unit().Weapons().IsEquipped())
		co_await Act(_model.DropAnimation, &WeaponInteractionSkill::DropWeapon);
	else if (FindWeapon())
		co_await PickUp();
	else
		Interrupt();
}

Flow<> WeaponInteractionSkill::PickUp() { return Act(_model.PickUpAnimation, &WeaponInteractionSkill::PickUpWeapon); }

// With an animation, the action is not called here: the animation's event reaches
// AnimatorEventsListener, which does it. Calling it here as well would do it twice. The trigger
// info is taken by value, so the coroutine has its own copy while it waits.
Flow<> WeaponInteractionSkill::Act(AnimatorTriggerInfo animation, void (WeaponInteractionSkill::*act)())
{
	if (!animation.ParameterName.empty())
		co_await StartTrigger(animation);
	else
	{
		(this->*act)();
		co_await NextFrame();
	}
	co_await EndOfFrame();
}

void WeaponInteractionSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::Throw)
		DropWeapon();
	else if (event == AnimatorEventsConfig::PickUp)
		PickUpWeapon();
}

void WeaponInteractionSkill::DropWeapon()
{
	Log::Current().Write(LogType::Log, "drop weapon");
	// The force scales both parts. A vertical force of 0.5 and a drop force of 4 throw with 4
	// ahead and 2 upwards.
	const Vector3 way = Unit().Body().Forward() + Vector3::Up * _model.DropVerticalForce;
	Unit().Weapons().DropCurrentWeapon(false, way * _model.DropForce, true);
}

void WeaponInteractionSkill::PickUpWeapon()
{
	Log::Current().Write(LogType::Log, "pickUp weapon");
	// The weapon may have gone since the animation began, and then nothing is equipped.
	if (WeaponController* weapon = FindWeapon())
		Unit().Weapons().EquipWeapon(*weapon);
}

WeaponController* WeaponInteractionSkill::FindWeapon() const
{
	const auto around = Unit().Weapons().WeaponsAround();
	const auto first = std::ranges::find_if(around, [](const Ref<WeaponController>& weapon) { return weapon.Get() != nullptr; });
	return first == around.end() ? nullptr : first->Get();
}

// --- Everybody else

bool BotWeaponInteractionSkill::IsAvailable(std::string_view, ButtonState)
{
	// The base class is not asked, so family and button play no part here.
	return !IsRunning() && !Unit().Weapons().IsEquipped() && FindWeapon();
}

// While the unit walks, this is the weapon that it walks to.
WeaponController* BotWeaponInteractionSkill::FindWeapon() const
{
	// Keeps the pick-up on the weapon that the unit walked to, even if another lies closer.
	// FinalizeSkill clears the field, so the next use searches afresh.
	if (_weapon)
		return _weapon.Get();
	const auto canTake = [this](const WeaponController* weapon) {
		return weapon && weapon != _unreachable.Get() && !weapon->IsEquipped() && IsLoose(*weapon);
	};
	// The unit's own weapon comes first and need not be among those around it.
	if (WeaponController* own = Unit().Weapons().LastDroppedWeapon(); canTake(own))
		return own;
	if (_model.PickUpStrangeWeapon)
		for (const Ref<WeaponController>& weapon : Unit().Weapons().WeaponsAround())
			if (canTake(weapon.Get()))
				return weapon.Get();
	return nullptr;
}

Flow<> BotWeaponInteractionSkill::SkillSequence()
{
	// Set before the first wait, so that the walk and the pick-up share one goal.
	_weapon = FindWeapon();
	co_await NextFrame();
	const bool hasArrived = co_await WalkToWeapon();
	// Needed on both outcomes, since the walk gives a direction each frame and does not stop the
	// unit itself.
	Unit().Movement().StopMove();
	if (hasArrived)
		co_await PickUp();
	else
		Interrupt();
}

// False if the unit comes no nearer for too long, or if the weapon is gone.
Flow<bool> BotWeaponInteractionSkill::WalkToWeapon()
{
	constexpr float Patience = 2; // seconds without coming nearer
	_changes.Apply(Unit(), UnitAttribute::ForceMoving);
	float nearest = std::numeric_limits<float>::max();
	for (float time = 0; _weapon && time < Patience; time += FrameTime())
	{
		const Vector3 way = _weapon->Object().Position() - Unit().Body().Position();
		constexpr float Progress = 0.1f;
		// Small gains do not restart the clock. With a nearest distance of 5, reaching 4.95
		// changes nothing, while 4.85 becomes the new nearest and gives the unit another 2
		// seconds.
		if (way.Length() < nearest - Progress)
		{
			nearest = way.Length();
			time = 0;
		}
		if (IEnemyController* mind = Unit().EnemyController())
			mind->MoveToDirection(Vector2Utility::SetYAxis(way, 0).Normalized(), false);
		co_await NextFrame();
		if (_weapon && IsWithinReach(*_weapon))
			co_return true;
	}
	// Keeps FindWeapon from choosing this weapon again at once. Only the latest failure is
	// remembered, and a weapon that is gone leaves the field empty.
	_unreachable = _weapon;
	co_return false;
}

bool BotWeaponInteractionSkill::IsWithinReach(const WeaponController& weapon) const
{
	// Height counts too, although the walk ignores it: a weapon 1 metre straight above the body's
	// position is out of reach.
	constexpr float Reach = 0.8f;
	return Distance(weapon.Object().Position(), Unit().Body().Position()) <= Reach;
}

} // namespace rooftop
