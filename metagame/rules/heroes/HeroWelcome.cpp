/*
 * Hands over what was earned for heroes before the player had them. One pass runs at the start and
 * again whenever a hero is obtained: it moves surplus parts to the next hero to unlock, then goes
 * through the levels of the districts and of the saved battle pass tracks and applies collected
 * gadgets that the player lacks. A repeated pass gives nothing twice, since moved parts leave 0
 * behind and gadgets already had are skipped.
 */
#include "metagame/rules/heroes/HeroWelcome.h"

#include "base/events/SignalBus.h"
#include "base/maths/Saturate.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/battlepass/BattlePassSequenceConfig.h"
#include "metagame/config/battlepass/IBattlePassSequenceConfiguration.h"
#include "metagame/config/progress/ProgressionConfig.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/resources/CharacterParts.h"
#include "metagame/rules/battlepass/BattlePassSequence.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/CharacterSignals.h"
#include "metagame/rules/heroes/CharacterUnlock.h"
#include "metagame/rules/heroes/ICharacterUnlockProvider.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/wallet/Inventory.h"
#include "metagame/state/BattlePassState.h"
#include "metagame/state/CharacterSetState.h"
#include "metagame/state/GameState.h"
#include "metagame/state/InventoryState.h"

namespace rooftop {

void HeroWelcome::Initialize()
{
	_newHeroes = _signals.Subscribe<CharacterObtainedSignal>([this] { GiveWhatWaited(); });
	GiveWhatWaited(); // to those who came in an earlier version of the game
}

void HeroWelcome::GiveWhatWaited()
{
	PassOnParts();
	for (const DistrictProgression& district : _districts.GetAllProgressions())
		GiveGadgets(district);
	const auto& saved = _storage.Get().BattlePassState->BattlePassSequences; // a game that is being made has none yet
	for (const BattlePassSequenceId& track : _tracks.GetAllSequenceIds())
		if (FindFirst(saved, &BattlePassSequenceState::BattlePassSequenceId, track))
			GiveGadgets(_pass.Get().GetSequence(track));
}

void HeroWelcome::PassOnParts()
{
	// With no hero left to unlock, the parts stay where they are.
	const CharacterId next = _unlocks.Get().NextCharacter();
	if (next.IsMissing())
		return;
	const GameState& state = _storage.Get();
	for (const CharacterState& hero : Records(state.CharacterSet->Characters))
		if (CharacterParts* surplus = FindFirst(state.Inventory->CharacterParts, &CharacterParts::CharacterId, hero.Id);
			surplus && surplus->Amount.Value() > 0)
		{
			Property<int>& wanted = Inventory(state.Inventory.Share()).GetCharacterParts(next).Amount;
			// 12 surplus parts on top of 5 make 17; a sum too big for an int stops at the limit
			// instead of wrapping round.
			wanted.Set(SaturatedAdd(wanted.Value(), surplus->Amount.Value()));
			surplus->Amount.Set(0);
			_storage.Save();
		}
}

// A gadget whose hero is missing counts as had, so its level gave something else.
void HeroWelcome::GiveGadgets(const auto& track)
{
	// The cast gives null for rewards of other kinds, so collected cash or parts aren't given
	// again.
	for (const auto& level : Records(track.AllRewards()))
		if (const auto* gadget = dynamic_cast<const GadgetContent*>(level.MainRewardContent->Content.Get());
			gadget && track.IsRewardCollected(level.Level) && !_contents.HasUniqueContent(*gadget))
			_contents.TryApplyContent(level.MainRewardContent->Content.Share());
}

} // namespace rooftop
