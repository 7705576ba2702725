#include "base/container/TypeKey.h"

#include <string_view>

namespace rooftop {

// The compiler writes "constexpr const char* rooftop::TextOfType() [with T = IUnit]", or "[T = rooftop::IUnit]".
std::string TypeKey::Name() const
{
	constexpr std::string_view Before = "T = ";
	std::string name(Text);
	name.erase(0, name.find(Before) + Before.size());
	name.pop_back();
	for (std::string_view scope : {"rooftop::", "{anonymous}::", "(anonymous namespace)::"})
		for (std::size_t at; (at = name.find(scope)) != std::string::npos;)
			name.erase(at, scope.size());
	return name;
}

} // namespace rooftop
