/*
 * Keeps a stack of the weapons that a unit holds and fits the unit to the last one: its
 * attributes, passive skills, counter reactions, animation styles and pose. Equipping pushes a
 * weapon and swaps the skills of the kind beneath for the new ones, while dropping pops it and
 * gives the kind beneath its skills back. Weapon objects can vanish from outside, so ForgetGone
 * runs before either change. Dropped weapons that aren't destroyed move to a second list, and
 * trigger events keep a third one of weapons nearby.
 */
#include "game/combat/weapons/WeaponsManager.h"

#include "base/container/Container.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/combat/CounterReactions.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IDeathHandler.h"
#include "game/combat/WeaponController.h"
#include "game/combat/WeaponPreset.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitPreset.h"
#include "studio/scene/IGameObjectFactory.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(WeaponsManager, UnitComponent)

namespace {

void DropGone(std::vector<Ref<WeaponController>>& weapons)
{
	std::erase_if(weapons, [](const Ref<WeaponController>& weapon) { return !weapon; });
}

// Every type other than Range counts as melee.
const UnitAttribute& AttributeOf(const WeaponPreset& kind)
{
	return kind.WeaponType == WeaponType::Range ? UnitAttribute::EquippedRangeWeapon : UnitAttribute::EquippedMeleeWeapon;
}

// Interactions change what somebody holds. During other skills he keeps his pose.
bool KeepsPose(const IUnit& unit)
{
	const IActiveSkill* skill = unit.CombatManager().ActiveSkills().RunningSkill();
	return skill && skill->Family() != "Interaction";
}

} // namespace

void WeaponsManager::Construct(ICameraManager& cameras, IGameObjectFactory& objects)
{
	_cameras = &cameras;
	_objects = &objects;
}

// --- What it holds

WeaponController* WeaponsManager::CurrentWeapon() const
{
	// Searches from the newest to the oldest and skips weapons whose object is gone. Until
	// ForgetGone has run, the answer may therefore lie deeper than the last entry.
	const auto held = std::find_if(_held.rbegin(), _held.rend(), [](const Held& each) { return each.Weapon; });
	return held == _held.rend() ? nullptr : held->Weapon.Get();
}

WeaponController* WeaponsManager::LastDroppedWeapon() const { return _lost.empty() ? nullptr : _lost.back().Get(); }

// Another skin takes along what was in its hands.
void WeaponsManager::ForgetGone()
{
	// Only the top of the stack has its skills on the unit, so only gone weapons at the top are
	// taken from it. With A, B and C held and B and C gone, C makes way for B's skills, then B for
	// A's, and A stays.
	while (!_held.empty() && !_held.back().Weapon)
	{
		// Copied because pop_back destroys the entry, and the preset is still needed after it.
		const std::shared_ptr<const WeaponPreset> kind = _held.back().Kind;
		_held.pop_back();
		TakeFromUnit(*kind);
	}
	// Gone weapons further down had no skills on the unit, so erasing them is enough.
	std::erase_if(_held, [](const Held& held) { return !held.Weapon; });
}

// --- Taking one

void WeaponsManager::EquipWeapon(std::shared_ptr<const WeaponPreset> kind)
{
	if (!kind || !Unit().Animator().IsExist())
		return;
	ForgetGone();
	// The callback looks into _held when the unit revives, so it applies the attributes of the
	// weapon held then and not of this one.
	_revived = Unit().DeathHandler().OnRevive().Subscribe([this] { ApplyAttributes(); });
	Unit().State().Attributes().TryApply(UnitAttribute::EquippedWeapon);
	// Both are read before the new weapon is pushed, because afterwards they would give the new
	// one.
	const std::shared_ptr<const WeaponPreset> previousKind = _held.empty() ? nullptr : _held.back().Kind;
	WeaponController* previous = CurrentWeapon();
	WeaponController* weapon = PutInHand(*kind);
	if (weapon)
	{
		_held.push_back({weapon, kind});
		weapon->SetPreset(kind);
		weapon->SetIsEquipped(true);
		ShowHold(*kind, true);
	}
	else
		Unit().Animator().SetWeaponType(WeaponEquipType::Hands, true);
	// The old skills go first, so that a skill which both kinds list is there in the end.
	if (previousKind)
		RemoveSkills(*previousKind);
	AddSkills(*kind);
	ApplyAttributes();
	// Listeners are told last, when the stack, the skills and the attributes are already those of
	// the new weapon.
	if (weapon)
		_replaced.Tell(weapon, previous);
}

// Takes over only the preset of a weapon in the scene: the other overload makes a new object for
// the hand, and this one is destroyed. Callers mustn't use their reference afterwards.
void WeaponsManager::EquipWeapon(WeaponController& weapon)
{
	std::erase(_lost, Ref<WeaponController>(weapon));
	EquipWeapon(weapon.Preset());
	weapon.Object().Destroy();
	DropGone(_around);
}

WeaponController* WeaponsManager::PutInHand(const WeaponPreset& kind)
{
	// The member hides the free function of the same name, so without rooftop:: this wouldn't find
	// it.
	WeaponController* weapon = rooftop::PutInHand(kind, Unit().Skin(), Unit().Body().Transform().LocalScale().y);
	if (!weapon)
		return nullptr;
	weapon->Object().SetLayer(Layers::Current().Find(LayerName::Weapon));
	weapon->SetCamera(_cameras->MainCamera());
	return weapon;
}

// --- Letting it go

WeaponController* WeaponsManager::DropCurrentWeapon(bool destroy, const Vector3& force, bool startTriggers)
{
	ForgetGone();
	if (_held.empty())
		return nullptr;
	// A copy, so that the preset and the reference last beyond pop_back.
	const Held dropped = _held.back();
	_held.pop_back();
	// Bare hands come first, because TakeFromUnit may show the hold of the weapon beneath, and
	// that one has to win.
	Unit().Animator().SetWeaponType(WeaponEquipType::Hands, startTriggers);
	TakeFromUnit(*dropped.Kind);
	_dropped.Tell(*dropped.Weapon);
	// Asked again because a listener may have destroyed the weapon meanwhile.
	if (!dropped.Weapon)
		return nullptr;
	SceneObject& object = dropped.Weapon->Object();
	if (destroy)
	{
		object.Destroy();
		return nullptr;
	}
	object.SetLayer(Layers::Current().Find(LayerName::Default));
	dropped.Weapon->SetIsEquipped(false);
	if (dropped.Weapon->Rigidbody)
		dropped.Weapon->Rigidbody->AddImpulse(force);
	_lost.push_back(dropped.Weapon);
	return dropped.Weapon.Get();
}

// Takes the weapon from the unit. The one beneath it is then in use.
void WeaponsManager::TakeFromUnit(const WeaponPreset& kind)
{
	// Expects that the caller has popped this kind already, since the last entry of _held is taken
	// for the weapon that stays.
	IUnitAttributesState& attributes = Unit().State().Attributes();
	attributes.TryRemove(AttributeOf(kind));
	// Goes even if another weapon stays: ApplyAttributes puts it back at the end. With a gun on
	// top of a bat, the range attribute goes and the melee one is applied.
	attributes.TryRemove(UnitAttribute::EquippedWeapon);
	RemoveSkills(kind);
	// A kind without these settings never changed the styles, so there is nothing to bring back.
	if (kind.SettingsForUnit)
		RefreshStyles();
	if (!_held.empty())
		AddSkills(*_held.back().Kind);
	ApplyAttributes();
}

void WeaponsManager::CleanDroppedWeapon()
{
	for (const Ref<WeaponController>& weapon : _lost)
		if (weapon)
			weapon->Object().Destroy();
	_lost.clear();
}

// --- How it changes the unit

void WeaponsManager::ShowHold(const WeaponPreset& kind, bool startTriggers)
{
	if (!kind.SettingsForUnit || KeepsPose(Unit()))
		return;
	Unit().Animator().SetStyles(kind.SettingsForUnit->Styles, startTriggers);
	Unit().Animator().SetWeaponType(kind.EquipType, startTriggers);
}

// Empty hands get the styles of the unit's own preset and start triggers, while a weapon that was
// held all along is shown again without them.
void WeaponsManager::RefreshStyles()
{
	if (!_held.empty())
		ShowHold(*_held.back().Kind, false);
	else
		Unit().Animator().SetStyles(Unit().Stats().Preset().Styles, true);
}

void WeaponsManager::AddSkills(const WeaponPreset& kind)
{
	if (!kind.SettingsForUnit)
		return;
	for (const auto& skill : kind.SettingsForUnit->PassiveSkills)
		Unit().CombatManager().PassiveSkills().Add(skill);
	if (kind.SettingsForUnit->CounterReactions)
		for (const UnitCounterReactionConfig& answer : kind.SettingsForUnit->CounterReactions->CounterReactions)
			Unit().CombatManager().CounterReactions().Add(answer);
}

// Has to mirror AddSkills: what is added there but not removed here would stay on the unit after
// its weapon is gone.
void WeaponsManager::RemoveSkills(const WeaponPreset& kind)
{
	if (!kind.SettingsForUnit)
		return;
	for (const auto& skill : kind.SettingsForUnit->PassiveSkills)
		Unit().CombatManager().PassiveSkills().Remove(*skill);
	if (kind.SettingsForUnit->CounterReactions)
		for (const UnitCounterReactionConfig& answer : kind.SettingsForUnit->CounterReactions->CounterReactions)
			Unit().CombatManager().CounterReactions().Remove(answer);
}

// Only applies, and does nothing with empty hands. Removing is left to TakeFromUnit.
void WeaponsManager::ApplyAttributes()
{
	if (_held.empty())
		return;
	Unit().State().Attributes().TryApply(AttributeOf(*_held.back().Kind));
	Unit().State().Attributes().TryApply(UnitAttribute::EquippedWeapon);
}

void WeaponsManager::WhenEnabled()
{
	if (!_held.empty())
		RefreshStyles();
}

// --- What else is in its hands, and around it

void WeaponsManager::SetWeaponsVisibility(bool isVisible)
{
	// Hidden weapons stay in the stack, so CurrentWeapon still gives them and their skills keep
	// working on the unit.
	for (const Held& held : _held)
		if (held.Weapon)
			held.Weapon->Object().SetActive(isVisible);
}

SceneObject& WeaponsManager::InstanceEmptyPrefabInHand(SceneObject& hand, const SceneObject& prefab)
{
	SceneObject& object = _objects->Instantiate(prefab, true);
	object.SetParent(&hand);
	// Written after the parent is set, so that the prefab's own placement counts from the hand.
	object.SetLocal(prefab.Local());
	return object;
}

void WeaponsManager::WhenTriggerEntered(Collider& other)
{
	DropGone(_around);
	auto* weapon = other.Object().Find<WeaponController>();
	// A weapon is listed once, even if the trigger reports it again.
	if (weapon && std::ranges::find(_around, Ref<WeaponController>(weapon)) == _around.end())
		_around.emplace_back(weapon);
}

void WeaponsManager::WhenTriggerLeft(Collider& other)
{
	if (auto* weapon = other.Object().Find<WeaponController>())
		std::erase(_around, Ref<WeaponController>(weapon));
	DropGone(_around);
}

} // namespace rooftop
