#pragma once

#include "engine/flow/Flow.h"
#include "game/missions/IPhaseConfig.h"

#include <memory>
#include <span>
#include <vector>

namespace rooftop {

class IPhase;
class IPhaseFactory;
enum class MissionState;

// The phases of one owner, a mission or a group, in their order. They are cleared when the list is destroyed.
class PhaseList
{
public:
	PhaseList() = default;
	PhaseList(IPhaseFactory& factory, const PhaseConfigs& configs);
	PhaseList(PhaseList&& other) noexcept = default;
	~PhaseList() { Clear(); }

	void Add(std::shared_ptr<IPhase> phase) { _phases.push_back(std::move(phase)); }
	void Clear();

	Flow<> Prepare(); // one after another

	// A phase that is told to do something may end everything: ask anew after each call.
	int Count() const { return static_cast<int>(_phases.size()); }
	IPhase& operator[](int index) const { return *_phases[index]; }
	std::span<const std::shared_ptr<IPhase>> Items() const { return _phases; }

	bool AreAll(MissionState state) const;
	bool IsAny(MissionState state) const;

private:
	std::vector<std::shared_ptr<IPhase>> _phases;
};

} // namespace rooftop
