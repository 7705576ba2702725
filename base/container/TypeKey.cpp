#include "base/container/TypeKey.h"

#include <string_view>

namespace rooftop {

// The compiler writes "constexpr const char* rooftop::TextOfType() [with T = IUnit]".
std::string TypeKey::Name() const
{
	constexpr std::string_view Before = "[with T = ";
	constexpr std::string_view Anonymous = "{anonymous}::";
	std::string name(Text);
	name.erase(0, name.find(Before) + Before.size());
	name.pop_back();
	for (std::size_t at; (at = name.find(Anonymous)) != std::string::npos;)
		name.erase(at, Anonymous.size());
	return name;
}

} // namespace rooftop
