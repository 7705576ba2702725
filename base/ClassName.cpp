/*
 * Demangles the name of a type and keeps what follows its last colon.
 */
#include "base/ClassName.h"

#include <cstdlib>
#include <cxxabi.h>
#include <memory>
#include <string_view>

namespace rooftop {

std::string ClassName(const std::type_info& type)
{
	const std::unique_ptr<char, void (*)(void*)> readable(
		abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr), std::free);
	// The demangler returns null on failure, and then the raw name is used.
	const std::string_view name = readable ? readable.get() : type.name();
	// "rooftop::JumpSkill" becomes "JumpSkill". Without a colon rfind gives npos, and npos + 1
	// wraps to 0, so the whole name stays.
	return std::string(name.substr(name.rfind(':') + 1));
}

} // namespace rooftop
