#pragma once

#include "engine/flow/Flow.h"

#include <array>
#include <concepts>
#include <span>

namespace rooftop {

// One activity of an owner: routines that run one after another.
class ICoroutineContainer
{
public:
	virtual ~ICoroutineContainer() = default;

	// True until the last routine has ended, within its steps too.
	virtual bool IsPlaying() const = 0;

	// Replaces whatever runs. The first step runs before this returns. Routines that were appended while
	// nothing ran come first.
	template<std::same_as<Flow<>>... Routines>
	void Start(Routines... routines)
	{
		std::array<Flow<>, sizeof...(routines)> list{std::move(routines)...};
		StartAll(list);
	}

	// The routines wait for their turn, or for a later `Start`.
	template<std::same_as<Flow<>>... Routines>
	void Append(Routines... routines)
	{
		std::array<Flow<>, sizeof...(routines)> list{std::move(routines)...};
		AppendAll(list);
	}

	// Ends the routine that runs and drops those that wait for their turn. A routine may stop its own
	// container.
	virtual void Stop() = 0;

protected:
	// These take the routines out of the list.
	virtual void StartAll(std::span<Flow<>> routines) = 0;
	virtual void AppendAll(std::span<Flow<>> routines) = 0;
};

} // namespace rooftop
