/*
 * Declares the service that other code asks for a skin's screen and that listens by itself for
 * goal changes. The two sides share the skin configuration and bus references but no changing
 * state: progress is read from the unlockers when a signal comes. Nothing is remembered about what
 * was already told.
 */
#pragma once

#include "base/events/Subscription.h"
#include "game/interactions/ICharacterSkinNotificationService.h"
#include "game/signals/ISignalObservable.h"
#include "metagame/rules/game/INeedInitialize.h"

namespace rooftop {

class IAssetDatabase;
class ICharacterSkinConfiguration;
class ICharacterSkinNotificationConfiguration;
class ICharacterSkinSetProvider;
class ICharacterSkinUnlockerSetProvider;
class IUINavigator;
struct CharacterSkinGoalChangedSignal;

// Presents a skin on a screen of its own, and tells the player in play how near he is to one that he must earn.
class CharacterSkinNotificationService final : public ICharacterSkinNotificationService, public INeedInitialize
{
public:
	// Only stores the references, so the services must outlive this one. Progress isn't heard
	// before Initialize.
	CharacterSkinNotificationService(IUINavigator& navigator, const IAssetDatabase& assets,
		const ICharacterSkinConfiguration& skins, const ICharacterSkinUnlockerSetProvider& unlockers,
		ISignalObservable& signals, const ICharacterSkinNotificationConfiguration& notifications,
		const ICharacterSkinSetProvider& skinSet)
		: _navigator(navigator), _assets(assets), _skins(skins), _unlockers(unlockers), _signals(signals),
		  _notifications(notifications), _skinSet(skinSet) {}

	void Initialize() override;
	// Returns the screen that it has opened, so that the caller can add to it, such as a
	// description of the goal.
	std::shared_ptr<UnlockSkinScreenViewModel> ShowSkinNotification(const CharacterSkinId& skinId) override;

private:
	void OnGoalChanged(const CharacterSkinGoalChangedSignal& signal);
	// False ends the round for the skins that follow in the same signal.
	bool TellProgress(const CharacterSkinId& skinId);

	IUINavigator& _navigator;
	const IAssetDatabase& _assets;
	const ICharacterSkinConfiguration& _skins;
	const ICharacterSkinUnlockerSetProvider& _unlockers;
	// Not const, because goal changes are heard on it and notifications are sent through it.
	ISignalObservable& _signals;
	const ICharacterSkinNotificationConfiguration& _notifications;
	const ICharacterSkinSetProvider& _skinSet;
	// Replaced if Initialize runs again, so there is one listener at a time. Its callback holds
	// this and must not outlast the service.
	Subscription _goals;
};

} // namespace rooftop
