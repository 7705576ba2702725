#pragma once

#include "base/ids/LocalizationId.h"

#include <string>

namespace rooftop {

struct Description;
template<class T> struct ValueDescription;

// A text of the game that speaks whatever language is current when it is read. Documents hold its term.
class LocalizedString
{
public:
	LocalizedString() = default;
	explicit LocalizedString(LocalizationId term) : _term(term) {}

	const LocalizationId& Term() const { return _term; }

	// Empty where there is no translation.
	std::string ToString() const;

	friend bool operator==(const LocalizedString&, const LocalizedString&) = default;

private:
	LocalizationId _term;
};

template<>
struct ValueDescription<LocalizedString>
{
	static const Description Info;
};

} // namespace rooftop
