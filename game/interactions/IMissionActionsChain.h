#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

enum class TriggerableActionTriggerType;

// What comes after a mission, before play goes on: ads, offers, new heroes, and the hero's joy.
class IMissionActionsChain
{
public:
	virtual ~IMissionActionsChain() = default;

	// The moment says what kind of mission it was, and how it ended. Ends when the player is back on the battle screen.
	virtual Flow<> Execute(TriggerableActionTriggerType moment) = 0;

	// A mission of an arena is won, and the player is still in there. He may have got a hero by it.
	virtual Flow<> ExecuteBeforeArenaMissionComplete(bool isNewCharacterObtained) = 0;
};

} // namespace rooftop
