/*
 * Turns each kind of change to a unit into a small type with Get and Set, and hands it to the
 * inherited Set together with its target and the new value. The public methods only choose the
 * type, the target and the value; keeping and undoing changes is left to TemporaryChanges. Most
 * changes aim at the unit, but a layer aims at the body's scene object, and passing through decor
 * has no target at all.
 */
#include "game/units/UnitChanges.h"

#include "engine/physics/Physics.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"

namespace rooftop {

namespace {

// The attribute travels inside the value, so one type serves them all. Applying and removing both
// end up here, as true and false.
struct HasAttribute
{
	UnitAttribute Attribute;

	bool Get(const IUnit& unit) const { return unit.State().Attributes().Has(Attribute); }
	void Set(IUnit& unit, bool has) const
	{
		if (has)
			unit.State().Attributes().TryApply(Attribute);
		else
			unit.State().Attributes().TryRemove(Attribute);
	}
};

// This switches collisions between two whole layers, not for one unit. While it is on, everybody
// on the player layer passes through decor, neutral units included.
struct PassesDecor
{
	bool Get() const { return Physics::Current().IgnoresLayers(Player(), Decor()); }
	void Set(bool isPassing) const { Physics::Current().IgnoreLayers(Player(), Decor(), isPassing); }

	static Layer Player() { return Layers::Current().Find(LayerName::Player); }
	static Layer Decor() { return Layers::Current().Find(LayerName::EnvironmentDecor); }
};

using ObjectLayer = ValueOf<&SceneObject::Layer, &SceneObject::SetLayer>;

// A value of one of the unit's parts, such as its body. It is changed by way of the unit, since nobody can refer to a part.
template<auto Part, auto Getter, auto Setter>
struct PartValue
{
	// The part is fetched from the unit at each call and no reference to it is kept. For Gravity
	// this comes to unit.Body().Gravity().
	auto Get(const IUnit& unit) const { return ((unit.*Part)().*Getter)(); }
	void Set(IUnit& unit, const auto& now) const { ((unit.*Part)().*Setter)(now); }
};

using Gravity = PartValue<&IUnit::Body, &IUnitBody::Gravity, &IUnitBody::SetGravity>;
using Trigger = PartValue<&IUnit::Body, &IUnitBody::IsTrigger, &IUnitBody::SetIsTrigger>;
using RootMotionOff = PartValue<&IUnit::Movement, &IUnitMovement::DisableRootMotion, &IUnitMovement::SetDisableRootMotion>;
using MovementInputOff = PartValue<&IUnit::State, &IUnitState::DisableMovementInput, &IUnitState::SetDisableMovementInput>;
using SkillInputOff = PartValue<&IUnit::State, &IUnitState::DisableSkillInput, &IUnitState::SetDisableSkillInput>;

} // namespace

void UnitChanges::Apply(IUnit& unit, UnitAttribute attribute) { Set(HasAttribute{attribute}, unit, true); }

void UnitChanges::Apply(IUnit& unit, std::span<const UnitAttribute> attributes)
{
	// Each attribute becomes a change of its own, and an empty span changes nothing.
	for (UnitAttribute attribute : attributes)
		Apply(unit, attribute);
}

void UnitChanges::Remove(IUnit& unit, UnitAttribute attribute) { Set(HasAttribute{attribute}, unit, false); }

void UnitChanges::UseLayer(IUnit& unit, std::string_view layer)
{
	Set(ObjectLayer(), unit.Body().Transform(), Layers::Current().Find(layer));
}

void UnitChanges::SetGravity(IUnit& unit, bool isOn) { Set(Gravity(), unit, isOn); }
void UnitChanges::SetIsTrigger(IUnit& unit) { Set(Trigger(), unit, true); }
void UnitChanges::PassThroughDecor() { Set(PassesDecor(), true); }
void UnitChanges::DisableRootMotion(IUnit& unit) { Set(RootMotionOff(), unit, true); }
void UnitChanges::DisableMovementInput(IUnit& unit) { Set(MovementInputOff(), unit, true); }
void UnitChanges::DisableSkillInput(IUnit& unit) { Set(SkillInputOff(), unit, true); }

} // namespace rooftop
