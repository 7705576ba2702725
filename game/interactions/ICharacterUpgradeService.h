#pragma once

#include "base/events/Event.h"
#include "base/ids/CharacterId.h"

namespace rooftop {

enum class UpgradeState
{
	Success = 0,
	Failed = 1,
};

enum class UpgradeFailCode
{
	Unexpected = 0,
	NotEnoughResources = 1,
	AlreadyMaxLevel = 2,
};

struct CharacterUpgradeResponse
{
	rooftop::CharacterId CharacterId; // missing if no hero was left
	UpgradeState State = UpgradeState::Success;
	UpgradeFailCode FailCode = UpgradeFailCode::Unexpected; // only for a failed one
};

// Unlocks the hero whose parts the player has collected, and presents him.
class ICharacterUpgradeService
{
public:
	virtual ~ICharacterUpgradeService() = default;

	Event<CharacterUpgradeResponse> OnNextCharacterUnlocked; // told after each try, successful or not

	virtual void UnlockNextCharacter() = 0;
};

} // namespace rooftop
