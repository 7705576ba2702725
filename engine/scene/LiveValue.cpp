/*
 * Refuses floats that aren't finite before a live value takes them, and builds a message that
 * names the object, the component and the member.
 */
#include "engine/scene/LiveValue.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>
#include <cmath>

namespace rooftop {

namespace {

bool HoldsNumbers(const Description& type, const void* value)
{
	// Infinity is refused as well. Records are searched member by member, and other shapes pass
	// unseen.
	if (type.Shape == Shape::Float)
		return std::isfinite(*static_cast<const float*>(value));
	if (type.Shape != Shape::Record)
		return true;
	return std::ranges::all_of(AllMembers(type), [&](const Member& member) {
		return HoldsNumbers(*member.Type, static_cast<const char*>(value) + member.Offset);
	});
}

std::string_view NameOfMember(const Component& component, const void* place)
{
	// The cast gives the start of the whole object, from which member offsets count; the live
	// value is then known by its address.
	const auto* start = static_cast<const char*>(dynamic_cast<const void*>(&component));
	for (const Member& member : AllMembers(component.Kind()))
		if (start + member.Offset == place)
			return member.Name;
	return "value";
}

} // namespace

void AnyLiveValue::Check(const Description& type, const void* value) const
{
	// The assignment calls this before it stores, so after an error the old value stands and
	// `WhenChanged` isn't called.
	if (HoldsNumbers(type, value))
		return;
	const std::string_view name = NameOfMember(_owner, this);
	throw ArgumentException(Format("{0}, {1}: {2} can't be what is not a number.", _owner.Object().Path(),
								_owner.Kind().Name, name),
		name);
}

} // namespace rooftop
