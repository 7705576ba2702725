/*
 * Builds the messages and throws for the checks in the header; each function here ends in an
 * exception.
 */
#include "base/AssertUtils.h"

#include "base/Errors.h"

namespace rooftop {

void AssertUtils::RaiseNull(const char* argumentName)
{
	// A null name can't go into the message, so the missing name is itself reported as the null
	// argument.
	if (!argumentName)
		throw ArgumentNullException("", "argumentName");
	throw ArgumentNullException(Format("Argument '{0}' can't be null.", argumentName), argumentName);
}

void AssertUtils::RaiseEmpty(const char* argumentName)
{
	throw ArgumentException(Format("Argument '{0}' can't be empty.", argumentName), argumentName);
}

void AssertUtils::RaiseInvalid(const char* argumentName, std::string_view message)
{
	// A string view can't be made from a null pointer, so a missing name becomes an empty one.
	throw ArgumentException(std::string(message), argumentName ? argumentName : "");
}

void AssertUtils::RaiseOrder(const char* name1, const char* order, const char* name2)
{
	throw InvalidOperationException(Format("The {0} value must be {1} the {2} value", name1, order, name2));
}

void AssertUtils::RaiseOutOfRange(const char* name, const std::string& message)
{
	throw ArgumentOutOfRangeException(message, name);
}

} // namespace rooftop
