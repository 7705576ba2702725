#pragma once

#include <optional>
#include <string_view>

namespace rooftop {

// A laboratory of phones that may have started the game to play one of its test scenarios.
class ITestLab
{
public:
	static ITestLab& Current();
	virtual ~ITestLab() = default;

	virtual std::optional<int> RequestedScenario() const = 0;
	virtual void AppendToResults(std::string_view text) = 0;
	virtual void Complete() = 0;
};

} // namespace rooftop
