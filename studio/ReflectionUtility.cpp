/*
 * Finds a member by name in a type's description and turns it into an address inside a given
 * record. The header's templates go through Find, which leaves the search and the log entry for a
 * missing name to FindInstanceField.
 */
#include "studio/ReflectionUtility.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "studio/DevLogs.h"

#include <algorithm>

namespace rooftop {

const Member* ReflectionUtility::FindInstanceField(const Description& type, std::string_view fieldName)
{
	const std::span<const Member> members = AllMembers(type);
	const auto found = std::ranges::find(members, fieldName, &Member::Name);
	if (found != members.end())
		return &*found;
	DevLogs::LogError(Format("Field with name {0} not found in type {1}", fieldName, type.Name));
	return nullptr;
}

void* ReflectionUtility::Find(const AnyRecord& object, std::string_view fieldName, const Description& type)
{
	const Member* field = FindInstanceField(*object.Kind, fieldName);
	// Descriptions are compared by address, so only the exact type passes. GetInstanceField casts
	// the untyped result to T* and relies on this check.
	if (field && field->Type != &type)
		throw InvalidCastException(
			Format("{0} of {1} is a {2}, not a {3}.", fieldName, object.Kind->Name, field->Type->Name, type.Name));
	return field ? field->In(object.Record) : nullptr;
}

} // namespace rooftop
