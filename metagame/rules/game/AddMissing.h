#pragma once

#include "metagame/config/Lookup.h"

#include <vector>

namespace rooftop {

// Adds a new record for each configured id that has none. Records whose id is no longer configured stay, in case it
// comes back.
template<class State, class Id>
void AddMissing(List<Owned<State>>& states, Id State::*id, const std::vector<Id>& configured)
{
	for (const Id& configuredId : configured)
		if (!FindFirst(states, id, configuredId))
			(*states.Add(Make<State>())).*id = configuredId;
}

} // namespace rooftop
