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

	// They wait for their turn, or for a later `Start`.
	template<std::same_as<Flow<>>... Routines>
	void Append(Routines... routines)
	{
		std::array<Flow<>, sizeof...(routines)> list{std::move(routines)...};
		AppendAll(list);
	}

	// Nothing of the sequence goes on, what waits for its turn is dropped. A routine may stop its own
	// container.
	virtual void Stop() = 0;

protected:
	// These take the routines out of the list.
	virtual void StartAll(std::span<Flow<>> routines) = 0;
	virtual void AppendAll(std::span<Flow<>> routines) = 0;
};

} // namespace rooftop
