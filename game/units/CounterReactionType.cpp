#include "game/units/CounterReactionType.h"

#include "base/ids/Id.h"

#include <algorithm>

namespace rooftop {

static char ToSmall(char letter) { return letter >= 'A' && letter <= 'Z' ? letter - 'A' + 'a' : letter; }

CounterReactionType::CounterReactionType(std::string_view name) : _name(InternedName::Find(name))
{
	std::string kind(name);
	std::ranges::transform(kind, kind.begin(), ToSmall);
	_kind = InternedName::Find(kind);
}

} // namespace rooftop
