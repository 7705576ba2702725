#pragma once

#include <string>
#include <vector>

namespace rooftop {

// The families of missions whose marks wait for their turn.
class IIndicatorCheatInfoProvider
{
public:
	virtual ~IIndicatorCheatInfoProvider() = default;

	virtual std::vector<std::string> RepeatFilter() const = 0; // those that were played last
	virtual std::vector<std::string> TempFilter() const = 0;   // those that were near when the last mission ended
};

} // namespace rooftop
