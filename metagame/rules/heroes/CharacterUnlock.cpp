/*
 * Works out which hero comes next and what unlocking takes, from the saved sequence and a list of
 * hero ids that count as owned. The questions about the next hero go through FindNext, which
 * searches anew on each call. The id list is fixed at construction, so heroes gained later aren't
 * noticed by the same object.
 */
#include "metagame/rules/heroes/CharacterUnlock.h"

#include "base/AssertUtils.h"
#include "metagame/config/Lookup.h"
#include "metagame/resources/CharacterParts.h"
#include "metagame/state/CharacterUnlockState.h"

namespace rooftop {

CharacterUnlock::CharacterUnlock(std::shared_ptr<CharacterUnlockState> state,
	std::vector<CharacterId> currentCharacterIds)
	: _state(std::move(state)), _currentCharacterIds(std::move(currentCharacterIds))
{
	AssertUtils::NotNull(_state, "state");
}

CharacterId CharacterUnlock::NextCharacter() const
{
	auto* next = FindNext();
	return next ? next->CharacterId : CharacterId();
}

double CharacterUnlock::BoostPercent() const
{
	auto* next = FindNext();
	return next ? next->BoostPercent : 0;
}

int CharacterUnlock::GetCampaignLevelRequired() const
{
	auto* next = FindNext();
	return next ? next->CampaignLevelRequired : -1;
}

Owned<CharacterParts> CharacterUnlock::GetCharacterPartsRequired() const
{
	auto* next = FindNext();
	return next ? Make<CharacterParts>(next->CharacterId, next->CharacterPartsRequired) : nullptr;
}

Owned<CharacterParts> CharacterUnlock::GetCampaignReward(int campaignLevel) const
{
	auto* next = FindNext();
	return next ? GetCampaignReward(campaignLevel, next->CharacterId) : nullptr;
}

Owned<CharacterParts> CharacterUnlock::GetCampaignReward(int campaignLevel, CharacterId characterId) const
{
	// Below the required level the amount is 0, not null: with level 10 required and a reward of
	// 5, level 9 gives 0 and level 10 gives 5.
	auto* open = FindFirst(_state->UnlockSequence->Sequence, [&](const ICharacterUnlockItemInfo& item) {
		return item.CharacterId == characterId && item.CampaignLevelRequired <= campaignLevel;
	});
	return Make<CharacterParts>(characterId, open ? open->CharacterPartsLevelReward : 0);
}

// The order of the sequence decides: for A, B, C with A and C owned, B is next.
const ICharacterUnlockItemInfo* CharacterUnlock::FindNext() const
{
	return FindFirst(_state->UnlockSequence->Sequence, [&](const ICharacterUnlockItemInfo& item) {
		return std::ranges::count(_currentCharacterIds, item.CharacterId) == 0;
	});
}

} // namespace rooftop
