#pragma once

#include "base/events/Subscription.h"
#include "metagame/rules/game/INeedInitialize.h"
#include "metagame/rules/game/ISignalObserver.h"

namespace rooftop {

class IBattlePassProvider;
class IBattlePassSequenceConfiguration;
class ICharacterUnlockProvider;
class IContentService;
class IDistrictProgressionProvider;
class IGameStateStorage;

// Nothing is lost that players earn for a hero, whenever he comes: he gets the gadgets among the rewards that they have
// collected without him, and the parts that he needs no more count for the next hero.
class HeroWelcome final : public INeedInitialize
{
public:
	HeroWelcome(ISignalObserver& signals, IGameStateStorage& storage, IContentService& contents,
		const ICharacterUnlockProvider& unlocks, const IDistrictProgressionProvider& districts,
		const IBattlePassProvider& pass, const IBattlePassSequenceConfiguration& tracks)
		: _signals(signals), _storage(storage), _contents(contents), _unlocks(unlocks), _districts(districts),
		  _pass(pass), _tracks(tracks) {}

	void Initialize() override;

private:
	void GiveWhatWaited();
	void PassOnParts();
	void GiveGadgets(const auto& track);

	ISignalObserver& _signals;
	IGameStateStorage& _storage;
	IContentService& _contents;
	const ICharacterUnlockProvider& _unlocks;
	const IDistrictProgressionProvider& _districts;
	const IBattlePassProvider& _pass;
	const IBattlePassSequenceConfiguration& _tracks;
	Subscription _newHeroes;
};

} // namespace rooftop
