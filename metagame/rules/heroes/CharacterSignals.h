#pragma once

#include "base/ids/CharacterId.h"

namespace rooftop {

struct CharacterSignal
{
	rooftop::CharacterId CharacterId;
	int CharacterLevel = 0;
};

// The player has a new hero, or keeps one that was lent.
struct CharacterObtainedSignal : CharacterSignal {};

// A hero is lent for a mission. Also told when the player has that hero already.
struct TemporaryCharacterObtainedSignal : CharacterSignal {};

struct CharacterUpgradedSignal : CharacterSignal {};

// Only testers take heroes away.
struct CharacterUnobtainedSignal
{
	rooftop::CharacterId CharacterId;
};

} // namespace rooftop
