#pragma once

#include "base/records/Map.h"

#include <string>
#include <string_view>

namespace rooftop {

// The values that the translations of one label insert: "Collect {Param1} cash". They stay from term to term.
class LocalizationParams
{
public:
	void Set(const std::string& name, std::string value) { _values[name] = std::move(value); }

	// A place without a value stays as it is.
	std::string Fill(std::string_view translation) const;

private:
	Map<std::string, std::string> _values;
};

} // namespace rooftop
