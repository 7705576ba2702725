#pragma once

#include "game/interactions/ITriggerableAction.h"

namespace rooftop {

class IArenaSetProvider;
class IContentClaimController;
class IInterstitials;
class IPopupProvider;

// What the player sees between two missions of an arena. Outside of one nothing is shown.

// Shows the hero whom the player got by the mission that he has just won.
class ShowArenaCharacterObtainedScreen final : public ITriggerableAction
{
public:
	ShowArenaCharacterObtainedScreen(const IArenaSetProvider& arenas, IContentClaimController& claims)
		: _arenas(arenas), _claims(claims) {}

	int Priority() const override { return 10; }
	Flow<> Trigger() override;

private:
	const IArenaSetProvider& _arenas;
	IContentClaimController& _claims;
};

// Shows how far the player is in the arena. An ad may come as soon as the bar is full.
class ShowArenaMissionCompleteProgress final : public ITriggerableAction
{
public:
	ShowArenaMissionCompleteProgress(const IArenaSetProvider& arenas, IPopupProvider& popups, IInterstitials& interstitials)
		: _arenas(arenas), _popups(popups), _interstitials(interstitials) {}

	int Priority() const override { return 9; }
	Flow<> Trigger() override;

private:
	const IArenaSetProvider& _arenas;
	IPopupProvider& _popups;
	IInterstitials& _interstitials;
};

// Shows the countdown to the next mission.
Flow<> ShowNextArenaLevelTimer(IArenaSetProvider& arenas, IPopupProvider& popups);

} // namespace rooftop
