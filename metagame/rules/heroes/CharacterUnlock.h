#pragma once

#include "base/ids/CharacterId.h"
#include "base/records/Owned.h"

#include <vector>

namespace rooftop {

struct CharacterParts;
struct CharacterUnlockState;
struct ICharacterUnlockItemInfo;

// The next hero to unlock: the first one of the sequence whom the player lacks. Missions and watched ads give its
// parts, and who has as many as required unlocks it. A game keeps the sequence that stood in
// `content/config/Heroes.json` when it began.
class CharacterUnlock
{
public:
	CharacterUnlock(std::shared_ptr<CharacterUnlockState> state, std::vector<CharacterId> currentCharacterIds);

	bool HasNextCharacter() const { return FindNext(); }
	CharacterId NextCharacter() const; // missing when the player has them all

	// What is configured for the next hero; 0, -1 and null when there is none.
	double BoostPercent() const;
	int GetCampaignLevelRequired() const;
	Owned<CharacterParts> GetCharacterPartsRequired() const;

	// The parts that a mission gives to a player who has completed so many levels, of the next hero or of the given one. The
	// amount may be 0.
	Owned<CharacterParts> GetCampaignReward(int campaignLevel) const;
	Owned<CharacterParts> GetCampaignReward(int campaignLevel, CharacterId characterId) const;

private:
	const ICharacterUnlockItemInfo* FindNext() const;

	std::shared_ptr<CharacterUnlockState> _state;
	std::vector<CharacterId> _currentCharacterIds;
};

} // namespace rooftop
