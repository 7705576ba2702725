#pragma once

#include <string>
#include <vector>

namespace rooftop {

// The families of missions whose marks wait for their turn.
class IIndicatorCheatInfoProvider
{
public:
	virtual ~IIndicatorCheatInfoProvider() = default;

	virtual std::vector<std::string> RepeatFilter() const = 0; // since they were played last
	virtual std::vector<std::string> TempFilter() const = 0;   // since they were near when the last one ended
};

} // namespace rooftop
