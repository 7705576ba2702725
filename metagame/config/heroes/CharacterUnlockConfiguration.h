/*
 * Declares the source of unlock sequences, which builds them from the game config on request and
 * gives the caller ownership of each result.
 */
#pragma once

#include "metagame/config/heroes/ICharacterUnlockConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class CharacterUnlockConfiguration final : public ICharacterUnlockConfiguration
{
public:
	explicit CharacterUnlockConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	Owned<CharacterUnlockSequenceState> GetDefaultUnlockSequence() const override;
	// Null for an unknown id, so test the result before use.
	Owned<CharacterUnlockSequenceState> TryGetUnlockSequence(const Text& id) const override;

private:
	IGameConfigProvider& _provider;
};

} // namespace rooftop
