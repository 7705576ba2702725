/*
 * Declares the queue of unlocked skins that are still to be presented. It is filled by a signal
 * and emptied from the front, one skin per call, either by the service itself or by a caller
 * through the interface. The queue and the exclusions are held only in this object.
 */
#pragma once

#include "base/events/Subscription.h"
#include "base/ids/CharacterSkinId.h"
#include "game/interactions/ICharacterSkinNotificationService.h"
#include "game/signals/ISignalObservable.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <deque>
#include <vector>

namespace rooftop {

class IAnalytics;
class ICharacterSkinConfiguration;
class ICharacterSkinUnlockerSetProvider;
class IContentService;
struct CharacterSkinUnlockedSignal;

class CharacterSkinUnlockNotificationService final : public ICharacterSkinUnlockNotificationService,
	public INeedInitialize
{
public:
	CharacterSkinUnlockNotificationService(ISignalObservable& signals, const IContentService& contents,
		const ICharacterSkinUnlockerSetProvider& unlockers, ICharacterSkinNotificationService& screen,
		const ICharacterSkinConfiguration& skins, IAnalytics& analytics)
		: _signals(signals), _contents(contents), _unlockers(unlockers), _screen(screen), _skins(skins),
		  _analytics(analytics) {}

	void Initialize() override;
	// Null if nothing waits or if the player already has the skin at the front; otherwise the
	// opened screen.
	std::shared_ptr<UnlockSkinScreenViewModel> TryShowSkinNotification() override;
	// Works for later unlocks only: a skin that is already waiting keeps its turn.
	void ExcludeSkinFromNotifications(const CharacterSkinId& skinId) override { _excluded.push_back(skinId); }

private:
	void OnUnlocked(const CharacterSkinUnlockedSignal& signal);

	ISignalObservable& _signals;
	const IContentService& _contents;
	const ICharacterSkinUnlockerSetProvider& _unlockers;
	ICharacterSkinNotificationService& _screen;
	const ICharacterSkinConfiguration& _skins;
	IAnalytics& _analytics;
	// In order of unlocking, without duplicates, as OnUnlocked looks here before it adds.
	std::deque<CharacterSkinId> _waiting;
	// Only searched for an id, so adding the same skin twice changes nothing.
	std::vector<CharacterSkinId> _excluded;
	Subscription _unlocked;
};

} // namespace rooftop
