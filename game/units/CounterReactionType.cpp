/*
 * Builds a counter reaction from its name, and lets content give it as a word. The constructor
 * looks up the name as written for display and a small-letter copy for comparison, so that
 * equality only compares two pointers.
 */
#include "game/units/CounterReactionType.h"

#include "base/ids/Id.h"

#include <algorithm>

namespace rooftop {

static constexpr WordForm CounterReactionForm{
	[](const void* type, std::string& text) {
		text += static_cast<const CounterReactionType*>(type)->Name();
		return *static_cast<const CounterReactionType*>(type) != CounterReactionType();
	},
	[](void* type, std::string_view text) { *static_cast<CounterReactionType*>(type) = CounterReactionType(text); }};
constinit const Description ValueDescription<CounterReactionType>::Info =
	DescribeWord<CounterReactionType>("counter reaction", CounterReactionForm);

// Changes only the letters A to Z, whatever the locale: "Dodge" and "DODGE" both become "dodge".
static char ToSmall(char letter) { return letter >= 'A' && letter <= 'Z' ? letter - 'A' + 'a' : letter; }

CounterReactionType::CounterReactionType(std::string_view name) : _name(InternedName::Find(name))
{
	std::string kind(name);
	std::ranges::transform(kind, kind.begin(), ToSmall);
	_kind = InternedName::Find(kind);
}

} // namespace rooftop
