/*
 * Lets a test choose the scenario and read what the game reported; Results collects the text,
 * while Asked notes only the end.
 */
#pragma once

#include "engine/phone/ITestLab.h"
#include "engine/phone/StandIn.h"

namespace rooftop {

class TestLabStandIn final : public ITestLab, public StandIn
{
public:
	static TestLabStandIn& Current() { return Context::Current().Get<TestLabStandIn>(); }

	std::optional<int> Scenario;
	std::string Results;

	std::optional<int> RequestedScenario() const override { return Scenario; }
	// Texts are joined with nothing between them.
	void AppendToResults(std::string_view text) override { Results += text; }
	void Complete() override { Note("Complete"); }
};

} // namespace rooftop
