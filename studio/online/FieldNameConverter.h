#pragma once

#include "base/records/Describe.h"

#include <string>
#include <string_view>

namespace rooftop {

// The remote keys of the configurations that a described record holds: "v3_" and the member's name.
class FieldNameConverter
{
public:
	explicit FieldNameConverter(const Description& configsHolder) : _configs(configsHolder) {}

	// The key of the first member that holds this type; "none" if there is none.
	std::string Name(const Description& type) const;

	// Null for an unknown key.
	const Description* Type(std::string_view key) const;

private:
	const Description& _configs;
};

} // namespace rooftop
