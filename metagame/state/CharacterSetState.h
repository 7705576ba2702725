#pragma once

#include "base/ids/CharacterId.h"
#include "base/records/Describe.h"
#include "metagame/state/CharacterState.h"

namespace rooftop {

struct CharacterHealthState
{
	CharacterId Id;
	float HealthNormalized = 0; // the fraction of full health

	DESCRIBED(CharacterHealthState)
};

struct CharacterSetState
{
	CharacterId SelectedCharacter;
	CharacterId PreviousSelectedCharacter;                   // selected again when a lent hero goes
	List<Owned<CharacterHealthState>> CharacterHealthSet = Empty;
	List<Owned<CharacterState>> Characters = Empty;
	List<Owned<CharacterState>> TemporaryCharacters = Empty; // lent until the next start

	DESCRIBED(CharacterSetState)
};

} // namespace rooftop
