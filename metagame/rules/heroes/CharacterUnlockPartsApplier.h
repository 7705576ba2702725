/*
 * Declares the step that turns campaign progress into hero parts.
 */
#pragma once

#include "metagame/rules/heroes/ICharacterUnlockPartsApplier.h"

namespace rooftop {

class ICampaignProgressProvider;
class ICharacterUnlockProvider;
class IContentService;

class CharacterUnlockPartsApplier final : public ICharacterUnlockPartsApplier
{
public:
	CharacterUnlockPartsApplier(IContentService& contents, const ICharacterUnlockProvider& unlocks,
		const ICampaignProgressProvider& campaign)
		: _contents(contents), _unlocks(unlocks), _campaign(campaign) {}

	void ApplyUnlockParts() override;
	// Only computes the parts and grants nothing, so it can be called to learn the reward
	// beforehand; null when there is no next hero.
	Owned<CharacterParts> GetCurrentCharacterParts() const override;

private:
	IContentService& _contents;
	const ICharacterUnlockProvider& _unlocks;
	const ICampaignProgressProvider& _campaign;
};

} // namespace rooftop
