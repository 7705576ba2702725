#pragma once

#include "base/Ref.h"
#include "base/records/Describe.h"
#include "engine/flow/Cancellation.h"
#include "engine/flow/Flow.h"

namespace rooftop {

class IUnit;

// One step of what happens when the player talks to somebody or uses something. It gets its services through
// `Construct`, once, and is used again and again.
struct IInteractionAction : Polymorphic
{
	// Whom the player talks to. Things have no unit: there the author says what the action works on.
	virtual void InitializeUnit(Ref<IUnit>) {}

	virtual Flow<> Invoke(CancellationToken cancellation) = 0;

	// Called if the talk has ended before this action. An action that would give something back to the player does so now,
	// unless he has it again already.
	virtual void GiveBack() {}

	DESCRIBED(IInteractionAction)
};

} // namespace rooftop
