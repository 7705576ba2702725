/*
 * Throws the error for a refused number, naming the function, file and line that the caller handed
 * in.
 */
#include "engine/physics/Numbers.h"

#include "base/Errors.h"
#include "base/text/Format.h"

namespace rooftop {

void RefuseNumber(std::string_view what, const std::source_location& caller)
{
	throw ArgumentException(Format("The {0} is not a number. It comes from {1}, {2}:{3}.", what,
								caller.function_name(), caller.file_name(), caller.line()),
		what);
}

} // namespace rooftop
