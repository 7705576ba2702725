/*
 * Keeps the set of attributes a unit holds and derives further ones from authored conditions. The
 * public changes go through Apply and Remove, which only edit the list, and then through Tell,
 * which recalculates if a condition depends on what was changed and informs the listeners. A whole
 * batch is told of once, after the derived attributes have settled.
 */
#include "game/units/state/UnitAttributesState.h"

#include "base/Log.h"
#include "game/units/IAttributeCondition.h"
#include "game/units/UnitSettings.h"

#include <algorithm>

namespace rooftop {

UnitAttributesState::UnitAttributesState(std::span<const CalculatedUnitAttributeCondition> calculated)
	: _calculated(calculated)
{
	_held.reserve(16);
	// Some conditions may hold for a unit without attributes, so derived ones can be there from
	// the start. Nobody is told of these.
	Recalculate();
}

bool UnitAttributesState::Has(UnitAttribute attribute) const
{
	return std::ranges::find(_held, attribute) != _held.end();
}

bool UnitAttributesState::HasAny(std::span<const UnitAttribute> attributes) const
{
	return std::ranges::any_of(attributes, [this](UnitAttribute attribute) { return Has(attribute); });
}

bool UnitAttributesState::Apply(UnitAttribute attribute)
{
	if (Has(attribute))
		return false;
	_held.push_back(attribute);
	return true;
}

bool UnitAttributesState::Remove(UnitAttribute attribute) { return std::erase(_held, attribute) != 0; }

void UnitAttributesState::TryApply(UnitAttribute attribute) { TryApply(std::span(&attribute, 1)); }

void UnitAttributesState::TryApply(std::span<const UnitAttribute> attributes)
{
	bool hasChanged = false;
	// Apply runs for each attribute, even after one has changed something. A span over our own
	// list needs no copy here, since all in it are held already and nothing is added.
	for (UnitAttribute attribute : attributes)
		hasChanged |= Apply(attribute);
	if (hasChanged)
		Tell(attributes);
}

void UnitAttributesState::TryRemove(UnitAttribute attribute) { TryRemove(std::span(&attribute, 1)); }

void UnitAttributesState::TryRemove(std::span<const UnitAttribute> attributes)
{
	if (!attributes.empty() && attributes.data() >= _held.data() && attributes.data() < _held.data() + _held.size())
		return TryRemove(std::vector(attributes.begin(), attributes.end())); // a copy, since our own list shrinks meanwhile

	bool hasChanged = false;
	for (UnitAttribute attribute : attributes)
		hasChanged |= Remove(attribute);
	if (hasChanged)
		Tell(attributes);
}

void UnitAttributesState::Reset()
{
	// Derived attributes are dropped as well and come back only if their conditions hold for an
	// empty list. Listeners are told even if nothing was held.
	_held.clear();
	Recalculate();
	_changed.Tell();
	_changed.Tell(); // listeners hear of the reset first, and then of the attributes that followed from it
}

void UnitAttributesState::Tell(std::span<const UnitAttribute> changed)
{
	// Derived attributes that change here get no event of their own; the one below speaks for them
	// too.
	if (IsAskedFor(changed))
		Recalculate();
	_changed.Tell();
}

bool UnitAttributesState::IsAskedFor(std::span<const UnitAttribute> attributes) const
{
	for (const CalculatedUnitAttributeCondition& calculated : _calculated)
		for (UnitAttribute attribute : attributes)
			if (calculated.Condition && calculated.Condition->AsksFor(attribute))
				return true;
	return false;
}

void UnitAttributesState::Recalculate()
{
	// Each pass settles one more attribute that follows from others, unless two undo each other.
	for (std::size_t pass = 0; pass <= _calculated.size(); ++pass)
		if (!RecalculateOnce())
			return;
	// The list stays as the last pass left it.
	Log::Current().Write(LogType::Error, "Calculated attributes undo each other: " + ToString());
}

// Returns whether another pass is needed, that is, whether something that changed is asked for by
// a condition. Say the list has "c if b" before "b if a", and a was just applied: the first pass
// adds b, which the c condition asks for, so a second pass adds c and ends the search.
bool UnitAttributesState::RecalculateOnce()
{
	bool shallGoOn = false;
	for (const CalculatedUnitAttributeCondition& calculated : _calculated)
	{
		// An entry without a condition counts as false, so its attribute is removed.
		const bool isTrue = calculated.Condition && calculated.Condition->IsPassed(_held);
		const UnitAttribute attribute = calculated.Attribute;
		if (isTrue ? Apply(attribute) : Remove(attribute))
			shallGoOn |= IsAskedFor(std::span(&attribute, 1));
	}
	return shallGoOn;
}

std::string UnitAttributesState::ToString() const
{
	std::string text = "|";
	for (UnitAttribute attribute : _held)
		text.append(attribute.View()).append("|");
	return text;
}

} // namespace rooftop
