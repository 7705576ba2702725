/*
 * Feeds a metric to the skin unlockers and acts on what it changed. The unlockable skins are
 * listed before and after counting, and only the difference brings heroes and unlock signals. A
 * metric that counts for no skin ends without a save or a signal.
 */
#include "metagame/rules/skins/CharacterSkinUnlockerMetricConsumer.h"

#include "base/events/SignalBus.h"
#include "metagame/config/skins/ICharacterSkinConfiguration.h"
#include "metagame/resources/ResourcePrice.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/heroes/ICharacterService.h"
#include "metagame/rules/skins/BringsHero.h"
#include "metagame/rules/skins/CharacterSkinUnlockerSet.h"
#include "metagame/rules/skins/ICharacterSkinUnlocker.h"
#include "metagame/rules/skins/ICharacterSkinUnlockerSetProvider.h"
#include "metagame/rules/skins/SkinSignals.h"

#include <algorithm>

namespace rooftop {

namespace {

std::vector<CharacterSkinId> FindUnlocked(const CharacterSkinUnlockerSet& unlockers)
{
	std::vector<CharacterSkinId> skins;
	for (const std::shared_ptr<ICharacterSkinUnlocker>& unlocker : unlockers.Unlockers())
		if (unlocker->CanUnlock())
			skins.push_back(unlocker->CharacterSkinId());
	return skins;
}

} // namespace

void CharacterSkinUnlockerMetricConsumer::ConsumeMetric(const IGameMetric& gameMetric)
{
	CharacterSkinUnlockerSet unlockers = _unlockers.Get();
	// Must be taken before counting, as the unlockers change in place and no skin would look new
	// afterwards.
	std::vector<CharacterSkinId> before = FindUnlocked(unlockers);
	List<CharacterSkinId> counted = unlockers.ConsumeMetric(gameMetric);
	if (counted.IsEmpty())
		return;
	// Progress is saved before heroes are granted.
	_storage.Save();

	std::vector<CharacterSkinId> now = FindUnlocked(unlockers);
	List<CharacterSkinId> deferred = Empty, immediate = Empty;
	for (const std::shared_ptr<ICharacterSkinUnlocker>& unlocker : unlockers.Unlockers())
	{
		CharacterSkinId skinId = unlocker->CharacterSkinId();
		// If A could be unlocked before and A and B can now, only B is new, so A isn't announced
		// again.
		if (std::ranges::count(now, skinId) > 0 && std::ranges::count(before, skinId) == 0)
			(unlocker->IsDeferredSkinDisplay() ? deferred : immediate).Add(skinId);
	}
	// Deferral affects the signals only: both groups get their heroes here.
	for (const List<CharacterSkinId>* skins : {&deferred, &immediate})
		for (const CharacterSkinId& skinId : *skins)
			GrantHero(skinId);

	// Fired even if no skin became unlockable, since progress has changed. Heroes are granted by
	// now, so listeners find them.
	_signals.Fire(CharacterSkinGoalChangedSignal{std::move(counted)});
	if (!deferred.IsEmpty())
		_signals.Fire(CharacterSkinUnlockedSignal{std::move(deferred), true});
	if (!immediate.IsEmpty())
		_signals.Fire(CharacterSkinUnlockedSignal{std::move(immediate), false});
}

void CharacterSkinUnlockerMetricConsumer::GrantHero(CharacterSkinId skinId)
{
	CharacterId hero = _skins.GetCharacter(skinId);
	// If a hero is already found for the skin, nothing is unlocked. Otherwise it comes at no
	// price.
	if (!_heroes.Find(skinId) && BringsHero(_settings, _heroConfiguration, hero))
		_heroService.Unlock(hero, ResourcePrice::Zero);
}

} // namespace rooftop
