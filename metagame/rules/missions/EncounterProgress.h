#pragma once

#include <memory>

namespace rooftop {

struct EncounterProgressState;

class EncounterProgress
{
public:
	explicit EncounterProgress(std::shared_ptr<EncounterProgressState> state) : _state(std::move(state)) {}

	int ActivationId() const; // the number of encounters that were started
	void ActivateEncounter();
	void CompleteEncounter();

private:
	std::shared_ptr<EncounterProgressState> _state;
};

} // namespace rooftop
